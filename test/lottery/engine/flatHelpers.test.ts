/*
 * Checks the plays whose options lie in flat groups: how picks become combinations, what these can
 * pay, and how a server configuration becomes such groups. Helpers build small groups with letters
 * as labels, so an expected bet reads as a short word like bc. The group test goes the whole way
 * on one group: it is formatted, tapped, counted, cleared and filled again from play ids. Zodiac
 * signs come in twice, once from the year for the odds and once from the draw time for the symbol
 * of a number.
 */
import { combinations, maxCombineWithMin, zodiacOfYear } from '@/lottery/engine/counting/flatCounters';
import * as flat from '@/lottery/engine/flatHelpers';
import type { FlatGroup, Play, PlayType } from '@/lottery/engine/types';

/**
 * Play ids start at 1 while picked holds places from 0. There are letters for six options; further
 * ones would get an empty label.
 */
const group = (name: string, odds: string[], picked: number[], names: string[] = []): FlatGroup => ({
  ...{ name, label: name, rule: { tips: '', example: '', help: '' } },
  method: odds.map((maxOdds, i) => ({
    ...{ label: 'abcdef'[i] ?? '', name: names[i], playId: i + 1, maxOdds, selected: picked.includes(i) },
  })),
});

const play = (label: string, playId: number, more: Partial<Play> = {}): Play => ({
  ...{ label, playId, name: label, maxOdds: '2.1', minOdds: '2', tips: `tip ${playId}`, ...more },
});

// Single picks pay count times the best picked odds: 3 × 42 = 126, with the unpicked 99 left out.
// 二全中 reads its odds from the first option even when that is not picked, so 6 × 60 = 360. A 二连尾
// bet pays the lower of its odds, 3 for a and c. 合肖 is one bet on its picks together, 6 / 2 = 3,
// and needs at least two.
test.each([
  ['tema', ['40.5', '42', '41', '99'], [0, 1, 2], 3, 126, ['a', 'b', 'c']],
  ['tema', ['40.5'], [], 0, 0, []],
  ['erquanzhong', ['60,50', '1', '1', '1', '1'], [1, 2, 3, 4], 6, 360, ['bc', 'bd', 'cd', 'be', 'ce', 'de']],
  ['erquanzhong', ['60', '1'], [1], 0, 0, []],
  ['sanzhonger', ['20,90', '1', '1'], [0, 1, 2], 1, 90, ['abc']],
  ['erlianwei', ['3', '2', '4'], [0, 2], 1, 3, ['ac']],
  ['hexiao', ['6', '6', '1'], [0, 1], 1, 3, ['ab']],
  ['hexiao', ['6', '6'], [1], 0, 0, []],
  ['nothing we know', ['6'], [0], 0, 0, []],
])('%s of %j with %j picked', (name, odds, picked, count, max, bets) => {
  const result = flat.calculateBetCount(group(name, odds, picked));
  expect(result).toMatchObject({ count, max, spRules: false });
  expect(result.combines.map((options) => options.map(({ label }) => label).join(''))).toEqual(bets);
});

test("a 连肖 bet with this year's animal shows what one bet pays", () => {
  const animals = ['erlianxiao_shu', 'erlianxiao_long', 'erlianxiao_ma'];
  const picks = group('erlianxiao', ['2.0', '1.8', '1.5'], [0, 1, 2], animals);
  // In 2024 the animal is long, which is among the picks, so max is the 1.8 of one bet. The animal
  // of 2027 is not picked, and max covers the three bets at the lowest odds: 3 × 1.5 = 4.5.
  expect(maxCombineWithMin(picks, 2, 2024)).toMatchObject({ count: 3, max: 1.8, spRules: true });
  expect(maxCombineWithMin(picks, 2, 2027)).toMatchObject({ count: 3, max: 4.5, spRules: false });
  expect([2019, 2020, 2028, 2031].map(zodiacOfYear)).toEqual(['zhu', 'shu', 'hou', 'zhu']);
});

test('combinations come in the order of their last items', () => {
  const bets = combinations(Array.from('abcde'), 3).map((bet) => bet.join(''));
  // The bets of the first four items come first, and the six bets with e follow as a block, so
  // another item at the end leaves the earlier order alone.
  expect(bets.join(' ')).toBe('abc abd acd bcd abe ace bce ade bde cde');
});

