import AsyncStorage from '@react-native-async-storage/async-storage';
import { waitFor } from '@testing-library/react-native';
import { forgetUserReplies } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { onMarkedPlayer } from '@/home/games/gameMark';
import { games } from '@/home/games/gamesStore';
import { GameVisit } from '@/home/games/gameVisit';
import { bringHomeLeftMoney } from '@/home/games/moneyInGames';
import { deviceFacts } from '@/platform/device';
import { turnScreen } from '@/platform/orientation';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

jest.mock('@/platform/orientation');

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
  await auth.init();
  await signIn(sandbox);
});
beforeEach(() => {
  sandbox.control.reset();
  forgetUserReplies();
  jest.mocked(turnScreen).mockClear();
});
afterAll(() => sandbox.close());

const ADDRESS = 'api_entertainment/GameUser/getGameUrl';
const HOME = 'api_entertainment/GameUser/autoSwitchAmount';
const BROKEN = 'api/General/getBrokenBundleId';
const balance = () => sandbox.accounts.get('talvix01')?.balance;
const turns = () => jest.mocked(turnScreen).mock.calls.flat();
const seen = () => sandbox.control.requests().map(({ path, body }) => [path, body.platformId]);

test('leaving brings the money home once, then turns the screen', async () => {
  const before = balance();
  const visit = new GameVisit({ id: 101, platformId: 1 });
  await visit.open();
  expect(visit).toMatchObject({ state: 'inFrame', address: expect.stringContaining(sandbox.gameAddress) });
  expect(balance()).toBe(0);
  await Promise.all([visit.end(), visit.end()]);
  visit.close();
  expect(balance()).toBe(before);
  expect(seen().filter(([path]) => path === HOME)).toEqual([[HOME, 999]]);
  expect(turns()).toEqual(['landscape', 'portrait']);
});

test.each([
  [{ status: 502 }, '网络异常，余额可能尚未转回'],
  [{ errorcode: 100001 }, '网络异常，余额可能尚未转回'],
  [{ errorcode: 100009, message: '平台维护中' }, '余额尚未转回（平台维护中）'],
])('after %j he hears where he finds the money that may have stayed with the game', async (failure, words) => {
  const before = balance();
  const visit = new GameVisit({ id: 101, platformId: 1 });
  await visit.open();
  sandbox.control.fault({ path: HOME, ...failure });
  await visit.end();
  expect(toastHolder.toast?.text).toBe(`${words}\n请到“我的”刷新余额`);
  await auth.refreshBalance('MEMBER', true);
  expect(balance()).toBe(before);
  toastHolder.end();
});

test('money stays with a game over a lost session, and comes home at its owner’s next login after that game', async () => {
  const before = balance();
  const visit = new GameVisit({ id: 101, platformId: 1 });
  await visit.open();
  const stop = onMarkedPlayer(bringHomeLeftMoney);
  authHolder.end();
  await signIn(sandbox);
  expect(balance()).toBe(0);

  authHolder.end();
  await visit.end();
  expect(toastHolder.toast?.text).toContain('重新登录');
  expect(String(await AsyncStorage.getAllKeys())).not.toContain('talvix01');
  await auth.freeTry();
  await signIn(sandbox);
  await waitFor(() => expect(auth.accountBalance * 1000).toBe(before));
  authHolder.end();
  await signIn(sandbox);
  expect(seen().filter(([path]) => path === HOME)).toHaveLength(1);
  stop();
  toastHolder.end();
});

test('money in a game waits for its owner, whoever comes before him, also after a refused return', async () => {
  const before = balance();
  const visit = new GameVisit({ id: 101, platformId: 1 });
  await visit.open();
  await auth.freeTry();
  await visit.end();
  sandbox.control.fault({ path: HOME, errorcode: 100009 });
  const stop = onMarkedPlayer(bringHomeLeftMoney);
  await signIn(sandbox);
  await waitFor(() => expect(toastHolder.toast?.text).toContain('余额尚未转回'));
  await signIn(sandbox);
  await waitFor(() => expect(balance()).toBe(before));
  stop();
  toastHolder.end();
});

