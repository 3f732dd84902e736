/*
 * Follows a lottery's open issue and its draws through HistoryVisit, against a sandbox server that
 * is started afresh for each test. Time is faked: pass moves it on by seconds and waits until the
 * wrapped fetch counts no open request. What a visit learns lands in the shared commonRecord,
 * which shown and the tests read. The order matters: the clock is faked first, then the server and
 * client start, and a visit is left before the next one opens.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { AppState } from 'react-native';
import { auth } from '@/app/session/auth';
import { commonRecord } from '@/results/draws/commonRecordStore';
import { HistoryVisit } from '@/results/draws/historyVisit';
import type { Sandbox } from '../../sandbox/sandbox';
import { restartClient, startServer } from '../support/server';

const ISSUE = 'api_digital/LotteryIssue/getCurrentIssue';
const HISTORY = 'api_digital/LotteryIssue/getHistoryList';
const HALL = 'api_digital/Lottery/getHall';

let sandbox: Sandbox;
let leave = () => {};
let openRequests = 0;
let day = 0;

const send = globalThis.fetch;
globalThis.fetch = async (...request) => {
  openRequests += 1;
  try {
    const reply = await send(...request);
    // Reading a copy of the body keeps the request counted as open until the whole reply has
    // arrived, and leaves the original unread for the caller.
    await reply.clone().text();
    return reply;
  } finally {
    openRequests -= 1;
  }
};

/** The clock of phone and server moves on by seconds; what was asked in one is answered before the next. */
async function pass(seconds: number) {
  for (let second = 0; second <= seconds; second += 1) {
    // Second 0 moves no clock, so pass(0) just lets the requests under way come to rest.
    if (second > 0) jest.advanceTimersByTime(1000);
    // One reply may set off the next request, so three quiet rounds in a row are needed; an open
    // request starts the count again. The sleep is imported from Node because the global
    // setTimeout is faked during a test.
    for (let calm = 0; calm < 3; calm = openRequests ? 0 : calm + 1) await sleep(1);
  }
}

async function visit(lotteryId: number) {
  // The visit before must stop following first, or its timers would go on asking and blur the
  // counts of requests.
  leave();
  const opened = new HistoryVisit(lotteryId);
  leave = opened.follow();
  await pass(0);
  return opened;
}

const sent = (path: string) => sandbox.control.requests({ path }).length;
/** The open issue and the newest draw, by their numbers of the day. */
const shown = () => [commonRecord.currentIssue?.issueNo.slice(-4), commonRecord.history[0]?.no];

