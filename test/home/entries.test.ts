import { runInAction } from 'mobx';
import type { UserRecord } from '@/app/lib/records';
import { navigate, navigateLotteryPage } from '@/app/navigation/navigation';
import * as http from '@/app/net/httpClient';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { openEntry, openPlatform, openRecent, openWinnersGame } from '@/home/homeTab/openEntry';
import type { GameEntry } from '@/home/records';
import { openGame, openLottery } from '@/home/shared/openGame';
import { showModal } from '@/ui/dialogs/modal';
import { toastHolder } from '@/ui/dialogs/toast';

let mockStillShows = true;
jest.mock('@/app/navigation/navigation', () => ({
  navigate: jest.fn(),
  navigateLotteryPage: jest.fn(),
  watchTop: () => () => mockStillShows,
}));
jest.mock('@/ui/dialogs/modal');

const logIn = (user: UserRecord) =>
  runInAction(() => {
    auth.initialization = true;
    auth.user = user;
  });
const player = { userName: 'a', identity: 'normal' };
const trial = { userName: 'a', identity: 'guest' };
const tapsSettle = () => jest.advanceTimersByTimeAsync(200);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  toastHolder.end();
  mockStillShows = true;
  logIn(player);
  jest.spyOn(authHolder, 'getUserinfo').mockResolvedValue(player);
});
afterEach(() => jest.useRealTimers());

const game = { id: 7, name: 'x', platformId: 3 };

test.each<[string, Partial<GameEntry>, number | undefined, unknown[]]>([
  ['all lotteries', { allId: 999, categoryId: 998 }, 4, ['AllTicket']],
  ['all games', { allId: 999, categoryId: 3 }, 3, ['Lobby', { preference: 'game' }]],
  ['a platform in a list of games', { categoryId: 2 }, 2, ['Games', { title: 'x', categoryId: 2, id: 7 }]],
  [
    'a category of a platform',
    { dataType: 'gameCategory', platformId: 3 },
    0,
    ['Games', { title: 'x', categoryId: 7, id: 3, dataType: 'gameCategory' }],
  ],
  ['a sport that also has a category', { sportId: 1, categoryId: 5 }, 0, ['SportsMain', { id: 7, name: 'x' }]],
  ['an external game', { platformId: 3 }, 0, ['GameView', { id: 7, platformId: 3, freeTry: false, isVertical: 0 }]],
])('the grid leads to %s', async (_what, entry, tabCategory, [route, params]) => {
  openEntry({ id: 7, name: 'x', ...entry }, { name: 'tab', categoryId: tabCategory });
  await tapsSettle();
  expect(jest.mocked(navigate).mock.calls).toEqual([
    params ? [route, expect.objectContaining(params as object)] : [route],
  ]);
});

test('a platform without a category takes that of its tab; a recent sport is known by its type', async () => {
  openPlatform({ id: 5, name: 'x', categoryId: '' }, { name: 'tab', categoryId: 6 });
  openRecent({ id: 1, name: '足球', type: 'sports', categoryId: 2 });
  await tapsSettle();
  expect(jest.mocked(navigate).mock.calls).toMatchObject([
    ['Games', { categoryId: 6 }],
    ['SportsMain', { id: 1, name: '足球' }],
  ]);
});