test('who leaves before the game has come waits for nothing; his money is back before the next game takes it', async () => {
  const before = balance();
  sandbox.control.fault({ path: ADDRESS, delay: 100 });
  const visit = new GameVisit({ id: 101, platformId: 1 });
  void visit.open();
  await visit.end();
  expect(seen()).not.toContainEqual([HOME, 999]);
  const next = new GameVisit({ id: 201, platformId: 2 });
  await next.open();
  expect(seen().flatMap(([path]) => (path === HOME || path === ADDRESS ? [path] : []))).toEqual([
    ADDRESS,
    HOME,
    ADDRESS,
  ]);
  expect(balance()).toBe(0);
  await next.end();
  expect(balance()).toBe(before);
  expect(turns()).toEqual(['portrait', 'landscape', 'portrait']);
});

test.each<[string, number, object, boolean, string, string[]]>([
  ['upright', 3, { isVertical: 1 }, false, 'inFrame', ['portrait']],
  ['on the platform that is always upright', 11, { isVertical: 0 }, false, 'inFrame', ['portrait']],
  ['on a platform for browsers', 5, { isVertical: 1 }, false, 'forBrowser', []],
  ['in a build that cannot turn', 11, {}, true, 'forBrowser', []],
])('a trial %s costs no transfer', async (_how, platformId, more, isBroken, state, turned) => {
  if (isBroken) sandbox.control.fault({ path: BROKEN, data: `com.other, ${(await deviceFacts()).bundleId}` });
  const visit = new GameVisit({ id: platformId * 100 + 1, platformId, freeTry: true, ...more });
  await visit.open();
  expect(visit.state).toBe(state);
  expect(turns()).toEqual(turned);
  await visit.end();
  expect(seen().map(([path]) => path)).not.toContain(HOME);
});

test('a game opens without the list of builds that cannot turn, when that does not come', async () => {
  const list = sandbox.control.hold({ path: BROKEN });
  const visit = new GameVisit({ id: 101, platformId: 1 });
  await visit.open();
  expect(visit.state).toBe('inFrame');
  await visit.end();
  list.answer();
});

test('a game without an address can be tried again', async () => {
  sandbox.control.fault({ path: ADDRESS, errorcode: 5000 });
  const visit = new GameVisit({ id: 101, platformId: 1 });
  await visit.open();
  expect(visit.state).toBe('failed');
  await visit.open();
  expect(visit.state).toBe('inFrame');
  await visit.end();
});

test.each([
  [{ categoryId: 0 }, 'getList', undefined],
  [{ categoryId: 31, dataType: 'gameCategory' }, 'getList', 31],
  [{ categoryId: 3 }, 'getListByShowCategory', 3],
])('the games of %j are asked for by %s', async (query, path, categoryId) => {
  await games.list.open({ platformId: 3, ...query });
  const requests = sandbox.control.requests({ path: `api_entertainment/Game/${path}` });
  expect(requests.map(({ body }) => body.categoryId)).toEqual([categoryId]);
  expect(games.list.rows.length).toBeGreaterThan(0);
});

test('the filter of game orders leaves out a platform that does not answer', async () => {
  sandbox.control.fault({
    path: 'api_entertainment/GamePlatform/getList',
    data: [1, 2].map((id) => ({ id, name: `P${id}` })),
  });
  sandbox.control.fault({ path: 'api_entertainment/GameCategory/getList', errorcode: 5000 });
  await games.loadGameCategory();
  const [all, ...rest] = games.videoFilterCategory;
  expect(all).toMatchObject({ id: 'all', name: '全部' });
  const [id, ...others] = new Set(rest.map(({ platformId }) => platformId));
  expect(others).toEqual([]);
  expect(rest[0]).toMatchObject({ name: `P${id} - 经典`, newId: `${id}-${id}1` });
});
