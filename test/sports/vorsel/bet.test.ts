import '../mockQuestions';
import { waitFor } from '@testing-library/react-native';
import { navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { trustDevice } from '@/app/session/trustDevice';
import { showInsufficientBalance } from '@/lottery/play/insufficientBalance';
import { askAboutNewOdds } from '@/sports/shared/oddsChange';
import { vorselFetch } from '@/sports/vorsel/fetchStore';
import type { OutrightList } from '@/sports/vorsel/list/outrightList';
import { singleLeague } from '@/sports/vorsel/match/singleLeagueStore';
import { entriesOf } from '@/sports/vorsel/odds/converters';
import type { BettingInfo } from '@/sports/vorsel/odds/records';
import { vorselBet as bet } from '@/sports/vorsel/slip/betStore';
import { showConfirm } from '@/ui/dialogs/alerts';
import { DEMO_AGENT } from '../../../sandbox/demoAccounts';
import { signIn } from '../../support/signIn';
import { BASKETBALL, FOOTBALL, toast } from '../support';
import { matchesOf, sectionForTests, tap } from './section';

const BET = 'api/Order/bet';
const section = sectionForTests();
const asked = jest.mocked(askAboutNewOdds);

const { account, booked, legsSent } = section;
const slip = () => bet.bettingInfoArray.map(({ gameId }) => gameId);
const plus = (odds: string, more: number) => (Number(odds) + more).toFixed(2);

beforeEach(() => {
  jest.clearAllMocks();
  asked.mockReset();
});

test('a single goes out once, as it was shown; slip and coupon go, the balance follows', async () => {
  const { wireId, odds, ratio, strong, scheduleId } = tap(await section.open(), 0);
  bet.calculateAmount('MAX');
  chosenCoupon.setCouponId(2, 18, 200);
  const before = account().balance;

  expect(await Promise.all([bet.commonBet(), bet.commonBet()])).toEqual(['sent', 'busy']);
  const terms = { eventType: 'today', sportId: 1, betAmount: '10000', autoOdds: 'yes', couponId: 2 };
  expect(section.sent(BET)).toMatchObject([terms]);
  const market = { oddsKey: 'iorRh', playType: 'ftHandicap', oddsType: 'handicap', ratioKey: 'ratio', stage: 'ft' };
  expect(legsSent()).toEqual([[{ ...market, gameId: wireId, odds, ratio, strong, scheduleId, matchId: 101 }]]);
  expect([slip(), chosenCoupon.couponId, toast()]).toEqual([[], '', '下注成功']);
  expect(jest.mocked(trustDevice.showModalOrTo).mock.calls).toMatchObject([{ 0: 'TOBET' }]);
  await waitFor(() => expect(auth.accountBalance).toBe((before - 9_982_000) / 1000));
});

test.each([FOOTBALL, BASKETBALL])('the server takes every market of a $engName match as it is sent', async (sport) => {
  const [first] = matchesOf(await section.open('today', sport));
  await singleLeague.open(vorselFetch.matchQuery(Number(first?.schedule.scheduleId)));
  const priced = [...singleLeague.matchDetailConverstionResult.values()].filter(({ odds }) => odds !== '/');
  const markets = new Map(priced.map((entry) => [entry.stage + entry.oddsType, entry]));
  expect(markets.size).toBeGreaterThan(10);
  for (const { gameId, odds } of markets.values()) {
    singleLeague.pick(gameId);
    expect([gameId, await bet.commonBet(), booked()[0]?.legs[0]?.odds]).toEqual([gameId, 'sent', Number(odds)]);
  }
});

test('an outright is an early single, and never joins a parlay', async () => {
  tap(await section.open('parlay'), 0);
  const outrights = await section.open<OutrightList>('outright');
  const [entry] = entriesOf(outrights.parsedResult) as [BettingInfo];
  outrights.pick(entry);
  expect(await bet.commonBet()).toBe('sent');
  expect(section.sent(BET)).toMatchObject([{ eventType: 'early' }]);
  expect(booked()[0]?.legs).toMatchObject([{ pick: entry.oddsName[0], odds: Number(entry.odds) }]);
  expect(booked()[0]?.toWin).toBeCloseTo((Number(entry.odds) - 1) * Number(booked()[0]?.stake));

  outrights.pick(entry);
  const { gameId } = tap(await section.open('parlay'), 1);
  expect(slip()).toEqual([gameId]);
});

test('a parlay holds one leg a match, also from a match’s own screen, and is bet within its bounds', async () => {
  const list = await section.open('parlay');
  await singleLeague.open(vorselFetch.matchQuery(Number(matchesOf(list)[0]?.schedule.scheduleId)));
  singleLeague.pick([...singleLeague.matchDetailConverstionResult.keys()][0] as string);
  expect([bet.isCalculatorVisble, bet.isComplete, await bet.commonBet()]).toEqual([true, false, 'failed']);
  bet.setIsCalculatorVisble(false);

  tap(list, 1);
  const { gameId } = tap(list, 1, 'iorOuc');
  expect([slip().length, slip()[1], bet.isCalculatorVisble]).toEqual([2, gameId, false]);
  const { profit } = bet;
  expect(await bet.commonBet()).toBe('sent');
  expect(booked()[0]).toMatchObject({ eventType: 'parlay', toWin: Math.round(Number(profit) * 1000) });
});

test('a renewal brings price and line to the slip and leaves the stake; a closed price can’t be bet', async () => {
  const list = await section.open('inPlayNow');
  const { scheduleId, ratio } = tap(list, 0, 'iorOuc');
  expect(bet.bettingAmount).toBe('10');
  bet.calculateAmount(500);
  section.fixtures.nudge(scheduleId, { line: 0.5 });
  await section.visit.renew();
  const line = String(Number(ratio) + 0.5);
  expect(bet).toMatchObject({
    bettingAmount: '500',
    bettingInfoArray: [{ ratio: line, oddsName: ['-', `大${line}`] }],
  });

  section.fixtures.nudge(scheduleId, { price: -9 });
  await section.visit.renew();
  expect([bet.bettingInfoArray[0]?.odds, bet.isComplete, await bet.commonBet()]).toEqual(['/', false, 'failed']);
  // The same cell takes the pick back, and doesn't bring it again.
  tap(list, 0, 'iorOuc');
  tap(list, 0, 'iorOuc');
  expect([slip(), section.sent(BET)]).toEqual([[], []]);
});

test('keys, limits and win', async () => {
  const list = await section.open();
  const { odds } = tap(list, 0, 'iorMh');
  const typed = (...keys: Parameters<typeof bet.calculateAmount>[0][]) => {
    keys.forEach((key) => void bet.calculateAmount(key));
    return bet.bettingAmount;
  };
  expect([typed(100, 5), typed('⌫', '⌫', '⌫', '⌫', '⌫'), typed(0, 7)]).toEqual(['1005', '', '7']);
  expect([await bet.commonBet(), toast()]).toEqual(['failed', '请修改投注金额,下限10元']);
  expect([typed('MAX', 1), await bet.commonBet(), toast()]).toEqual(['100001', 'failed', '请修改投注金额,上限10000元']);
  typed(100);
  expect(Number(bet.profit)).toBeCloseTo(100 * (Number(odds) - 1));
  const handicap = tap(list, 0);
  expect(Number(bet.profit)).toBeCloseTo(10 * Number(handicap.odds));

  section.fault('api/Events/leagueLimit', { data: [] });
  section.fault('api/Account/bettingLimitSetting', { data: null });
  await section.visit.renew();
  expect([typed('MAX'), await bet.commonBet(), toast(), slip().length]).toEqual(['0', 'failed', '无效投注金额', 1]);
  expect(section.sent(BET)).toEqual([]);
});

describe('new terms', () => {
  test('a price that rose is taken once without asking, and success is told only then', async () => {
    const { scheduleId, odds } = tap(await section.open(), 0);
    section.fixtures.refusesRises = true;
    section.fixtures.nudge(scheduleId, { price: 0.1 });
    expect([await bet.commonBet(), toast()]).toEqual(['sent', '下注成功']);
    const [[refused], [again]] = legsSent();
    expect(again).toEqual({ ...refused, odds: plus(odds, 0.1) });
    expect(asked).not.toHaveBeenCalled();
  });

  test('a second rise, a fall, a rise beside a fall, and a rise with the switch off are all asked about', async () => {
    const list = await section.open('parlay');
    const refuse = (...data: object[]) => section.fault(BET, { errorcode: 103016, data });
    const pickTwo = () =>
      [tap(list, 0), tap(list, 1)].map(({ wireId, odds }) => (by: number) => ({
        gameId: wireId,
        odds: plus(odds, by),
      }));
    for (const [moves, isAuto] of [
      [[[0.1], [0.2]], true],
      [[[-0.1]], true],
      [[[0.1, -0.1]], true],
      [[[0.1]], false],
    ] as [number[][], boolean][]) {
      section.sandbox.control.reset();
      const legs = pickTwo();
      bet.setIsAutoOdds(isAuto);
      const offers = moves.map((move) => move.map((by, place) => legs[place]?.(by) as { odds: string }));
      for (const offer of offers) refuse(...offer);
      expect([await bet.commonBet(), section.sent(BET).length, slip()]).toEqual(['failed', moves.length, []]);
      const [first, ...others] = offers.at(-1) ?? [];
      expect(asked).toHaveBeenLastCalledWith({
        odds: first?.odds,
        pick: expect.stringMatching(/^\S+ [+-]\d/),
        others: others.map(({ odds }) => expect.stringMatching(`[+-].+ @${odds}$`)),
      });
    }
  });

  test('a new line is named, and "确定" sends the refused bet, whatever the slip holds by then', async () => {
    const list = await section.open();
    const { scheduleId, ratio, wireId } = tap(list, 0, 'iorOuc');
    bet.calculateAmount(100);
    section.fixtures.nudge(scheduleId, { line: 0.5 });
    let next = '';
    asked.mockImplementationOnce(async () => {
      next = tap(list, 0, 'iorOuh').gameId;
      return true;
    });
    expect(await bet.commonBet()).toBe('sent');
    const line = String(Number(ratio) + 0.5);
    expect(asked).toHaveBeenCalledWith({ pick: `大${line}`, odds: legsSent()[1][0].odds, others: [] });
    expect(booked()[0]).toMatchObject({ stake: 100_000, legs: [{ gameId: Number(wireId), pick: '大', line }] });
    expect([slip(), bet.isCalculatorVisble, toast()]).toEqual([[next], true, '下注成功']);
  });

  test.each(['today', 'parlay'])(
    "a team's total, sent without its line, takes no other price unasked: %s",
    async (eventType) => {
      const list = await section.open(eventType, BASKETBALL);
      if (eventType === 'parlay') tap(list, 1);
      const scheduleId = Number(matchesOf(list)[0]?.schedule.scheduleId);
      await singleLeague.open(vorselFetch.matchQuery(scheduleId));
      const total = [...singleLeague.matchDetailConverstionResult.values()].find(
        ({ oddsKey }) => oddsKey === 'iorOuho',
      );
      singleLeague.pick(total?.gameId ?? '');
      const line = Number(total?.oddsName[1]?.slice(1));
      section.fixtures.nudge(scheduleId, { line: 5 });

      expect(await bet.commonBet()).toBe('failed');
      expect(asked.mock.calls).toMatchObject([[{ pick: expect.stringMatching(`大${line + 5}$`), others: [] }]]);
      expect([section.sent(BET), bet.isAutoOdds]).toMatchObject([[{ autoOdds: 'no' }], true]);
    },
  );

  test('a late refusal names its pick over another one, and asks nothing of whoever has left', async () => {
    const list = await section.open();
    async function refusedAfter(meanwhile: () => unknown) {
      const { wireId } = tap(list, 0, 'iorMn');
      section.fault(BET, { errorcode: 103012, message: '赔率变了', data: { gameId: wireId, odds: '1.01' } });
      const betting = bet.commonBet();
      meanwhile();
      await betting;
    }
    await refusedAfter(() => undefined);
    await refusedAfter(() => tap(list, 1));
    await refusedAfter(section.visit.close);
    const { homeName, guestName } = matchesOf(list)[0]?.schedule ?? {};
    expect(asked.mock.calls.map(([{ pick }]) => pick)).toEqual([undefined, `${homeName} VS ${guestName}：和`]);
    expect([toast(), slip(), section.sent(BET).length]).toEqual(['体育投注未成功：赔率变了', [], 3]);
  });
});

test.each([
  [103002, true],
  [103012, true],
  [10010, true],
  [103009, false],
  [100009, false],
])('refusal %i is told; the slip is kept and shown again: %s', async (errorcode, isKept) => {
  tap(await section.open(), 0);
  section.fault(BET, { errorcode, message: '不行', data: { gameId: '1', odds: '9' } });
  expect([await bet.commonBet(), toast(), bet.showsCalculator, slip().length]).toEqual([
    'failed',
    '不行',
    isKept,
    +isKept,
  ]);
  expect(section.sent(BET)).toHaveLength(1);
});

test('too little balance leaves the slip as it is, also what was picked while the bet was out', async () => {
  const list = await section.open();
  const picked = tap(list, 0);
  section.fault(BET, { errorcode: 103001 });
  expect([await bet.commonBet(), slip(), bet.showsCalculator]).toEqual(['failed', [picked.gameId], true]);

  const held = section.hold(BET, { errorcode: 103001 });
  const betting = bet.commonBet();
  await waitFor(() => expect(bet.isCalculatorVisble).toBe(false));
  const { gameId } = tap(list, 1);
  const second = await bet.commonBet();
  held.answer();
  expect([second, await betting, slip()]).toEqual(['busy', 'failed', [gameId]]);
  expect(showInsufficientBalance).toHaveBeenCalledTimes(2);
});

test('after a lost reply the slip shows again, and nothing more goes out unless the player says so', async () => {
  tap(await section.open(), 0);
  section.fault(BET, { drop: true, booked: true });
  expect([await bet.commonBet(), bet.showsCalculator]).toEqual(['unknown', true]);
  expect([await bet.commonBet(), bet.showsCalculator, section.sent(BET).length]).toEqual(['busy', true, 1]);
  jest.mocked(showConfirm).mockResolvedValueOnce(true);
  expect(await bet.commonBet()).toBe('sent');
});

test('a visitor is led to the login, and finds pick and stake again under his own limits', async () => {
  await auth.logout();
  tap(await section.open(), 0);
  bet.calculateAmount(500);
  expect(await bet.commonBet()).toBe('failed');
  expect(navigate).toHaveBeenCalledWith('Login');
  expect([section.sent('api/Account/bettingLimitSetting'), section.sent(BET)]).toEqual([[], []]);

  await signIn(section.sandbox);
  await vorselFetch.fetchUserBettingLimit();
  expect(bet).toMatchObject({
    showsCalculator: true,
    bettingAmount: '500',
    bettingInfoArray: [{ betLimitMax: '20000' }],
  });
});

test('pick and stake wait for their player over a login, and for nobody else', async () => {
  tap(await section.open(), 0);
  auth.sessionLost();
  await signIn(section.sandbox);
  expect(bet.showsCalculator).toBe(true);
  await signIn(section.sandbox, DEMO_AGENT);
  expect([bet.showsCalculator, bet.bettingInfoArray]).toEqual([false, []]);
});

test('a visitor finds his pick after the login, although somebody else was there before him', async () => {
  await signIn(section.sandbox, DEMO_AGENT);
  const list = await section.open();
  await auth.logout();
  const { gameId } = tap(list, 0);
  await signIn(section.sandbox);
  expect([bet.showsCalculator, slip()]).toEqual([true, [gameId]]);
});
