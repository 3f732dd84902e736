/*
 * Draws the trend charts of the lotteries. `trendOf` finds the chart by the lottery's category and
 * the requested type, and passes it the span of draws. The charts differ in their columns and in
 * what counts as a hit; counting hits, gaps and runs is left to the helpers from `series`.
 * Categories with the same kind of draw share a builder, such as `fiveOf` for five numbers out of
 * 11 or 39.
 */
import { Refusal } from '../handler';
import { bullTable, type Draw, figures, sum } from '../lottery/draws';
import type { Lottery } from '../lottery/lotteries';
import { two } from '../lottery/markSix';
import { upTo } from '../lottery/stakes';
import { markSixTrends } from './markSixTrends';
import { keyed, rowsOf, type Span, series, seriesOf, sumOf, type Trends, tally } from './series';

const range = (from: number, to: number) => upTo(to, from);
/**
 * `seriesOf` compares columns as numbers, so the padding affects only the labels.
 */
const padded = (count: number) => range(1, count).map((number) => two(Number(number)));
const DIGITS = range(0, 9);
const PLACES = ['myriabit', 'thousands', 'hundreds', 'tens', 'units'];
/**
 * Start and end as `slice` takes them, with the end left out.
 */
const THREES = { frontThree: [0, 3], middleThree: [1, 4], backThree: [2, 5] } as const;
const GROUPS = { frontTwo: [0, 2], backTwo: [3, 5], ...THREES } as const;
const SIDES = ['big', 'small', 'odd', 'even'];

type Group = readonly [from: number, to: number];

/**
 * The suffix sets results apart from other fields of a row, as in `frontThreeSort`.
 */
const byGroup = <T>(groups: Record<string, Group>, value: (group: Group) => T, suffix = '') =>
  Object.fromEntries(Object.entries(groups).map(([name, group]) => [name + suffix, value(group)]));

const spanOf = (numbers: Draw) => Math.max(...numbers.map(Number)) - Math.min(...numbers.map(Number));
const kinds = (numbers: Draw) => new Set(numbers).size;
/** How many of the numbers have the next higher one beside them. */
const steps = (numbers: Draw) => numbers.filter((one) => numbers.some((other) => +other === +one + 1)).length;
const sidesOf = (value: number, smallestBig: number) => [
  value >= smallestBig ? 'big' : 'small',
  value % 2 ? 'odd' : 'even',
];

/**
 * Keys count places from 1, while `place` is the index into the numbers.
 */
const positions = (count: number, columns: string[]) => (span: Span) =>
  keyed(range(1, count), (_, place) => seriesOf(span, columns, (numbers) => Number(numbers[place])));

/**
 * Two digits add up to 18 at most and three to 27, and every possible sum gets a column.
 */
const sums = (span: Span, [from, to]: Group) => seriesOf(span, range(0, 9 * (to - from)), sumOf(from, to));

/**
 * The shapes overlap: 1, 2, 5 is `twoSort` with one step and also `zuSix`. There is no step from 9
 * to 0, so 9, 0, 1 is `twoSort` and not `threeSort`.
 */
const SHAPES: Record<string, (three: Draw) => boolean> = {
  threeSame: (three) => kinds(three) === 1,
  threeSort: (three) => kinds(three) === 3 && steps(three) === 2,
  twoSame: (three) => kinds(three) === 2,
  twoSort: (three) => kinds(three) === 3 && steps(three) === 1,
  mixSix: (three) => kinds(three) === 3 && steps(three) === 0,
  zuThree: (three) => kinds(three) === 2,
  zuSix: (three) => kinds(three) === 3,
};

