/*
 * Runs the lottery stores against a sandbox server through the end of an issue, with the device
 * clock under the test's control. One test follows a bet from placing to payout, one sets the
 * device clock against the server's, and one lets issues pass unseen. The sandbox is started
 * inside each test because its settings differ, and the shared hooks open and close the lottery
 * around it.
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { waitFor } from '@testing-library/react-native';
import { autorun } from 'mobx';
import { msLeft } from '@/app/lib/serverTime';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { all } from '@/lottery/engine/deepHelpers';
import { lottery } from '@/lottery/engine/openLottery';
import type { Sandbox } from '../../sandbox/sandbox';
import { stopClockAt } from '../support/clock';
import { restartClient, startServer } from '../support/server';
import { signIn } from '../support/signIn';

let sandbox: Sandbox;
let close: () => void;

/**
 * Taken once, so setClock counts from this moment and not from the last setting: a later call
 * replaces the earlier one.
 */
const start = Date.now();
/** It moves only when a test says so. */
const setClock = (ahead: number) => stopClockAt(start + ahead);

beforeEach(() => {
  setClock(0);
  close = lottery.open('deep');
});
afterEach(async () => {
  jest.restoreAllMocks();
  close();
  authHolder.end();
  await sandbox.close();
});

test('an issue rolls over: the next one opens, its numbers follow, the bet is paid out', async () => {
  sandbox = await startServer({ lottery: { period: 60, draw: () => ['1', '2', '3', '4', '5'] } });
  await signIn(sandbox);

  const { deep, betting } = lottery;
  deep.polling_interval = 300;
  await deep.load({ id: 1, categoryId: 1 });
  const first = deep.summary.no;
  const shown = new Set<string>();
  // The Set keeps states in the order they first appeared, so a short one between two replies is
  // still there to check afterwards.
  const stop = autorun(() => {
    const { winningNo, winning } = deep.summary;
    shown.add(`${winningNo === first ? 'new' : 'old'}: ${deep.fetching ? 'awaited' : winning.join('')}`);
  });

  // Every first digit: one of the ten bets wins.
  const single = deep.types.find(({ label }) => label === '定位胆');
  if (single) deep.changeType(single);
  const [row] = deep.picks.layout?.select ?? [];
  if (row) deep.picks.applyTool(all, row);
  const odds = Number(deep.layout?.maxOdds);
  const before = auth.accountBalance;
  expect(await betting.betImmediately()).toBe('sent');

  // What the clock does at its end, twice.
  const end = msLeft(deep.summary);
  setClock(end);
  deep.startPolling(300);
  // A second call must not leave a second poll running; the request count at the end would show
  // it.
  deep.startPolling(300);
  await waitFor(() => expect(shown).toContain('new: awaited'));
  setClock(end + 10_000);
  await waitFor(() => expect(shown).toContain('new: 12345'));
  stop();
  // The old numbers may not stand under the new issue: it has to pass through the awaited state
  // first.
  expect([...shown].slice(-3)).toEqual(['old: 12345', 'new: awaited', 'new: 12345']);
  expect(deep.history[0]?.no).toBe(first.slice(-4));

  await auth.refreshBalance();
  // Ten bets at 2 cost 20, and the one that wins pays 2 × odds.
  expect(auth.accountBalance).toBeCloseTo(before - 20 + 2 * odds);

  // Nothing is left to wait for, so nothing is asked any more.
  const asked = sandbox.control.requests().length;
  // Longer than two polling intervals of 300, so a poll still running would have asked again.
  await sleep(700);
  expect(sandbox.control.requests()).toHaveLength(asked);
});

test.each([
  ['an hour fast', -1],
  ['an hour slow', 1],
])('with a device clock %s the time left is right, also from a stored reply', async (_, hours) => {
  sandbox = await startServer({ lottery: { period: 600 } });
  sandbox.control.clock({ ahead: hours * 3_600_000 });
  restartClient();
  // Issues end at whole multiples of 600 seconds on the server's clock, which makes this the true
  // time left whatever the device shows.
  const left = () => 600_000 - (sandbox.control.now() % 600_000);
  const { deep, betting } = lottery;
  expect(await deep.load({ id: 2, categoryId: 1 })).toMatchObject({ ok: true });
  expect(Math.abs(msLeft(deep.summary) - left())).toBeLessThan(1100);
  await betting.load(2);
  expect(Math.abs(msLeft(betting.meta) - left())).toBeLessThan(1100);
  await betting.polling();
  expect(Math.abs(msLeft(betting.meta) - left())).toBeLessThan(1100);

  // The player sets his clock right and starts the client again.
  setClock(hours * 3_600_000);
  // Both clocks now agree. A clock difference kept from before the restart would put the time left
  // an hour out.
  sandbox.control.clock({ ahead: 0 });
  restartClient();
  await deep.load({ id: 2, categoryId: 1 });
  expect(Math.abs(msLeft(deep.summary) - left())).toBeLessThan(1100);
});

test('new draws join those that are known; after a long sleep they stand alone', async () => {
  const period = 60_000;
  sandbox = await startServer({ lottery: { period: period / 1000 } });
  const { deep } = lottery;
  await deep.load({ id: 1, categoryId: 1 });
  await waitFor(() => expect(deep.history).toHaveLength(20));
  const afterIssues = async (issues: number) => {
    const before = deep.history[0]?.no;
    setClock(issues * period);
    deep.refresh();
    await waitFor(() => expect(deep.history[0]?.no).not.toBe(before));
    return deep.history.length;
  };
  // Two new draws join the 20 known ones. After 200 issues the reply of 20 no longer reaches back
  // to them, and joining would hide a gap.
  expect(await afterIssues(2)).toBeGreaterThan(20);
  expect(await afterIssues(200)).toBe(20);
});
