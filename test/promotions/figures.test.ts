/*
 * Checks the figures that the promotion stores work out from server replies: VIP progress,
 * cashback totals and percentages, mission lists, interest and the sign-in state. A test sets the
 * next reply for a path, loads through the store and compares the derived fields. The server and
 * the stores are shared by the whole file, and only the control is reset between tests. A test
 * that needs a user after the logout has to sign in again itself.
 */
import { waitFor } from '@testing-library/react-native';
import { DAY_MS } from '@/app/lib/serverTime';
import { auth } from '@/app/session/auth';
import { rewardText } from '@/promotions/missions/MissionCard';
import { promotionStores } from '@/promotions/stores';
import type { Sandbox } from '../../sandbox/sandbox';
import { stopClockAt } from '../support/clock';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const { Attendance, balanceInterest, cashback, myMission } = promotionStores;

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
  await signIn(sandbox);
});
beforeEach(() => sandbox.control.reset());
afterAll(() => sandbox.close());

const answer = (path: string, data: unknown) => sandbox.control.fault({ path, data });
const refuse = (path: string) => sandbox.control.fault({ path, errorcode: 100009 });
const bodies = (path: string) => sandbox.control.requests({ path }).map(({ body }) => body);

const VIP_INFO = 'api/UserVipConfig/getUserVipInfo';

// Level 1 needs 10,000 for the next: 3,000 leaves 7,000 and is 30 percent, while 12,000 is held at
// 0.00 and 100. Level 5 and level 0 lack no sum at all, and read as 100 and 0 percent.
test.each([
  [1, 3000, '7000.00', 30],
  [1, '12000', '0.00', 100],
  [5, 2_000_000, undefined, 100],
  [0, 20, undefined, 0],
])(
  'at level %d a turnover of %s lacks %s, which is %d percent of the way',
  async (uvcId, betAmount, lacks, percent) => {
    answer(VIP_INFO, { info: { uvcId, betAmount } });
    // The progress needs both the list of levels and the user's own figures, and the two replies
    // may land in either order.
    await Promise.all([cashback.queryVIPLevelList(), cashback.queryVIPInfo()]);
    expect([cashback.myNextLevelNeededVal, cashback.myNextLevelNeededPercent]).toEqual([lacks, percent]);
  },
);

test('a failed load keeps the level, and the gift of a level left behind bears its name', async () => {
  await cashback.queryVIPInfo();
  refuse(VIP_INFO);
  expect(await cashback.queryVIPInfo()).toMatchObject({ ok: false });
  expect([cashback.myVipLevel?.gradeName, cashback.vipInfoGrade?.gradeName]).toEqual(['VIP2', 'VIP1']);
});

test('a game without a percentage for a level leaves its cell empty', async () => {
  const level = (name: string, scaleValue: number) => ({ name, scaleValue });
  // The reply is ordered by game, the table by level. The name V1 can come only from the second
  // game, and the first has no entry at all for V3. A percentage of 0 is a value and shows as 0%,
  // unlike a missing one.
  answer('api/CleanBetConfig/getGameCleanBetInfo', [
    { gameName: '甲', data: [null, level('V2', 0.2)] },
    { gameName: '乙', data: [level('V1', 1), level('V2', 2), level('V3', 0)] },
  ]);
  await cashback.queryCashbackVIPPercentList(9);
  expect([cashback.vipPercentSchema, ...cashback.vipPercentData]).toEqual([
    ['等级', '甲', '乙'],
    ['V1', '', '1%'],
    ['V2', '0.2%', '2%'],
    ['V3', '', '0%'],
  ]);
});

test('rows and total go with their category, also when the next one fails', async () => {
  const path = 'api/CleanBetConfig/getUserCleanBetInfo';
  answer(path, [{ amount: '0.1' }, { amount: 12.4 }]);
  await cashback.queryCashbackDetailList(1);
  // One amount is a string and one a number; they must be added, 0.1 + 12.4 = 12.50, and not
  // joined.
  expect(cashback.cashbackDetailAmountTotal).toBe('12.50');
  refuse(path);
  await cashback.queryCashbackDetailList(2);
  // The failed category may not keep the rows and the 12.50 of the one before.
  expect([cashback.cashbackDetailList.inPlace, cashback.cashbackDetailAmountTotal]).toEqual(['failed', 0]);
});

test('45 cashback records are three pages', async () => {
  await cashback.queryCashbackRecordList();
  // Pages 2 and 3 complete 20 + 20 + 5 rows, and the third call sends nothing.
  for (let more = 0; more < 3; more += 1) await cashback.cashbackRecordList.loadMore();
  expect(cashback.cashbackRecordList.rows).toHaveLength(45);
  expect(bodies('api/CleanBetReceive/getCleanBetOutline')).toMatchObject([1, 2, 3].map((page) => ({ num: 20, page })));
});