const fiveDigits: Trends = {
  basic(span) {
    const digitsAt = (place: number) => tally(span, DIGITS, (numbers, digit) => numbers[place] === digit && digit);
    return {
      trendResult: rowsOf(span, (numbers) => ({
        ...figures(1, numbers),
        ...byGroup(THREES, (group) => kinds(numbers.slice(...group))),
      })),
      trendDegree: keyed(PLACES, (_, place) => {
        const { times } = digitsAt(place);
        // The most and the fewest hits that a digit has at this place.
        return { ...times, hotCount: Math.max(...Object.values(times)), coldCount: Math.min(...Object.values(times)) };
      }),
      trendMIss: keyed(PLACES, (_, place) => digitsAt(place).aveMiss),
    };
  },
  position: positions(5, DIGITS),
  threeTrend: (span) =>
    byGroup(THREES, (group) => {
      // `tally` takes anything but false as a hit, so the result has to be a real boolean before
      // `yes` is added.
      const hit = (numbers: Draw, shape: string) => Boolean(SHAPES[shape]?.(numbers.slice(...group))) && 'yes';
      const { values, times, ...statistics } = tally(span, Object.keys(SHAPES), hit);
      return { data: rowsOf(span), shapes: values, numTimes: times, ...statistics };
    }),
  ...byGroup(GROUPS, (group) => (span: Span) => ({
    dataTrend: series(span, DIGITS, (numbers, digit) => {
      // A digit drawn twice within the group shows as 2 in its column, and one that wasn't drawn
      // counts as missing.
      const times = numbers.slice(...group).filter((one) => one === digit).length;
      return times > 0 && String(times);
    }),
    spanTrend: seriesOf(span, DIGITS, (numbers) => spanOf(numbers.slice(...group))),
    sumTrend: sums(span, group),
  })),
  sizeSingle: (span) =>
    byGroup(GROUPS, ([from, to]) =>
      keyed(PLACES.slice(from, to), (_, step) => {
        // `step` counts within the group, so `from` is added: the first place of `backTwo` is
        // index 3, the tens.
        const hit = (numbers: Draw, side: string) => sidesOf(Number(numbers[from + step]), 5).includes(side) && side;
        const { values, ...statistics } = tally(span, SIDES, hit);
        const data = rowsOf(span);
        // Turns the columns into one object per row. `values` and `data` are both in the order
        // asked for, so the same index means the same draw.
        return { data, numData: data.map((_, row) => keyed(SIDES, (side) => values[side]?.[row])), ...statistics };
      }),
    ),
};

const fiveOf = (highest: number): Trends => ({
  basic: (span) =>
    rowsOf(span, (numbers) => {
      // Five times the average number, (highest + 1) / 2: a sum is big from 30 with 11 numbers and
      // from 100 with 39.
      const [size, single] = sidesOf(sum(numbers), 2.5 * (highest + 1));
      const longhu = Number(numbers[0]) > Number(numbers[4]) ? '龙' : '虎';
      const runs = byGroup(THREES, (group) => steps(numbers.slice(...group)), 'Sort');
      return { sum: sum(numbers), size, single, longhu, ...runs };
    }),
  position: positions(5, padded(highest)),
});

const firstTwo = sumOf(0, 2);

function firstTwoTrend(span: Span) {
  const hit = (numbers: Draw, side: string) => sidesOf(firstTwo(numbers), 12).includes(side) && side;
  // These statistics keep the names from `tally`, so they stand beside the sums' `numTimes` and
  // the like without replacing them.
  const { values, ...statistics } = tally(span, SIDES, hit);
  const ofSums = seriesOf(span, range(3, 19), firstTwo);
  return {
    ...ofSums,
    data: ofSums.data.map((row, place) => ({ ...row, ...keyed(SIDES, (side) => values[side]?.[place]) })),
    // The column of the sum itself has no statistics.
    ...Object.fromEntries(Object.entries(statistics).map(([name, figure]) => [name, ['', ...Object.values(figure)]])),
  };
}

