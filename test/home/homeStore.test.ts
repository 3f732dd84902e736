import { forgetUserReplies } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { HomeStore } from '@/home/homeTab/homeStore';
import { mergedTabs } from '@/home/shared/mergedTabs';
import type { Sandbox } from '../../sandbox/sandbox';
import { restartClient, startServer } from '../support/server';
import { signIn } from '../support/signIn';

let sandbox: Sandbox;
let home: HomeStore;

beforeAll(async () => {
  sandbox = await startServer();
  await auth.getSiteConfig();
});
beforeEach(() => {
  sandbox.control.reset();
  forgetUserReplies();
  restartClient();
  home = new HomeStore();
});
afterAll(() => sandbox.close());

const TABS = 'api_talvix/Lottery/getIndexTab';
const RECOMMENDED = 'api_talvix/Lottery/getRecommendLottery';
const BY_CATEGORY = 'api_entertainment/Game/getListByShowCategory';
const WINNERS = 'api_talvix/Notice/getLatestWinningNotice';
const sent = (path: string) => sandbox.control.requests({ path }).length;
const entries = (count: number, more = {}) =>
  Array.from({ length: count }, (_, id) => ({ id, name: `${id}`, sort: 1, time: id + 1, ...more }));
const ids = (list: { id: number }[] | undefined) => list?.map(({ id }) => id);

test('what the first load did not get is asked for again, and nothing else', async () => {
  for (const path of [TABS, RECOMMENDED, WINNERS]) sandbox.control.fault({ path, errorcode: 5000 });
  await Promise.all([home.init(), home.init()]);
  expect(home).toMatchObject({ listLoading: false, rewards: [], loads: { indexTabs: 'failed', banners: 'arrived' } });
  expect(home.games.size).toBe(0);
  expect(home.MarqueeMessege).toMatch(/\S {9}\S/);

  await home.foucsHome();
  await home.foucsHome();
  expect(home.indexTabs).toHaveLength(7);
  expect(home.games.get(0)).toHaveLength(16);
  expect(home.rewards.length).toBeGreaterThan(0);
  expect([TABS, RECOMMENDED, WINNERS, 'api/Home/activity'].map(sent)).toEqual([2, 2, 2, 1]);
});

test('each tab has its own list, and knows how it ends', async () => {
  const lists = { digital: entries(20), sports: entries(16), game: entries(9), gameCategory: entries(1, { sort: 0 }) };
  sandbox.control.fault({ path: RECOMMENDED, data: lists });
  // The first of two tabs answers last, and both live on one reply.
  sandbox.control.fault({ path: BY_CATEGORY, data: entries(17), delay: 50 });
  await Promise.all([
    home.selectTab({ name: '电子', categoryId: 3 }),
    home.selectTab({ name: '彩票', categoryId: 4 }),
    home.selectTab({ name: '体育', categoryId: 1 }),
  ]);
  await home.loadGameList(0);
  expect(home).toMatchObject({ category: 999, listLoading: false });
  const ends = [3, 998, 999, 0].map((category) => {
    const list = home.games.get(category);
    return [list?.length, list?.at(-1)?.allId];
  });
  expect(ends).toEqual([
    [18, 999],
    [20, 999],
    [16, undefined],
    [16, 999],
  ]);
  // Of equal places the newest, of equal times the one that was named last.
  expect(ids(home.games.get(0)?.slice(0, 5))).toEqual([19, 18, 17, 16, 15]);
  expect(sent(RECOMMENDED)).toBe(1);
  expect(sandbox.control.requests({ path: BY_CATEGORY })[0]?.body).not.toHaveProperty('categoryId');
});

test('a tab shows the platforms of its games, also when they come later; a failed list can be asked for again', async () => {
  await home.loadIndexTabs();
  const cards = home.indexTabs.find(({ isPlatform }) => isPlatform === 1);
  if (!cards) throw new Error('no tab with platforms');
  sandbox.control.fault({ path: BY_CATEGORY, errorcode: 5000 });
  await home.selectTab(cards);
  expect(home).toMatchObject({ listLoading: false, others: [] });
  await home.foucsHome();
  expect(home.others.map(({ name }) => name)).toEqual(['木棉棋牌', '雅集棋牌']);
});

test('recent plays are the user’s: the latest first, and gone with him', async () => {
  await signIn(sandbox);
  sandbox.control.fault({ path: 'api_talvix/Lottery/getLatelyMixPlayLottery', data: entries(12) });
  await home.foucsHome();
  expect(ids(home.recents)?.[0]).toBe(11);
  await auth.logout();
  expect(home.recents).toEqual([]);
});

test('the server names the lobby’s tabs, the client knows what they show', () => {
  const own = [
    { id: 'digital', name: '数字', body: 'lotteries' },
    { id: 'game', name: '电子', body: 'games' },
  ];
  const offered = [
    { name: '游戏', type: 'game', url: ['a'] },
    { name: '新', type: 'new', url: ['a'] },
    { name: '数字', type: 'digital', url: [] },
    { name: '', type: 'digital', url: ['a'] },
  ];
  expect(mergedTabs(offered, own)).toEqual([
    { id: 'game', body: 'games', name: '游戏', type: 'game', url: ['a'] },
    { name: '新', type: 'new', url: ['a'] },
  ]);
});