test('missions are asked for under their filters; a new visit keeps the period alone', async () => {
  const landed = () => waitFor(() => expect(myMission.missionList.state).toBe('success'));
  await Promise.all([myMission.updateMissionGroup(), myMission.updateMissionList()]);
  // A second load replaces the groups; if it appended them there would be twelve.
  await myMission.updateMissionGroup();
  expect(myMission.missionGroup).toHaveLength(6);
  await myMission.missionList.loadMore();
  // All 12 rows are there after page 2, so this call adds no request to the list at the end.
  await myMission.missionList.loadMore();

  // Group 0 is already the selected one, so the rows stay and nothing is asked for.
  myMission.updateSelectedMissionGroupIndex(0);
  expect(myMission.missionList.rows).toHaveLength(12);
  // The methods are called without their store, so they must be bound to it. The old rows have to
  // be gone at once, before the reply, or they would stand under the wrong filter.
  for (const choose of [myMission.updateSelectedMissionGroupIndex, myMission.updateSelectedPeriod]) {
    choose(2);
    expect(myMission.missionList.rows).toEqual([]);
    await landed();
  }
  myMission.endVisit();
  await myMission.updateMissionList();

  // The first load ran beside that of the groups and knew no group yet. Page 2 went out with group
  // 0, then came group 2 and period 2. After endVisit the group is undefined again while period 2
  // remains.
  expect(bodies('api/Mission/getList').map(({ period, groupId, page }) => [period, groupId, page])).toEqual([
    [0, undefined, 1],
    [0, 0, 2],
    [0, 2, 1],
    [2, 2, 1],
    [2, undefined, 1],
  ]);
});

test('a reward shows the decimals that it has', () => {
  // Zeros at the end are dropped, thousands are separated, and a missing sum reads as 0.
  const sums = [8.5, '0.40', '1888.00', undefined];
  expect(sums.map((commission) => rewardText({ commission }))).toEqual(['8.5', '0.4', '1,888', '0']);
});

// The two rates are added: 0.08 and 0.05 make 0.13, which yields 13 a day, thus 13 * 365 = 4745 a
// year and 13 * 30 = 390 a month. A missing rate counts as 0, so 0.08 alone yields 8 a day.
test.each([
  [0.08, '0.05', 4745, 390],
  [0.03, 0.01, 1459.99, 119.99],
  [0.08, undefined, 2920, 240],
])('rates of %s and %s are estimated at %d a year', async (levelBasePercent, levelPercent, year, month) => {
  answer('api_talvix/interest/information', { levelBasePercent, levelPercent });
  await balanceInterest.getInfo();
  expect([balanceInterest.yearInterest, balanceInterest.monthInterest]).toEqual([year, month]);
});

test('the choice to show the interest lapses after ten minutes', async () => {
  balanceInterest.updateBalanceVisibility(true);
  await balanceInterest.checkVisibility();
  expect(balanceInterest.interestVisible).toBe(true);
  // One millisecond past ten minutes, which are 600,000.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 600_001);
  await balanceInterest.checkVisibility();
  // The clock is restored before the check, so a failure does not leave later tests with a wrong
  // time.
  clock.mockRestore();
  expect(balanceInterest.interestVisible).toBe(false);
});

test('a logout takes his figures along', async () => {
  await Promise.all([balanceInterest.getInfo(), cashback.queryCashbackDetailList(), cashback.queryVIPInfo()]);
  await auth.logout();
  expect([balanceInterest.info.accountBalance, cashback.vipInfo]).toEqual([0, {}]);
  for (const { rows } of [cashback.cashbackDetailList, cashback.cashbackRecordList, myMission.missionList]) {
    expect(rows).toEqual([]);
  }
});

test('the next morning neither yesterday’s sign-in nor the income before it counts, though the first answer fails', async () => {
  const load = () => Promise.all([Attendance.checkSign(), balanceInterest.getInfo()]);
  // The test before has logged out, and both loads need a user.
  await signIn(sandbox);
  await Attendance.signIn();
  await load();
  expect([Attendance.signedIn, balanceInterest.hasInfo]).toEqual([true, true]);
  const clock = stopClockAt(Date.now() + DAY_MS);
  // Refuses the requests on all paths, so the stores have to notice the new day from the clock and
  // not from a reply.
  sandbox.control.fault({ path: '*', errorcode: 100009, times: 9 });
  await load();
  clock.mockRestore();
  // Yesterday's state is cleared even though nothing has replaced it; the status tells that the
  // load failed.
  expect([Attendance.signedIn, Attendance.status, balanceInterest.hasInfo]).toEqual([false, 'failed', false]);
});
