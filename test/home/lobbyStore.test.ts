import { forgetUserReplies } from '@/app/net/storage';
import { LobbyStore } from '@/home/lobby/lobbyStore';
import type { Sandbox } from '../../sandbox/sandbox';
import { restartClient, startServer } from '../support/server';

let sandbox: Sandbox;
let lobby: LobbyStore;

beforeAll(async () => {
  sandbox = await startServer();
});
beforeEach(() => {
  sandbox.control.reset();
  forgetUserReplies();
  restartClient();
  lobby = new LobbyStore();
});
afterAll(() => sandbox.close());

const CATEGORIES = 'api_digital/LotteryCategory/getCategoryDisplayList';
const GROUPS = 'api_digital/LotteryCategory/getLotteryList';
const LOTTERIES = 'api_digital/Lottery/getList';
const GAMES = 'api_entertainment/Game/getList';
const GAME_CATEGORIES = 'api_entertainment/GameCategory/getList';
const sent = (path: string) => sandbox.control.requests({ path }).length;
const ids = (list: { id: number }[]) => list.map(({ id }) => id);

test('lotteries stand under the display categories that have a group, in their order', async () => {
  const { control } = sandbox;
  control.fault({ path: CATEGORIES, data: [2, 1, 3].map((id) => ({ id, name: `${id}` })) });
  control.fault({ path: GROUPS, data: [1, 2].map((displayId) => ({ displayId, lotteryList: [] })) });
  control.fault({
    path: LOTTERIES,
    data: [
      { id: 7, displayId: '1' },
      { id: 8, displayId: 2 },
      { id: 9, displayId: 3 },
    ],
  });
  await lobby.digitalSectionData.refresh();
  expect(lobby.digitalSectionData.rows.map(({ title, data }) => [title, ids(data)])).toEqual([
    ['2', [8]],
    ['1', [7]],
  ]);
});

test('sports and e-sports are lists of their own; only sports are there at the next start', async () => {
  await Promise.all([lobby.loadSportGames(), lobby.loadSportGames(true)]);
  const { sportGames, esportGames } = lobby;
  expect(sportGames.some(({ engName }) => engName === 'football')).toBe(true);
  expect(esportGames.every(({ platformId }) => platformId === 11)).toBe(true);

  restartClient();
  lobby = new LobbyStore();
  sandbox.control.fault({ path: 'api/SportsTypes/getList', errorcode: 5000 });
  expect(await lobby.loadSportGames()).toMatchObject({ ok: false });
  expect(ids(lobby.sportGames)).toEqual(ids(sportGames));
  expect(lobby.esportGames).toEqual([]);
});

test('games come in pages; a page that failed is asked for again, one reported twice comes once', async () => {
  const all = lobby.gamesOf({ platformId: 3, id: 0, name: '全部' });
  await all.refresh();
  expect(all.rows).toHaveLength(50);
  sandbox.control.fault({ path: GAMES, errorcode: 5000 });
  await all.loadMore();
  expect(all).toMatchObject({ moreFailed: true, isComplete: false });
  await Promise.all([all.loadMore(), all.loadMore()]);
  await all.loadMore();
  expect(new Set(ids(all.rows)).size).toBe(64);
  expect(sandbox.control.requests({ path: GAMES }).map(({ body }) => body.page)).toEqual([1, 2, 2]);
});

test('a platform whose categories fail has one for all games, until the next visit', async () => {
  sandbox.control.fault({ path: GAME_CATEGORIES, errorcode: 5000 });
  await lobby.loadCategoriesOf(3);
  expect(lobby.categoriesOf(3)).toEqual([{ id: 0, name: '全部', platformId: 3 }]);
  await lobby.loadCategoriesOf(3);
  await lobby.loadCategoriesOf(3);
  expect(lobby.categoriesOf(3).length).toBeGreaterThan(1);
  expect(sent(GAME_CATEGORIES)).toBe(2);

  await lobby.videoTabs.refresh();
  expect(ids(lobby.videoTabs.rows)).not.toContain(14);
});
