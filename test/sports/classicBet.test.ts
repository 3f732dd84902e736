import './mockQuestions';
import { waitFor } from '@testing-library/react-native';
import { navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { trustDevice } from '@/app/session/trustDevice';
import { showInsufficientBalance } from '@/lottery/play/insufficientBalance';
import { FULL_TIME, marketOf } from '@/sports/classic/markets/outcomes';
import { fetchPlayOrderInfo, followedBet } from '@/sports/classic/parlay/legs';
import { toBet } from '@/sports/classic/slip/placeBet';
import { sportBet } from '@/sports/classic/slip/sportBetStore';
import { askAboutNewOdds } from '@/sports/shared/oddsChange';
import { showConfirm } from '@/ui/dialogs/alerts';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Fault } from '../../sandbox/control';
import type { SportsBet } from '../../sandbox/sports/book';
import { sharedOrder } from '../../sandbox/sports/sharedOrder';
import { sectionForTests, tap } from './section';
import { toast } from './support';

const BET = 'api/Order/bet';
const FOLLOW = 'api_talvix/interactiveHall/sportsFollowBet';
const REFRESH = 'api/Events/refreshOddsMulti';
const { homeWins, homeCovers, guestCovers, over } = FULL_TIME;

const section = sectionForTests();
const asked = jest.mocked(askAboutNewOdds);
const gate = jest.mocked(trustDevice.showModalOrTo);
const single = { slip: sportBet, sportId: 1, eventType: 'today' };
const parlay = { ...single, eventType: 'parlay' };

const { account, booked, legsSent } = section;
const fault = (terms: Omit<Fault, 'path'>, path = BET) => section.sandbox.control.fault({ path, ...terms });
const plus = (figure: unknown, more: number) => Number(figure) + more;

beforeEach(() => {
  jest.clearAllMocks();
  asked.mockReset();
  sportBet.setAutoOddsStatus(true);
});

test('a single goes out once, as it was shown; afterwards slip, stake and coupon begin anew', async () => {
  const { gameId, odds, ratio, strong } = tap(await section.open(), 0, homeCovers);
  sportBet.setBetAmount('200.5');
  chosenCoupon.setCouponId(2, 18, 200);
  const before = account().balance;

  await Promise.all([toBet(single), toBet(single)]);
  const leg = { gameId, odds, playType: 'ftHandicap', oddsKey: 'iorRh', strong, ratioKey: 'ratio', ratio };
  expect(section.sent(BET)).toMatchObject([
    {
      betAmount: '200.5',
      sportId: 1,
      eventType: 'today',
      autoOdds: 'yes',
      couponId: 2,
      betInfo: JSON.stringify([leg]),
    },
  ]);
  expect([sportBet.betInfo, sportBet.betAmount, chosenCoupon.couponId, toast()]).toEqual([[], '10', '', '下注成功!']);
  await waitFor(() => expect(auth.accountBalance).toBe((before - 182_500) / 1000));
  toastHolder.end();
  expect(gate.mock.calls).toEqual([['TOBET']]);
});

test('what is picked and typed during a slow reply stays', async () => {
  const list = await section.open();
  tap(list, 0, homeWins);
  const held = section.hold(BET);
  const betting = toBet(single);
  await held.arrived;
  const next = tap(list, 1, over);
  sportBet.setBetAmount('55');
  held.answer();
  await betting;
  expect(sportBet).toMatchObject({ betInfo: [next], betAmount: '55' });
});

test('a lost reply keeps the slip, and nothing more goes out unless the player says so', async () => {
  tap(await section.open(), 0, homeWins);
  fault({ drop: true, booked: true });
  await toBet(single);
  expect([toast(), sportBet.betInfo.length]).toEqual(['网络异常，投注结果未知，请先查看注单', 1]);

  jest.mocked(showConfirm).mockResolvedValueOnce(false);
  await toBet(single);
  // He agrees, but a reload has emptied the slip behind the question.
  jest.mocked(showConfirm).mockImplementationOnce(async () => {
    sportBet.clearBetInfo();
    return true;
  });
  await toBet(single);
  expect(section.sent(BET)).toHaveLength(1);
  expect(asked).not.toHaveBeenCalled();
});

