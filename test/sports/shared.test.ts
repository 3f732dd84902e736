import { atTerms } from '@/sports/classic/markets/outcomes';
import { Countdown } from '@/sports/shared/countdown';
import { countOdds, countWinMoney } from '@/sports/shared/prices';

test.each<[string, string, (string | number)[], boolean, string, string]>([
  ['ftHandicap', '10', ['0.95'], false, '0.95', '9.500'],
  ['ou_team', '10', [0.95], false, '0.95', '9.500'],
  ['1h1x2', '10', ['2.10'], false, '2.1', '11.000'],
  ['ftHandicap', '10', ['1.95', '2.0'], true, '3.9', '29.000'],
  // Cut, not rounded, and free of binary noise; the win is of the whole product.
  ['ft1x2', '100', ['1.15', '1.7'], true, '1.95', '95.500'],
  ['ft1x2', '0.1', [1.15], false, '1.15', '0.020'],
  ['ft1x2', '', ['2'], false, '2', '0.000'],
  ['ft1x2', '10', ['0'], false, '0', '0.000'],
])('%s: %s yuan at %j', (playTypeKey, stake, odds, isParlay, product, win) => {
  const legs = odds.map((one) => ({ odds: one, playTypeKey }));
  expect([countOdds(legs).toFixed(), countWinMoney(stake, legs, isParlay).toFixed(3)]).toEqual([product, win]);
});

test('a pick tells the line that would be bet, also when the other side gives it now or the market is unknown', () => {
  const leg = {
    gameId: 1,
    oddsKey: 'iorHrh',
    odds: 1,
    ratio: '0.5',
    strong: 'H',
    homeName: '甲',
    selectedName: '甲 0.5',
  };
  expect(atTerms({ ...leg, playTypeKey: '1h_handicap' }, { odds: 1, strong: 'C' }).selectedName).toBe('甲 +0.5');
  const unknown = atTerms({ ...leg, playTypeKey: '2h_handicap' }, { odds: 1, ratio: '1' });
  expect(atTerms(unknown, { odds: 1, ratio: '1.5' }).selectedName).toBe('甲 0.5 1.5');
});

test('the countdown refreshes a second after its turn has begun, at once after sleep, and never once it is paused', () => {
  jest.useFakeTimers();
  const refresh = jest.fn();
  const countdown = new Countdown(() => 10, refresh);
  const after = (ms: number) => {
    jest.advanceTimersByTime(ms);
    return [countdown.seconds, refresh.mock.calls.length];
  };
  countdown.startRefresh();
  expect([after(0), after(9000), after(1000), after(1000)].join(' ')).toBe('9,0 0,0 10,0 9,1');

  jest.setSystemTime(Date.now() + 60_000);
  expect(after(2000)).toEqual([9, 2]);
  countdown.manualRefresh();
  countdown.pauseRefresh();
  expect(after(60_000)).toEqual([9, 2]);
  jest.useRealTimers();
});
