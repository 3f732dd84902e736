/*
 * Checks that a reward is claimed once, is credited, and is never marked for the wrong player or
 * on a doubtful reply. A table puts four kinds of claim through the same tests, each kind giving
 * its own way to load, to claim and to tell whether it was claimed. Tests for single stores
 * follow. The server and the stores last for the whole file, so each test starts with a reset
 * control and a newly created, signed-in player.
 */
import { waitFor } from '@testing-library/react-native';
import { auth } from '@/app/session/auth';
import { promotionStores } from '@/promotions/stores';
import { toastHolder } from '@/ui/dialogs/toast';
import { move, newAccount } from '../../sandbox/accounts';
import type { Fault } from '../../sandbox/control';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const { Attendance, cashback, myMission } = promotionStores;

let sandbox: Sandbox;
let players = 0;

/** A VIP who has bet 2,000 yuan today, and has 1,000 left. */
async function newPlayer() {
  // The accounts stay in the sandbox from test to test, so each player needs a name of his own.
  players += 1;
  const account = newAccount(`claimer${players}`, 'Abcdef12', 'normal', Date.now());
  // Amounts are in thousandths of a yuan: 3,000,000 less 2,000,000 leaves 1,000,000, which the
  // client shows as 1000.
  move(account, 3_000_000, '充值', Date.now());
  move(account, -2_000_000, '投注', Date.now());
  sandbox.accounts.set(account.userName, account);
  await signIn(sandbox, account);
  return account;
}

beforeAll(async () => {
  sandbox = await startServer();
});
beforeEach(async () => {
  sandbox.control.reset();
  toastHolder.end();
  await newPlayer();
});
afterAll(() => {
  toastHolder.end();
  return sandbox.close();
});

/**
 * Looks at the loaded rows, so the list must be loaded first. If the name is not there, the
 * fallback has no status and therefore reads as unclaimed.
 */
const mission = (name: string) => myMission.missionList.rows.find(({ misName }) => misName === name) ?? { muId: 0 };

// The sum in pays is in yuan and comes on top of the player's 1000. It is 0 for the daily sign-in,
// which gives coupons and leaves the balance alone.
describe.each([
  {
    path: 'api/UserVipConfig/getReward',
    pays: 8,
    load: () => cashback.queryVIPInfo(),
    claim: () => cashback.submitVIPRewardApplication('grade', cashback.vipInfo.grade?.vrId),
    isClaimed: () => cashback.vipInfo.grade?.status === 1,
  },
  {
    path: 'api/CleanBetReceive/receiveCleanBetReward',
    pays: 4,
    load: () => cashback.queryCashbackDetailList(),
    claim: () => cashback.submitCashbackRewardApplication({ type: 'all' }),
    // Cashback carries no mark of its own: it counts as claimed when nothing is left in the list.
    isClaimed: () => cashback.cashbackDetailList.isEmpty,
  },
  {
    path: 'api/Mission/getReward',
    pays: 3,
    load: () => myMission.updateMissionList(),
    claim: () => myMission.updateMissionReward(mission('每日投注')),
    isClaimed: () => mission('每日投注').status === 3,
  },
  {
    path: 'api_coupon/Coupon/getDailySignIn',
    pays: 0,
    load: () => Attendance.checkSign(),
    claim: () => Attendance.signIn(),
    isClaimed: () => Attendance.signedIn,
  },
])('$path', ({ path, pays, load, claim, isClaimed }) => {
  // Runs after the outer hook, thus for the new player. The check makes sure that a later true
  // comes from the claim and not from the player before.
  beforeEach(async () => {
    await load();
    expect(isClaimed()).toBe(false);
  });
  // The mark and the balance are compared together, and retried because both may follow after the
  // claim has returned. For the VIP gift the pair must become true and 1000 + 8 = 1008.
  const expectCredited = () =>
    waitFor(() => expect([isClaimed(), Number(auth.user.accountBalance)]).toEqual([true, 1000 + pays]));

  test('two presses send one claim, and a later one pays nothing', async () => {
    await Promise.all([claim(), claim()]);
    // Counted before the third press, which may send a request as long as it pays nothing.
    expect(sandbox.control.requests({ path })).toHaveLength(1);
    await expectCredited();
    await claim();
    // Without a fresh balance a second payment would go unseen.
    await auth.refreshBalance();
    await expectCredited();
  });

  test.each<Partial<Fault>>([{ drop: true }, { errorcode: 100001 }])('booked, but answered with %j', async (fault) => {
    // With booked the server carries out the claim, yet the reply is lost or tells of an error.
    // The client cannot know the outcome, so it says so and must find the credit by itself.
    sandbox.control.fault({ path, booked: true, ...fault });
    await claim();
    expect(toastHolder.toast?.text).toBe('网络异常，领取结果未知');
    await expectCredited();
  });

  test('a quiet refusal is told, and leaves it to be claimed', async () => {
    // Here nothing is booked. The server's own message is shown, and as the fault serves once, the
    // second claim goes through.
    sandbox.control.fault({ path, errorcode: 100009, message: '操作太频繁' });
    await claim();
    expect(toastHolder.toast?.text).toBe('操作太频繁');
    await load();
    expect(isClaimed()).toBe(false);
    await claim();
    await expectCredited();
  });

  test('a reply that finds another player marks nothing of his', async () => {
    const held = sandbox.control.hold({ path });
    const claimed = claim();
    // The claim must have reached the server before the player changes; otherwise it could be sent
    // in the name of the new one.
    await held.arrived;
    await newPlayer();
    held.answer();
    await claimed;
    await load();
    expect(isClaimed()).toBe(false);
  });
});