describe('a winner names no section: on a site with Vorsel his sport is looked up', () => {
  const offered = [
    { id: 1, engName: '', platformId: 8 },
    { id: 1, engName: 'football' },
    { id: 7, engName: 'tennis' },
  ];
  const setSite = (siteConfig: typeof auth.siteConfig) => runInAction(() => Object.assign(auth, { siteConfig }));
  const open = (sportId: number) =>
    openWinnersGame({ sportId, lotteryName: '足球', userName: 'b', winningBonus: 1, time: 0 });
  beforeEach(() => void setSite({ sportSwitch: 1, siteDomain: 'site.example' }));
  afterEach(() => {
    setSite({});
    jest.mocked(http.post).mockRestore();
  });

  test.each<[string, number, () => Promise<unknown>, string, string?]>([
    ['football', 1, async () => offered, 'AllLeague', 'football'],
    ['tennis', 7, async () => offered, 'SportsMain', 'tennis'],
    ['no answer', 1, () => Promise.reject(new Error('Network Error')), 'SportsMain', undefined],
  ])('%s', async (_what, id, reply, route, engName) => {
    jest.spyOn(http, 'post').mockImplementation(reply);
    await open(id);
    expect(jest.mocked(navigate).mock.calls).toEqual([[route, { id, engName, name: '竞彩足球' }]]);
  });

  test('a list that does not come holds one tap shortly, and the next ones not at all until it has come', async () => {
    let answer = (_list: typeof offered) => {};
    jest.spyOn(http, 'post').mockReturnValue(
      new Promise((resolve) => {
        answer = resolve;
      }),
    );
    const opened = async (ms: number) => {
      jest.mocked(navigate).mockClear();
      void open(1);
      await jest.advanceTimersByTimeAsync(ms);
      return jest.mocked(navigate).mock.calls[0]?.[0];
    };
    expect(await opened(2900)).toBeUndefined();
    expect(await opened(1000)).toBe('SportsMain');
    expect(await opened(0)).toBe('SportsMain');
    answer(offered);
    expect(await opened(0)).toBe('AllLeague');
  });

  test('who has gone on meanwhile is not called back', async () => {
    jest.spyOn(http, 'post').mockResolvedValue(offered);
    const opening = open(1);
    mockStillShows = false;
    await opening;
    expect(navigate).not.toHaveBeenCalled();
  });
});

test('settings whose reply got lost at the start are asked for again, quietly, and at once by a press that needs them', async () => {
  const quiet: unknown[] = [];
  jest.spyOn(http, 'post').mockImplementation(async (key, _body, policy) => {
    if (key !== 'GETHOTCONFIG') return undefined;
    quiet.push(policy?.quiet);
    if (quiet.length < 3) throw new Error('Network Error');
    return { sportSwitch: 1, siteDomain: 'site.example' };
  });
  // The splash may come twice.
  void auth.untilConfigured();
  void auth.untilConfigured();
  await jest.advanceTimersByTimeAsync(8100);
  expect(quiet).toEqual([false, true]);

  openRecent({ id: 1, engName: 'football', name: '足球', type: 'sports' });
  await jest.advanceTimersByTimeAsync(0);
  expect(jest.mocked(navigate).mock.calls).toMatchObject([['AllLeague', { id: 1 }]]);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(quiet).toEqual([false, true, true]);
  jest.mocked(http.post).mockRestore();
  runInAction(() => Object.assign(auth, { siteConfig: {} }));
});

test('of taps that follow each other at once the newest counts', async () => {
  openLottery({ id: 1, categoryId: 1 });
  openGame(game, 'home');
  await jest.advanceTimersByTimeAsync(150);
  openLottery({ id: 2, categoryId: 6 });
  await tapsSettle();
  expect(navigate).not.toHaveBeenCalled();
  expect(jest.mocked(navigateLotteryPage).mock.calls).toEqual([[{ lotteryId: 2, categoryId: 6 }]]);
});

type Place = Parameters<typeof openGame>[1];
const question = 'question';

test.each<[Place, UserRecord, Partial<typeof game & { isVertical: number }>, string | object]>([
  ['lobbyGames', {}, {}, question],
  ['games', trial, {}, question],
  ['allTickets', {}, { platformId: 8 }, '此游戏须先登入'],
  ['lobbyGames', trial, { platformId: 8 }, '此游戏不提供试玩帐号使用'],
  ['lobbyGames', trial, { isVertical: 1 }, { freeTry: true, isVertical: 1 }],
  ['sports', trial, { isVertical: 2 }, { freeTry: false, isVertical: 0 }],
  ['eSports', player, {}, { freeTry: false, isVertical: 1 }],
])('from %s with %j, game %j gives %j', async (place, user, entry, answer) => {
  logIn(user);
  openGame({ ...game, ...entry }, place);
  await tapsSettle();
  expect(jest.mocked(showModal).mock.calls).toHaveLength(answer === question ? 1 : 0);
  expect(toastHolder.toast?.text).toBe(typeof answer === 'string' && answer !== question ? answer : undefined);
  expect(jest.mocked(navigate).mock.calls).toEqual(
    typeof answer === 'object' ? [['GameView', expect.objectContaining(answer)]] : [],
  );
});