beforeEach(async () => {
  // 00:10:40 on the platform, each test on a day of its own: issue 11 of a lottery of one minute has 20 s left.
  day += 1;
  // The first test runs on 2030-03-11. The sum must stay within March: a day 32 would parse to
  // NaN.
  const now = Date.parse(`2030-03-${10 + day}T00:10:40+08:00`);
  // These three stay real because promises and network replies need them to move on while the
  // timers stand still.
  jest.useFakeTimers({ now, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  sandbox = await startServer();
  restartClient();
  commonRecord.setHistoryParams(0, 0);
  await auth.getSiteConfig();
});
afterEach(async () => {
  leave();
  jest.useRealTimers();
  await sandbox.close();
});

test('the next issue and its draw come by themselves, and nothing is asked after leaving', async () => {
  await visit(1);
  expect(shown()).toEqual(['0011', '0010']);
  // The file has served; its draws reach into the day before.
  expect([sent(ISSUE), sent(HISTORY), commonRecord.history.length]).toEqual([1, 0, 50]);

  // Issue 0011 ends after 20 s. At 22 s the next issue is open but 0011 has no draw yet; at 34 s
  // it has.
  await pass(22);
  expect(shown()).toEqual(['0012', '0010']);
  await pass(12);
  expect(shown()).toEqual(['0012', '0011']);
  // With 0011 on top, place 9 holds 0002 and place 10 holds 0001; before that comes 1440, the last
  // minute of the previous day.
  expect(commonRecord.history.map(({ no }) => no).slice(9, 13)).toEqual(['0002', '0001', '1440', '1439']);
  expect(commonRecord.history).toHaveLength(50);

  const asked = sandbox.control.requests().length;
  // 22 + 12 + 46 = 80 s bring the clock to 00:12:00, the very end of issue 0012. Leaving at that
  // moment must cancel what would be asked next.
  await pass(46);
  leave();
  await pass(20);
  expect(sandbox.control.requests()).toHaveLength(asked);
});

test('failed and empty replies after the end only mean "not yet"', async () => {
  await visit(1);
  sandbox.control.fault({ path: ISSUE, times: 4, status: 404 });
  sandbox.control.fault({ path: HISTORY, data: [] });
  await pass(34);
  expect(shown()).toEqual(['0011', '0010']);
  await pass(14);
  expect(shown()).toEqual(['0012', '0011']);
});

test('an opening without a network mends itself, the way to betting included', async () => {
  for (const path of [ISSUE, HISTORY, HALL]) sandbox.control.fault({ path, status: 404 });
  const opened = await visit(1);
  expect([opened.state, opened.currentHall]).toEqual(['failed', undefined]);
  await pass(7);
  expect([opened.state, opened.currentHall?.id, ...shown()]).toEqual(['success', 1, '0011', '0010']);
});

test('a phone that wakes catches up at once, though no timer has run', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  await visit(1);
  // The second argument of the last addEventListener call is the visit's own listener, so the spy
  // has to stand before the visit opens.
  const become = listen.mock.calls.at(-1)?.[1];
  become?.('background');
  // Setting the system time fires no timers, as on a sleeping phone. 00:20:40 lies in issue 0021,
  // so 0020 is the newest draw.
  jest.setSystemTime(Date.now() + 10 * 60_000);
  become?.('active');
  await pass(0);
  expect(shown()).toEqual(['0021', '0020']);
});

test('another lottery shows nothing of the last one, whatever fails or comes late', async () => {
  await visit(1);
  // This request for lottery 1 is still under way when lottery 11 opens; its reply must not be
  // written into the record of the other.
  const late = commonRecord.getHistoryByLotteryId();
  sandbox.control.fault({ path: ISSUE, times: 9, errorcode: 100009 });
  sandbox.control.fault({ path: HISTORY, errorcode: 100009 });
  const dice = await visit(11);
  await late;
  expect([dice.state, ...shown()]).toEqual(['failed', undefined, undefined]);

  // Without an issue the API is asked.
  await pass(7);
  expect(dice.state).toBe('success');
  expect(new Set(commonRecord.history.map(({ lotteryId }) => lotteryId))).toEqual(new Set([11]));
});

test('a late older list leaves the newest draw on top', async () => {
  await visit(1);
  // With 0010 on top, the list from place 5 on starts at 0005, so the reply is five draws behind
  // what is already shown.
  const older = commonRecord.history.slice(5).map(({ newNumberForm }) => newNumberForm);
  jest.setSystemTime(Date.now() + 25_000);
  sandbox.control.fault({ path: HISTORY, data: older });
  await commonRecord.getHistoryByLotteryId();
  expect(sent(HISTORY)).toBe(1);
  expect(commonRecord.history.slice(0, 2).map(({ no }) => no)).toEqual(['0010', '0009']);
  expect(commonRecord.history).toHaveLength(50);
});

test('a pull that succeeded is followed by no other for ten seconds; a lottery without bets has no hall', async () => {
  const opened = await visit(61);
  expect([opened.currentHall, commonRecord.currentIssue?.lotteryName]).toEqual([undefined, '五分双色球']);
  const pulls = [];
  // The pulls come 0, 5 and 10 s after the opening. The one at 5 s sends nothing, the one at 10 s
  // asks again; the request of the opening itself is taken off the count.
  for (const seconds of [0, 5, 5]) {
    await pass(seconds);
    await opened.pullTop();
    await pass(0);
    pulls.push(sent(HALL) - 1);
  }
  expect(pulls).toEqual([1, 1, 2]);
});