test('after a cashback claim the category that shows by then is loaded again', async () => {
  await cashback.queryCashbackDetailList(2);
  const claimed = cashback.submitCashbackRewardApplication({ type: 'all' });
  // Not awaited: the category changes from 2 to 3 while the claim is still on its way.
  void cashback.queryCashbackDetailList(3);
  expect(await claimed).toEqual({ status: 'sent', data: { status: true, amount: 4 } });
  await waitFor(() => expect(cashback.cashbackDetailList.state).toBe('success'));
  const asked = sandbox.control.requests({ path: 'api/CleanBetConfig/getUserCleanBetInfo' });
  // The first 2 and 3 are the two loads above, and the last 3 is the reload after the claim. A
  // reload of the category that was open when the claim began would give 2 instead.
  expect(asked.map(({ body }) => body.gbtId)).toEqual([2, 3, 3]);
});

test('a cashback reply that says nothing is not taken for a payment', async () => {
  sandbox.control.fault({ path: 'api/CleanBetReceive/receiveCleanBetReward', data: {} });
  // The reply came without an error, but it confirms no payment, so the status is neither 'sent'
  // nor a refusal.
  expect(await cashback.submitCashbackRewardApplication({ type: 'all' })).toEqual({ status: 'unknown' });
});

test('a VIP gift reads as claimed although an older load lands after it', async () => {
  await cashback.queryVIPInfo();
  const path = 'api/UserVipConfig/getUserVipInfo';
  const held = sandbox.control.hold({ path });
  const older = cashback.queryVIPInfo();
  // From here the order is fixed: the older load is at the server, the claim is made and finished,
  // and only then does the older reply land.
  await held.arrived;
  await cashback.submitVIPRewardApplication('week', cashback.vipInfo.week?.vrId);
  held.answer();
  await older;
  expect(cashback.vipInfo.week?.status).toBe(1);
});

test('a claimed mission is found by its id, under other filters and on later pages', async () => {
  await myMission.updateMissionList();
  const { muId } = mission('累计充值有礼');
  const claimed = myMission.updateMissionReward({ muId });
  // The filtered list holds a different mission, so the claimed one is not among the rows when its
  // reply arrives. A totalCount of 2 against one row leaves a page for loadMore.
  sandbox.control.fault({ path: 'api/Mission/getList', data: { totalCount: 2, list: [{ muId: 77, status: 2 }] } });
  myMission.updateSelectStatusKey(2);
  await claimed;
  await waitFor(() => expect(myMission.missionList.state).toBe('success'));
  // Page 2 still reports the claimed mission with status 2. The store must remember the claim by
  // muId and show 3.
  sandbox.control.fault({ path: 'api/Mission/getList', data: { totalCount: 2, list: [{ muId, status: 2 }] } });
  await myMission.missionList.loadMore();
  expect(myMission.missionList.rows).toEqual([
    { muId: 77, status: 2 },
    { muId, status: 3 },
  ]);
});

test('a sign-in wins coupons once a day; a second one shows that he has signed in', async () => {
  const path = 'api_coupon/Coupon/checkDailySignIn';
  // The string '0' is truthy in JavaScript, so it has to be converted before it can mean not
  // signed. The missing day must read as 0.
  sandbox.control.fault({ path, data: { signed: '0' } });
  await Attendance.checkSign();
  expect(Attendance).toMatchObject({ signedIn: false, signInDay: 0 });

  // The check that follows the sign-in is refused, so signedIn can be true only through the
  // sign-in's own reply.
  sandbox.control.fault({ path, errorcode: 100009 });
  expect(await Attendance.signIn()).toMatchObject({ won: [{ amount: 2 }], wasSigned: false });
  await waitFor(() => expect(sandbox.control.requests({ path })).toHaveLength(2));
  expect(Attendance.signedIn).toBe(true);
  expect(await Attendance.signIn()).toEqual({ won: [], wasSigned: true });
  // This time the check after the sign-in succeeds and brings the day along.
  await waitFor(() => expect(Attendance).toMatchObject({ signedIn: true, signInDay: 1 }));
});
