import { increase, judgeRebate, reduce } from '@/agent/accounts/rebates';
import { daysOf, PeriodChoice } from '@/agent/shared/periods';
import { afterTap, type MarkedDays, monthToDate } from '@/agent/statistics/calendar';
import { periodText, reachedLevel } from '@/agent/wages/wages';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['0.2', 7.5, '0.3', '0.1'],
  ['7.5', 7.5, '7.5', '7.4'],
  ['7.5', 7.55, '7.55', '7.4'],
  ['0.05', 0.05, '0.05', '0.0'],
  ['0', 7.5, '0.1', '0'],
  ['', 7.5, '', ''],
  ['.', 7.5, '.', '.'],
])('a rebate of "%s" under an own point of %s steps to "%s" and "%s"', (value, max, up, down) => {
  expect([increase(value, max), reduce(value)]).toEqual([up, down]);
});

test.each([
  ['ok', ['7.5', '0', '', '.', '7.', '.5']],
  ['tooFine', ['7.55', '1.00']],
  ['outOfRange', ['7.6', '8.', '-1', 'abc', '1.2.3', '1e0', ' 1']],
])('typed rebates that are %s', (verdict, texts) => {
  expect(texts.filter((text) => judgeRebate(text, 7.5) !== verdict)).toEqual([]);
});

test('presets are days of the platform, and move on overnight', () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(Date.parse('2024-03-09T16:30:00Z'));
  expect(daysOf(2)).toEqual({ startDate: '2024-02-09', endDate: '2024-03-09' });
  const choice = new PeriodChoice({ keepsPreset: true });
  choice.setDate(1);
  choice.setStartDate('2024-03-03');
  now.mockReturnValue(Date.parse('2024-03-10T16:30:00Z'));
  expect([choice.timeIndex, choice.startDate, choice.endDate]).toEqual([1, '2024-03-04', '2024-03-10']);

  choice.setEndDate('2024-03-01');
  choice.setEndDate('2024-03-10');
  expect([choice.timeIndex, choice.period]).toEqual([null, { startDate: '2024-03-04', endDate: '2024-03-10' }]);
  expect(periodText({ startTime: Date.now() / 1000 }, '.')).toBe('2024.03.11-');
});

test('the wage level is the last one reached, and none while the own figures are unknown', () => {
  const levels = [
    { betAmount: '1000', userCount: '5' },
    { betAmount: '5000', userCount: '10' },
    { betAmount: '3000', userCount: '8' },
    { betAmount: '10000', userCount: '8' },
  ];
  expect(reachedLevel(levels, { betAmount: '6000', userCount: '10' })).toBe(levels[2]);
  expect(reachedLevel(levels, { betAmount: 6000, userCount: 4 })).toBeUndefined();
  expect(reachedLevel([{ betAmount: 0, userCount: 0 }], {})).toBeUndefined();
});

test.each([
  [[], ['2024-03-01', '2024-03-10']],
  [['2024-02-05'], ['2024-02-05', '2024-02-05', '开始']],
  [
    ['2024-02-05', '2024-02-08'],
    ['2024-02-05', '2024-02-08', '开始', '结束'],
  ],
  [
    ['2024-02-05', '2024-02-01'],
    ['2024-02-01', '2024-02-01', '开始'],
  ],
  [['2024-02-05', '2024-02-05'], []],
])('taps on %j in the calendar mark %j', (taps, marks) => {
  const marked = taps.reduce<MarkedDays | undefined>(afterTap, monthToDate('2024-03-10'));
  expect(Object.values(marked ?? {})).toEqual(marks);
});