test('what can be seen to be wrong is not sent', async () => {
  const list = await section.open('parlay');
  tap(list, 0, homeWins);
  await toBet(parlay);
  expect(toast()).toBe('最少串2关');

  tap(list, 1, homeWins);
  for (const stake of ['', '0', '0.00', '1.234', '-5', '1e3']) {
    toastHolder.end();
    sportBet.setBetAmount(stake);
    await toBet(parlay);
    expect([stake, toast()]).toEqual([stake, '无效投注金额']);
  }
  sportBet.setBetAmount('999999');
  await auth.refreshBalance();
  const before = account().balance;
  account().balance = 1_000_000_000;
  await toBet(parlay);
  expect(showInsufficientBalance).toHaveBeenCalledTimes(1);
  // What has been paid in elsewhere counts at the next press.
  await waitFor(() => expect(auth.accountBalance).toBe(1_000_000));
  account().balance = before;

  await auth.logout();
  await toBet(parlay);
  expect(navigate).toHaveBeenCalledWith('Login');
  expect([section.sent(BET), sportBet.betInfo.length]).toEqual([[], 2]);
});

test('a parlay holds one pick of each match; a tap takes a pick back, or its new price', async () => {
  const list = await section.open('parlay');
  tap(list, 0, homeWins);
  const second = tap(list, 1, over);
  const first = tap(list, 0, homeCovers);
  expect(sportBet.betInfo).toEqual([second, first]);

  section.fixtures.nudge(first.scheduleId, { price: 0.1 });
  await list.onRefresh();
  const repriced = tap(list, 0, homeCovers);
  expect(repriced.odds).not.toBe(first.odds);
  expect(sportBet.betInfo).toEqual([second, repriced]);
  tap(list, 0, homeCovers);
  expect(sportBet.betInfo).toEqual([second]);
});

describe('changed odds', () => {
  test('each leg takes its own, all new terms are told, and "取消" changes nothing', async () => {
    const list = await section.open('parlay');
    const legs = [tap(list, 0, homeWins), tap(list, 1, over), tap(list, 2, homeWins)] as const;
    section.fixtures.nudge(legs[1].scheduleId, { line: 0.5 });
    section.fixtures.nudge(legs[2].scheduleId, { price: -0.1 });
    const line = String(plus(legs[1].ratio, 0.5));

    asked.mockResolvedValueOnce(false);
    await toBet(parlay);
    const others = [`${legs[2].selectedName} @${plus(legs[2].odds, -0.1).toFixed(2)}`];
    expect(asked).toHaveBeenCalledWith({ odds: expect.any(String), pick: `大${line}`, others });
    expect(sportBet.betInfo).toEqual(legs);

    asked.mockResolvedValueOnce(true);
    await toBet(parlay);
    expect(legsSent()[2]).toMatchObject([
      { odds: legs[0].odds },
      { odds: asked.mock.calls[0]?.[0].odds, ratio: line },
      { odds: plus(legs[2].odds, -0.1).toFixed(2) },
    ]);
    expect([toast(), sportBet.betInfo]).toEqual(['下注成功!', []]);
  });

  test('"确定" bets what was refused with what the dialog names, whatever a refresh has brought behind it', async () => {
    const list = await section.open('parlay');
    const legs = [tap(list, 0, homeWins), tap(list, 1, over), tap(list, 2, homeWins)] as const;
    // Better prices, which are only refused to who wants to be asked.
    sportBet.setAutoOddsStatus(false);
    for (const { scheduleId } of [legs[0], legs[2]]) section.fixtures.nudge(scheduleId, { price: 0.1 });
    asked.mockImplementationOnce(async () => {
      section.fixtures.nudge(legs[1].scheduleId, { line: 0.5 });
      await fetchPlayOrderInfo(parlay, 'football', () => true);
      return true;
    });
    asked.mockResolvedValueOnce(false);

    await toBet(parlay);
    const risen = (place: 0 | 2) => ({ odds: plus(legs[place].odds, 0.1).toFixed(2) });
    expect(legsSent()[1]).toMatchObject([risen(0), { odds: legs[1].odds, ratio: legs[1].ratio }, risen(2)]);
    const pick = `大${plus(legs[1].ratio, 0.5)}`;
    expect(asked).toHaveBeenLastCalledWith({ odds: expect.any(String), pick, others: [] });
  });

  test('a lone leg takes a record without a game; nothing is sent when the slip went meanwhile', async () => {
    tap(await section.open(), 0, homeWins);
    fault({ errorcode: 103012, data: { odds: 1.5 } });
    asked.mockImplementationOnce(async () => {
      sportBet.clearBetInfo();
      return true;
    });
    await toBet(single);
    expect(asked).toHaveBeenCalledWith({ odds: 1.5, pick: undefined, others: [] });
    expect(section.sent(BET)).toHaveLength(1);
  });

  test.each<[string, Omit<Fault, 'path'>]>([
    ['no record', { errorcode: 103012, data: null }],
    ["another game's record", { errorcode: 103012, data: [{ gameId: 5, odds: '2' }] }],
    ['a record without a price', { errorcode: 103012, data: { odds: '0' } }],
    ['a closed market', { errorcode: 100009 }],
  ])('with %s the message shows and the slip stays', async (_what, refusal) => {
    const leg = tap(await section.open(), 0, homeWins);
    fault({ ...refusal, message: '不行' });
    await toBet(single);
    expect([toast(), sportBet.betInfo, asked.mock.calls]).toEqual(['不行', [leg], []]);
  });
});

