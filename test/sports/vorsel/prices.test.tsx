import { act, render, screen } from '@testing-library/react-native';
import { dateChoices } from '@/sports/vorsel/list/dateChoices';
import { matchDetailConverstion, matchListCommonConverstion } from '@/sports/vorsel/odds/converters';
import { makeOddKeyDescription, pickName } from '@/sports/vorsel/odds/oddsNames';
import type { BettingInfo, PriceRecord } from '@/sports/vorsel/odds/records';
import { amountLimits, parlayOf } from '@/sports/vorsel/slip/stakeRules';
import { BlinkingOdds } from '@/sports/vorsel/widgets/BlinkingOdds';

const limits = { leagueLimitArray: {}, userBettingLimitArray: {} };
const asked = { eventType: 'today', sportType: 'football' };
const match = { scheduleId: 7, homeName: '甲', guestName: '乙' };

function entryOf(stage: string, oddsType: string, key: string, lines: PriceRecord) {
  const games = { [stage]: { [oddsType]: [{ gameId: '23', [key]: '1.5', ...lines }] } };
  return matchDetailConverstion(limits, asked, { ...match, games }).find(({ odds }) => odds === '1.5') as BettingInfo;
}

test.each([
  ['ft', 'parlayHandicap', 'iorRh', { ratio: '0.5', strong: 'H' }, '甲 -0.5', 'ftHandicap iorRh ratio'],
  ['1h', 'handicap', 'iorRc', { ratio: '0/0.5', strong: 'H' }, '乙 +0/0.5', '1hHandicap iorHrc hratio'],
  ['ft', 'handicap', 'iorRh', { ratio: '0', strong: 'H' }, '甲 0', 'ftHandicap iorRh ratio'],
  ['ft', 'handicap', 'iorRc', {}, '乙', 'ftHandicap iorRc'],
  ['1h', 'ou', 'iorOuc', { ratioO: '2.5', ratioU: '3' }, '大2.5', '1hOu iorHouc hratioO'],
  ['ft', 'ou', 'iorOuh', { ratioO: '2.5', ratioU: '3' }, '小3', 'ftOu iorOuh ratioU'],
  ['1h', '1x2', 'iorMn', {}, '和', '1h1x2 iorHmn'],
  ['ft', 'oe', 'iorEoe', {}, '双', 'ftOe iorEoe'],
  ['ft', 'ouTeam', 'iorOucu', { ratioOucu: '1.5' }, '乙 小1.5', 'ftOuTeam iorOucu'],
  ['1h', 'correctScore', 'iorH1c2', {}, '1:2', '1hCorrectScore iorH1c2'],
  ['ft', 'correctScore', 'iorOvh', {}, '其他', 'ftCorrectScore iorOvh'],
  ['ft', 'htFt', 'iorFhn', {}, '主:和', 'htFt iorFhn'],
  ['ft', 'totalGoals', 'iorT46', {}, '4-6', 'ftTotalGoals iorT46'],
  ['1h', 'totalGoals', 'iorTov', {}, '3+', '1hTotalGoals iorHtov'],
])('%s %s %s is named and sent in its own form', (stage, oddsType, key, lines, name, sent) => {
  const entry = entryOf(stage, oddsType, key, lines);
  expect([pickName(entry), [entry.playType, entry.oddsKey, entry.ratioKey].join(' ').trim()]).toEqual([name, sent]);
});

test('a list offers the full-time prices of the main game; "0.00" is no price', () => {
  const prices = { iorRh: '0.00', iorRc: 0.9, ratio: '0.5', strong: 'C' };
  const games = [
    { gameId: '23', isMaster: 'yes', odds: { '1hHandicap': prices, ftHandicap: prices } },
    { gameId: '123', isMaster: 'no', odds: { ftHandicap: prices } },
  ];
  const [league] = matchListCommonConverstion(limits, asked, [{ matchId: 1, schedules: [{ ...match, games }] }]);
  const cells = league?.schedules[0]?.games.map((one) => [
    one.gameId,
    makeOddKeyDescription(one, one.oddsKey),
    one.odds,
  ]);
  expect(cells).toEqual([
    ['23-footballftiorRh', '+0.5', '/'],
    ['23-footballftiorRc', '-0.5', '0.9'],
  ]);
});

test.each([
  [[10, '900'], '2', '1000', 'false', '10 900'],
  [[10, '900'], '20', '1000', 'true', '20 1000'],
  [[10, '900'], 0, 0, undefined, '10 0'],
  [[], '2.00', '1000', 'false', '2 1000'],
])('league %j with own limits %s to %s (%s)', (matchLimit, betLimitMin, betLimitMax, danger, range) => {
  const { min, max } = amountLimits({ matchLimit, betLimitMin, betLimitMax, userBetLimitInfo: { danger } });
  expect(`${min} ${max}`).toBe(range);
});

test('the tag of a parlay says what is missing', () => {
  const leg = { schedule: { parlayMin: '3', parlayMax: '10' } } as BettingInfo;
  const tags = [1, 2, 4, 11].map((count) => parlayOf(Array(count).fill(leg)));
  expect(tags.map(({ tag }) => tag)).toEqual(['最小串3关', '2串1, 最少串3关', '4串1', '11串1, 最多串10关']);
  expect(tags.map(({ isValid }) => isValid)).toEqual([false, false, true, false]);
});

test('the days are the server’s, also where it is still yesterday', () => {
  const days = dateChoices(Date.parse('2024-12-27T17:00:00Z'));
  expect(days.map(({ name }) => name).join(' ')).toBe('全部 12/29 12/30 12/31 1/1 1/2 1/3 1/4 其他');
  expect([days[4], days[8]]).toMatchObject([
    { weekName: '周三', date: '2025-1-1', dateEnd: '2025-1-1' },
    { date: '2025-1-5', dateEnd: '2025-1-11' },
  ]);
});

test('a price blinks when it moves, not while it is new, and never for another game in its place', () => {
  jest.useFakeTimers();
  render(<BlinkingOdds gameId="a" inputValue="1.4" />);
  const blinks = (pause: number, gameId: string, price: string) => {
    act(() => jest.advanceTimersByTime(pause));
    screen.rerender(<BlinkingOdds gameId={gameId} inputValue={price} />);
    return screen.queryByTestId(/rise|fall/)?.props.testID;
  };
  expect(blinks(1000, 'a', '1.5')).toBeUndefined();
  expect(blinks(5000, 'a', '1.50')).toBeUndefined();
  expect(blinks(0, 'a', '1.6')).toBe('rise');
  expect(blinks(5000, 'a', '/')).toBeUndefined();
  expect(blinks(0, 'a', '1.2')).toBe('fall');
  expect(blinks(0, 'b', '3')).toBeUndefined();
  screen.unmount();
  jest.useRealTimers();
});