function eggFacts(numbers: Draw) {
  // The fourth entry is the total, so this expects draws that carry it after their three numbers.
  const total = Number(numbers[3]);
  const [size, single] = sidesOf(total, 14);
  // The extremes replace the size but keep the parity: 23 is `maximum_odd` and 14 is `big_even`.
  // Apart from the grey totals the remainder by three picks the colour, so 16 is green.
  return {
    shape: `${total >= 22 ? 'maximum' : total <= 5 ? 'minimum' : size}_${single}`,
    color: [0, 13, 14, 27].includes(total) ? 'grey' : ['red', 'green', 'blue'][total % 3],
  };
}

const bulls = (categoryId: number): Trends => ({
  basic: (span) => rowsOf(span, (numbers) => figures(categoryId, numbers)),
  nnZx(span) {
    const table = (numbers: Draw) => bullTable(categoryId, numbers);
    // The columns are the seat names of the oldest draw, so every draw's table has to use the same
    // names.
    const seats = table(span.draws[0]?.numbers ?? []).map(({ name }) => name);
    // Several seats can win in one draw, and each of them counts as a hit in its own column.
    const hit = (numbers: Draw, seat: string) => table(numbers).some(({ name, wins }) => wins && name === seat) && seat;
    return series(span, seats, hit, (numbers) =>
      Object.fromEntries(table(numbers).map(({ name, points, wins }) => [name, [{ number: points, win: wins }]])),
    );
  },
});

/** What is left of the sum after taking away fours. */
const fanTan = (categoryId: number): Trends => ({
  basic: (span) => rowsOf(span, (numbers) => figures(categoryId, numbers)),
  sumTrend(span) {
    // A remainder of 0 counts as 4: a sum of 8 gives 4, and 9 gives 1.
    const rests = seriesOf(span, range(1, 4), (numbers) => Number(figures(categoryId, numbers).sum) % 4 || 4);
    // In `numData` a hit is text and a gap is a number. The text 3 becomes 3 with a win, and a gap
    // of five draws becomes 5 without one.
    const cell = (value?: string | number) => [{ number: Number(value), win: typeof value === 'string' }];
    const data = rests.data.map((row, place) => ({
      ...row,
      ...keyed(range(1, 4), (rest) => cell(rests.numData[rest]?.[place])),
    }));
    return { ...rests, data };
  },
});

/** The charts of each category by their request type. */
const TRENDS: Record<number, Trends> = {
  1: fiveDigits,
  2: {
    // `shape` is 4 for three in a row, such as 2, 3, 4, and otherwise the number of different
    // dice: 1 for a triple, 2 with a pair.
    basic: (span) =>
      rowsOf(span, (dice) => ({
        sum: sum(dice),
        span: spanOf(dice),
        shape: SHAPES.threeSort?.(dice) ? 4 : kinds(dice),
      })),
    sumTrend: (span) => seriesOf(span, range(3, 18), sum),
  },
  3: fiveOf(11),
  4: {
    basic: (span) => rowsOf(span, (numbers) => figures(4, numbers)),
    position: positions(3, DIGITS),
    // These draws have three digits, so the back two start at index 1, unlike in `GROUPS`.
    sumTrend: (span) => byGroup({ three: [0, 3], frontTwo: [0, 2], backTwo: [1, 3] }, (one) => sums(span, one), 'Sum'),
  },
  5: {
    basic: (span) => rowsOf(span, (numbers) => ({ sum: firstTwo(numbers) })),
    position: positions(10, padded(10)),
    pk10gy: firstTwoTrend,
  },
  6: { basic: (span) => rowsOf(span, eggFacts), speNum: (span) => sums(span, [0, 3]) },
  8: markSixTrends,
  9: bulls(9),
  10: bulls(10),
  11: fanTan(11),
  12: fanTan(12),
  13: fiveOf(39),
};

export function trendOf(lottery: Lottery, type: string, span: Span) {
  // An unknown category and a type it has no chart for end in the same refusal.
  const trend = TRENDS[lottery.categoryId]?.[type];
  if (!trend) throw new Refusal(103021, '该彩种没有这种走势图');
  return trend(span, lottery);
}