describe('groups from the play configuration', () => {
  const type = (name: string, label: string, groups: Record<string, Play[]>): PlayType => ({
    ...{
      name,
      label,
      selected: '1',
      detail: Object.entries(groups).map(([title, method]) => ({ label: title, method })),
    },
  });

  test('each kind of type becomes groups of options', async () => {
    const [lianma, egg, passing, plain] = await flat.formatTypes([
      type('lianma', '连码', { 连码: [play('三中二', 1, { maxOdds: '20.5,99', content: ['01', '02'] })] }),
      type('temabaosan', '特码包三', { 特码包三: [play('x', 2, { content: ['0', '1'] })] }),
      type('zmgg', '正码过关', { 正码一: [play('单', 696), play('双', 697)], 正码二: [play('单', 709)] }),
      type('wx', '五行', { 五行: [play('金', 3)], 鼎盛: [play('木', 4)] }),
    ]);
    // The contents of one play become options, the group takes its name from the play's label, and
    // the odds are written with three decimals.
    expect(lianma?.detail).toMatchObject([
      {
        name: 'sanzhonger',
        playId: 1,
        maxOdds: '20.500,99.000',
        rule: { tips: 'tip 1' },
        method: [{ label: '01' }, {}],
      },
    ]);
    expect(egg?.detail).toMatchObject([{ name: 'temabaosan', method: [{ label: '0', playId: 2 }, { label: '1' }] }]);
    // 鼎盛 is not in the built-in table.
    expect(plain?.detail.map(({ name }) => name)).toEqual(['wuhang', 'dingsheng']);

    const [rows] = passing?.detail ?? [];
    if (!rows) throw new Error('no group');
    // Here the former groups become the options of a single group, and their plays become the
    // choices inside each option.
    expect(rows).toMatchObject({ name: 'zhengmaguoguan', method: [{ label: '正码一' }, { label: '正码二' }] });
    const [[single, double] = [], [other] = []] = rows.method.map(({ method }) => method ?? []);
    if (!single || !double || !other) throw new Error('no choices');
    flat.toggleSelected(rows, single);
    flat.toggleSelected(rows, double);
    // The two taps fall in the same option, where 双 replaces 单. One leg is not a 过关 bet yet, so
    // the count is 0. The tap in the second option completes it, and the odds multiply: 2.1 × 2.1
    // = 4.41.
    expect(flat.calculateBetCount(rows).count).toBe(0);
    flat.toggleSelected(rows, other);
    expect(flat.calculateBetCount(rows)).toMatchObject({
      count: 1,
      max: 2.1 * 2.1,
      combines: [[{ label: '双' }, { label: '单' }]],
    });
    flat.resetLayout(rows);
    // Picks come back by play id, given as text. Clearing first makes sure that 双 is not left over
    // from the taps.
    flat.initSelected(rows, ['696', '709'], []);
    expect([single, double, other].map(({ selected }) => selected)).toEqual([true, false, true]);
  });

  test('a random bet replaces the picks', () => {
    const picks = group('sanquanzhong', ['9', '9', '9', '9', '9'], [0, 1, 2, 3]);
    expect(flat.random(picks)).toHaveLength(3);
    // Three picks make one bet. Had the four old ones stayed, there would be at least four.
    expect(flat.calculateBetCount(picks).count).toBe(1);
    expect(flat.random(group('nothing we know', ['6'], [0]))).toEqual([]);
  });
});

test('a number takes its colour and zodiac from the year of its draw', () => {
  const config = { lunarNewYear: '2024-02-10', curYear: { '07': { sx: '狗' } }, lastYear: { '07': { sx: '鸡' } } };
  // Midnight of 10 February in China is 16:00 UTC on the day before. The division gives seconds,
  // the unit of a numeric prizeTime.
  const newYear = Date.parse('2024-02-09T16:00:00Z') / 1000;
  const zodiac = (prizeTime?: number | string, from = config) => flat.getSymbol(from, '07', { prizeTime }).sx;
  expect([zodiac(), zodiac(newYear), zodiac('2024-02-10 21:30:00')]).toEqual(['狗', '狗', '狗']);
  expect([zodiac(newYear - 1), zodiac('2024-02-09 23:59:59')]).toEqual(['鸡', '鸡']);
  // An empty table for last year falls back to the current one, even for a draw long before the
  // new year.
  expect(flat.getSymbol({ ...config, lastYear: [] }, '07', { prizeTime: 1 }).sx).toBe('狗');
  expect([flat.getSymbol({}, '07'), flat.getSymbol(config, '50')]).toEqual([{}, {}]);
});