test('a refresh brings all legs to their terms and words, or none', async () => {
  const list = await section.open('parlay');
  const handicap = tap(list, 0, homeCovers);
  const legs = [handicap.strong === 'H' ? handicap : tap(list, 0, guestCovers), tap(list, 1, homeWins)] as const;
  section.fixtures.nudge(legs[0].scheduleId, { line: 0.5 });
  const refresh = () => fetchPlayOrderInfo(parlay, 'football', () => true);

  fault(
    {
      data: [
        { gameId: legs[0].gameId, odds: '3' },
        { gameId: legs[1].gameId, odds: '0' },
      ],
    },
    REFRESH,
  );
  await refresh();
  expect(sportBet.betInfo).toEqual(legs);

  fault({ errorcode: 100009, message: '请稍候再试' }, REFRESH);
  await refresh();
  expect(toast()).toBe('请稍候再试');

  await refresh();
  const team = legs[0].selectedName.split(' ')[0];
  expect(sportBet.betInfo.map(({ selectedName }) => selectedName)).toEqual([
    `${team} ${plus(legs[0].ratio, 0.5)}`,
    legs[1].selectedName,
  ]);
  await toBet(parlay);
  expect(toast()).toBe('下注成功!');
});

test("a followed single keeps its own quoting, and leaves the section's slip alone", async () => {
  const list = await section.open();
  const shared = tap(list, 0, over);
  await toBet(single);
  toastHolder.end();
  gate.mockClear();
  const order = sharedOrder(booked()[0] as SportsBet);
  const own = tap(list, 1, homeWins);

  const bet = followedBet({ order, hallId: 3 }, 1);
  await fetchPlayOrderInfo(bet, 'football', () => true);
  expect(bet.slip.betInfo).toMatchObject([{ odds: shared.odds, selectedName: shared.selectedName }]);
  section.fixtures.nudge(shared.scheduleId, { line: 0.5 });
  await fetchPlayOrderInfo(bet, 'football', () => true);
  expect(bet.slip.betInfo[0]?.selectedName).toBe(`大${plus(shared.ratio, 0.5)}`);

  await toBet(bet);
  expect(section.sent(FOLLOW)).toMatchObject([
    { orderNo: order.orderNo, hallId: 3, eventType: 'today', betAmount: '10' },
  ]);
  expect(legsSent(FOLLOW)).toMatchObject([[{ playType: 'ft_ou', ratioKey: 'ratioO' }]]);
  expect([toast(), bet.slip.betInfo, sportBet.betInfo]).toEqual(['下注成功!', [], [own]]);
  toastHolder.end();
  expect(gate).not.toHaveBeenCalled();
});

test('the nulls of a shared order are neither shown nor sent', async () => {
  const shared = tap(await section.open(), 0, homeWins);
  await toBet(single);
  const order = sharedOrder(booked()[0] as SportsBet);
  const leg = { ...order.betInfo[0], ratio: null, ratioKey: null, strong: null, guestName: null };
  const bet = followedBet({ order: { ...order, betInfo: [null, leg] as never }, hallId: 3 }, 1);
  expect(JSON.stringify(bet.slip.betInfo)).not.toContain('null');
  await toBet(bet);
  expect(legsSent(FOLLOW)).toEqual([
    [{ gameId: String(shared.gameId), odds: shared.odds, playType: 'ft_1x2', oddsKey: 'iorMh' }],
  ]);
});

test.each([
  ['1h_handicap', 'iorHrc', '让球', '乙 ', '上半场让球 乙 +0.5'],
  ['1h_handicap', 'iorHrc', '半场让球', '乙 +0.5', '半场让球 乙 +0.5'],
  ['ft_handicap', 'iorRh', '让球', '甲 0.5', '让球 甲 0.5'],
])(
  'a followed leg names its half and its line once: %s %s %s',
  (playType, oddsKey, playTypeName, selectedName, words) => {
    const betInfo = [{ playType, oddsKey, playTypeName, selectedName, ratio: '0.5', strong: 'H' }];
    const [leg] = followedBet({ order: { betInfo }, hallId: 3 }, 1).slip.betInfo;
    expect(leg && `${marketOf(leg)} ${leg.selectedName}`).toBe(words);
  },
);
