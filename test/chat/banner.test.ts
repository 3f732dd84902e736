import { waitFor } from '@testing-library/react-native';
import { type BannerLottery, lotteryBanner as banner } from '@/chat/banner/lotteryBannerStore';
import { holdTimers, setUpHall } from './hall';

const world = setUpHall();
const path = 'api_digital/LotteryIssue/getCurrentIssue';
const RETRY = 4000;

const asked = () => world.sandbox.control.requests({ path }).length;
const first = () => banner.displayLotterys[0] as BannerLottery;

afterEach(() => banner.close());

test('a lottery that fails at first is left out, and comes last with the sweep', async () => {
  world.sandbox.control.fault({ path, data: { lotteryId: 999, issueNo: '1' } });
  await banner.queryLotteryIds(1);
  const shown = banner.displayLotterys.map(({ lotteryId }) => lotteryId);
  expect(shown).toHaveLength(3);
  expect(first().winning.join()).toBe(first().pnInfo?.[0]?.prizeNumber);

  banner.retryTimeoutCollection();
  await waitFor(() => expect(banner.displayLotterys).toHaveLength(4));
  expect(banner.displayLotterys.slice(0, 3).map(({ lotteryId }) => lotteryId)).toEqual(shown);
  expect(asked()).toBe(5);
});

test('a closed card is asked about ten times at most, one refresh at a time, until there is a new issue', async () => {
  const timers = holdTimers(RETRY);
  await banner.queryLotteryIds(2);
  banner.retryCurrentInfo(first());
  const closed = { ...first(), endTime: 1 };
  banner.retryCurrentInfo(closed);
  banner.retryCurrentInfo(closed);
  for (let attempt = 1; attempt < 10; attempt += 1) await timers.run(RETRY);
  await waitFor(() => expect(asked()).toBe(11));

  world.moveOn(2);
  await waitFor(() => {
    banner.retryCurrentInfo(closed);
    expect(first().lastIssueNo).toBe(closed.issueNo);
  });
  expect(timers.isArmed(RETRY)).toBe(false);
});

test('a hall that is entered during a draw asks for it ten times, and again with the sweep', async () => {
  const timers = holdTimers(RETRY);
  world.moveOn(1.5);
  const beforeDraw = world.sandbox.control.now();
  const clock = jest.spyOn(world.sandbox.control, 'now').mockReturnValue(beforeDraw);
  await banner.queryLotteryIds(2);
  for (let attempt = 1; attempt < 10; attempt += 1) await timers.run(RETRY);
  await waitFor(() => expect(asked()).toBe(11));
  const { issueNo, lastIssueNo } = first();
  banner.retryCurrentInfo(first());

  clock.mockReturnValue(beforeDraw + 60_000);
  banner.retryTimeoutCollection();
  await waitFor(() => expect(first().lastIssueNo).not.toBe(lastIssueNo));
  expect([first().issueNo, asked()]).toEqual([issueNo, 12]);
});

test('what comes after the banner has closed is not shown in the next hall', async () => {
  const held = world.sandbox.control.hold({ path });
  const slow = banner.queryLotteryIds(1);
  await held.arrived;
  banner.setActiveTimerNumber(2);
  banner.close();
  held.answer();
  await Promise.all([banner.queryLotteryIds(2), slow]);
  expect([banner.activeTimerNumber, banner.displayLotterys.map(({ lotteryId }) => lotteryId)]).toEqual([0, [2]]);
});
