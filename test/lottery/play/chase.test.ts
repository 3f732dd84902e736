/*
 * Tests chasing, where one order repeats the bets of the slip over coming issues with a multiple
 * for each. The server and the session are shared by the tests, while the lottery, two random bets
 * and the plan are set up anew for each one. Settings and typed multiples shape the plan, submit
 * sends it, and the sandbox's record of requests shows what really went out. The last test moves
 * the server's clock to see how the plan follows the issues.
 */
import { waitFor } from '@testing-library/react-native';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { lottery } from '@/lottery/engine/openLottery';
import { digitalBetSettings as chase } from '@/lottery/play/chase/betSettingsStore';
import type { ChaseSetting } from '@/lottery/play/chase/chasePlan';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../../sandbox/sandbox';
import { stopClockAt } from '../../support/clock';
import { startServer } from '../../support/server';
import { signIn } from '../../support/signIn';

jest.mock('@/ui/dialogs/alerts');
jest.mock('@/ui/dialogs/toast');

const asked = jest.mocked(showConfirm);
let sandbox: Sandbox;
let close: () => void;

const sent = () => sandbox.control.requests({ path: 'api_digital/Bet/bet' });
/**
 * The sandbox keeps its requests across tests, so the number already sent is noted before each
 * test and cut off in bets.
 */
let before = 0;
/** Those of the test. */
const bets = () =>
  sent()
    .map(({ body }) => body)
    .slice(before);
const multiples = () => chase.plan.planList.map(({ multiple }) => multiple);

beforeAll(async () => {
  sandbox = await startServer({ lottery: { period: 60 } });
  // No issue ends by itself.
  stopClockAt(Date.now());
  await signIn(sandbox);
});
beforeEach(async () => {
  jest.clearAllMocks();
  before = sent().length;
  close = lottery.open('deep');
  await lottery.deep.load({ id: 1, categoryId: 1 });
  lottery.betting.genrateNums(2);
  // Comes after the bets are made, as the plan is priced from the slip.
  await chase.init(1);
});
afterEach(() => {
  chase.reset();
  close();
});
afterAll(() => sandbox.close());

test('the advanced plan grows, is paid for at once, and leaves the coupon alone', async () => {
  const { betting } = lottery;
  chosenCoupon.setCouponId(1, 8, 0);
  chase.switchPlanList('advanced');
  expect(multiples()).toEqual([1, 1, 2, 2, 4, 4, 8, 8, 16, 16]);
  // The multiples add up to 62, and two bets at 2 cost 4 per issue: 62 × 4 = 248.
  expect(String(chase.totalOrderAmount)).toBe('248');
  chase.plan.typeMultiple(1, '0');
  chase.plan.updatePlanList(9, 100);
  chase.setWinStop(true);

  const balance = auth.accountBalance;
  // The second call comes while the first is still under way and must be turned away, or the plan
  // would be paid twice.
  expect(await Promise.all([chase.submit(), chase.submit()])).toEqual(['sent', 'busy']);
  expect(bets()).toHaveLength(1);
  const [{ planList, ...body } = { planList: [] }] = bets();
  expect(body).toMatchObject({ issueNo: chase.currentIssue?.no, winStop: 1 });
  expect(body).not.toHaveProperty('couponId');
  // The row set to 0 stays in the plan but is not sent, so nine of the ten issues remain.
  expect(planList).toHaveLength(9);
  expect(betting.list).toEqual([]);
  expect(chosenCoupon.couponId).toBe(1);
  // Row 1 loses its 1 and row 9 goes from 16 to 100, which adds 84: 4 × (62 - 1 + 84) = 580.
  await waitFor(() => expect(auth.accountBalance).toBe(balance - 4 * (62 - 1 + 84)));
});

// A refused value does not have one outcome: 150 issues and a starting multiple of 100 leave the
// old number, while 1.5 issues and an interval of 100 empty the field. Empty text clears it
// without a toast, and without a number of issues the plan has no rows.
test.each<[ChaseSetting, string, number | '', toast: string | undefined, rows: number]>([
  ['period', '3', 3, undefined, 3],
  ['period', '150', 10, '追号期数1-99', 10],
  ['period', '1.5', '', '追号期数1-99', 0],
  ['period', '', '', undefined, 0],
  ['startMultiple', '100', 1, '追号起始倍数1-99', 10],
  ['interval', '100', '', '间隔期数1-99', 10],
  ['intervalMultiple', '0', '', undefined, 10],
])('%s typed as "%s" counts as %j', (setting, text, kept, toast, rows) => {
  chase.switchPlanList('advanced');
  chase.plan.typeSetting(setting, text);
  expect(chase.plan[setting]).toBe(kept);
  expect(jest.mocked(showToast).mock.calls.flat()).toEqual(toast ? [toast] : []);
  expect(chase.plan.planList).toHaveLength(rows);
});

test('a plan without a multiple sends nothing', async () => {
  chase.plan.typeSetting('startMultiple', '0');
  expect(await chase.submit()).toBe('failed');
  expect(showToast).toHaveBeenCalledWith('追号期数1-99');
  expect(bets()).toHaveLength(0);
  expect(lottery.betting.list).toHaveLength(2);
});

test('after the end of an issue the plan waits for the next one, and the first bet asks', async () => {
  const closed = chase.currentIssue?.no;
  const askHall = () => sandbox.control.requests({ path: 'api_digital/Lottery/getHall' }).length;
  const asks = askHall();
  chase.plan.typeMultiple(0, '7');
  sandbox.control.fault({ path: 'api_digital/Lottery/getHall', errorcode: 5000 });
  chase.updateInit(50);
  // The hall fails, then still names the closed issue.
  await waitFor(() => expect(askHall()).toBeGreaterThan(asks + 2));
  expect(chase).toMatchObject({ pending: true, currentIssue: { no: closed } });
  // While the next issue is awaited the typed 7 stays, but submit is refused.
  expect(multiples()[0]).toBe(7);
  expect(await chase.submit()).toBe('busy');

  const nextIssue = async () => {
    const { currentIssue } = chase;
    // The sandbox takes its lead over Date.now(), which stands still here, so the lead is worked
    // out anew to move the server 60 seconds on from its own present.
    sandbox.control.clock({ ahead: sandbox.control.now() + 60_000 - Date.now() });
    await waitFor(() => expect(chase.currentIssue).not.toBe(currentIssue));
  };
  await nextIssue();
  const current = chase.currentIssue?.no;
  expect(current).not.toBe(closed);
  // The new issue brings a fresh plan, so the 7 typed for the closed one is gone.
  expect(chase.plan.planList[0]).toEqual({ issueNo: current, multiple: 1 });

  asked.mockResolvedValueOnce(false);
  expect(await chase.submit()).toBe('busy');
  expect(asked).toHaveBeenLastCalledWith({ title: `期次已变化，当前是${current}期，是否继续投注？` });
  // The next issue opens while the question is.
  asked.mockImplementationOnce(async () => {
    chase.updateInit(50);
    await nextIssue();
    return true;
  });
  // The yes was given for an issue that has closed meanwhile, so it must not place the bet. Just
  // the next attempt, answered while its issue is open, is sent.
  expect(await chase.submit()).toBe('busy');
  expect(bets()).toHaveLength(0);

  asked.mockResolvedValueOnce(true);
  expect(await chase.submit()).toBe('sent');
  expect(bets()[0]).toMatchObject({ issueNo: chase.currentIssue?.no });
  expect(showToast).not.toHaveBeenCalled();
});
