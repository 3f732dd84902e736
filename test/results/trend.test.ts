/*
 * Loads trend charts from a sandbox server and checks what their cells say. A test opens a
 * TrendStore for a lottery, chooses a type and waits until the store has stopped loading; chartOf
 * then builds the chart of one page from the store's reply or from one made up by the test. read
 * turns cells into plain text, so that whole rows can be compared. The server is shared, and its
 * faults, holds and recorded requests are reset after each test.
 */
import { when } from 'mobx';
import { getHistory } from '@/lottery/engine/issues';
import { type Cell, type Chart, isHit } from '@/results/trend/charts/chart';
import { TrendStore } from '@/results/trend/trendStore';
import type { TrendName } from '@/results/trend/trendTypes';
import { lotteries, takesBets } from '../../sandbox/lottery/lotteries';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';

const TREND = 'api_trend/Trend/getTrend';

let sandbox: Sandbox;
beforeAll(async () => {
  // One issue a day: no draw comes under a test.
  sandbox = await startServer({ lottery: { period: 86_400 } });
});
afterEach(() => sandbox.control.reset());
afterAll(() => sandbox.close());

/**
 * If nothing is loading, this resolves at once, so it has to be called after the change that
 * starts the loading.
 */
const loaded = (trend: TrendStore) => when(() => trend.state !== 'loading');

function choose(trend: TrendStore, name: TrendName) {
  const type = trend.types.find((one) => one.name === name);
  // A name that the lottery does not have leaves the selection as it was.
  if (type) trend.setSelectedItem(type);
  return loaded(trend);
}

async function open(categoryId: number, lotteryId: number, name: TrendName = '基本走势') {
  const trend = new TrendStore(categoryId, lotteryId);
  // The types are there to choose from once this first load is done. Choosing the type that is
  // already selected sends no second request, as the list of bodies further down shows.
  await trend.getTrendData();
  await choose(trend, name);
  return trend;
}

/**
 * A page that does not exist gives undefined in spite of the cast.
 */
const chartOf = (trend: TrendStore, page = 0, reply = trend.trendData) =>
  trend.pages[page]?.chart(reply, trend.view) as Chart;

/** Hits stand in brackets. */
function read(cell: Cell = ''): string {
  // The order of these checks counts: plain text first, then a text cell, then a hit, and only
  // then a number with its sign. Cells made of parts or runs are read piece by piece and joined.
  if (typeof cell === 'string') return cell;
  if ('text' in cell) return cell.text;
  if (isHit(cell)) return `(${cell.ball})`;
  return 'number' in cell ? cell.number + cell.sign : ('parts' in cell ? cell.parts : cell.runs).map(read).join('');
}

test.each(lotteries.filter(takesBets))('every chart of $name is whole, and survives any reply', async (lottery) => {
  const trend = await open(lottery.categoryId, lottery.id);
  for (const { name } of trend.types) {
    await choose(trend, name);
    expect(trend.pages.length).toBeGreaterThan(0);
    trend.pages.forEach(({ label }, page) => {
      const { columns, rows, statistics = [] } = chartOf(trend, page);
      // A row is at fault if it has a cell too many or too few, or a cell that reads as nothing or
      // holds a small Latin letter. The latter also catches 'undefined' and 'NaN'.
      const faults = rows.filter(
        (cells) => cells.length !== columns.length || cells.some((cell) => /^$|[a-z]/.test(read(cell))),
      );
      const count = label === '冷热' || label === '平均遗漏' ? 10 : 30;
      expect({ name, label, count: rows.length, faults }).toEqual({ name, label, count, faults: [] });
      for (const { cells } of statistics) expect(cells.map(read).join('')).toMatch(/^[\d: ]+$/);
      // A reply of the wrong shape must give a chart without rows and must not throw.
      for (const reply of [null, {}, [], 'x', { data: 1 }]) expect(chartOf(trend, page, reply).rows).toEqual([]);
    });
  }
});

test.each([
  [1, 1, '定位胆', 3, (numbers: number[]) => numbers[3]],
  [13, 91, '定位胆', 4, (numbers: number[]) => numbers[4]],
  [1, 1, '后二走势', 2, ([, , , tens = 0, units = 0]: number[]) => tens + units],
  [4, 31, '和值', 1, ([first = 0, second = 0]: number[]) => first + second],
  [5, 41, '冠亚和', 1, ([first = 0, second = 0]: number[]) => first + second],
] as const)('category %i, lottery %i: %s fits the history', async (categoryId, lotteryId, name, page, figureOf) => {
  const trend = await open(categoryId, lotteryId, name);
  const { columns, rows, statistics } = chartOf(trend, page);
  // The history is the independent source here: figureOf takes from each draw the figure that the
  // chosen page is about, such as the sum of the last two digits.
  const drawn = (await getHistory(lotteryId, undefined, false, 30)).map(({ prizeNumber }) =>
    figureOf(prizeNumber.split(',').map(Number)),
  );
  // Columns whose title starts with a digit stand for figures; those before them, such as the
  // issue, are skipped.
  const first = columns.findIndex(({ title }) => /^\d/.test(title));
  columns.slice(first).forEach(({ title }, column) => {
    const expected = drawn.map((_, row) => {
      // Counts the draws back to the last one with this figure. With the newest first and 7, 3, 7
      // drawn, column 3 reads 1, (3), 1: the last row finds no 3, so it counts the rows left, 3 -
      // 2 = 1.
      const since = drawn.slice(row).indexOf(Number(title));
      return since === 0 ? `(${title})` : String(since < 0 ? drawn.length - row : since);
    });
    expect(rows.map((cells) => read(cells[first + column]))).toEqual(expected);
    // The first line of the statistics says how often the figure came up in the same draws.
    expect(statistics?.[0]?.cells[column]).toBe(String(drawn.filter((value) => value === Number(title)).length));
  });
});

test('a chart belongs to its type, number of issues and order', async () => {
  const trend = await open(1, 1);
  const bodies = () => sandbox.control.requests({ path: TREND }).map(({ body }) => body);
  const held = sandbox.control.hold({ path: TREND, data: { stale: true } });
  void choose(trend, '前二走势');
  // The old data must go as soon as another type is chosen, or they would be drawn under the new
  // title.
  expect([trend.state, trend.trendData]).toEqual(['loading', undefined]);
  await held.arrived;

  sandbox.control.fault({ path: TREND, errorcode: 100009 });
  await choose(trend, '后二走势');
  held.answer();
  // A real wait that gives the held reply time to arrive. It belongs to a type no longer selected,
  // so the failed state has to stay.
  await new Promise((late) => setTimeout(late, 300));
  expect([trend.state, trend.trendData]).toEqual(['failed', undefined]);

  trend.setFilter({ ...trend.filter, displayPeriods: 100, dataSort: 'asc' });
  await loaded(trend);
  trend.setFilter({ ...trend.filter, showMisData: false });
  expect(chartOf(trend, 2).rows).toHaveLength(100);
  // With the misses hidden, the cells after the first join to one single hit.
  expect(chartOf(trend, 2).rows[0]?.slice(1).map(read).join('')).toMatch(/^\(\d+\)$/);
  await choose(trend, '基本走势');
  // One body for each load. Hiding the misses has sent nothing, since it changes only the view,
  // and the last type is asked with the 100 issues in ascending order chosen before it.
  expect(bodies().map(({ count, sort, type }) => [count, sort, type])).toEqual([
    [undefined, undefined, undefined],
    [30, 'desc', 'frontTwo'],
    [30, 'desc', 'backTwo'],
    [100, 'asc', 'backTwo'],
    [100, 'asc', undefined],
  ]);
});

test('a missing value leaves its cell empty, and a hit may come as a number', async () => {
  // A row with just some of its fields: backThree 2 reads '组三', while frontThree 4 leaves its cell
  // as empty as the fields that are not there.
  const row = { issueNo: '20300116', prizeNum: '1,2,3,4,5', frontThree: 4, backThree: 2, single: 'odd' };
  const facts = chartOf(await open(1, 1), 0, { trendResult: [row] });
  expect(facts.rows[0]?.map(read)).toEqual(['0116期', '12345', '', '', '组三', '', '单', '']);

  // numData holds a list for each sum with one value per row. In row 1, sum 3 reads 4, sum 4 is
  // the hit although it comes as a number, sum 5 has no list and sum 6 has null. The count 1.5 is
  // rounded to 2.
  const reply = { data: [null, { sum: 4 }], numData: { 3: [1, 4], 4: [2, 4], 6: [3, null] }, numTimes: { 4: 1.5 } };
  const sums = chartOf(await open(2, 11, '和值'), 0, reply);
  expect(sums.rows[1]?.slice(1, 6).map(read)).toEqual(['4', '4', '(4)', '', '']);
  expect(sums.statistics?.[0]?.cells.slice(0, 3)).toEqual(['', '2', '']);
});

test('the statistics of the two sides stand under their sides, with or without a figure for the sum', async () => {
  // The sides stand in the order big, small, odd, even, after the column of the sum. A list of
  // four has no figure for the sum and must move one place to the right; a list of five fits as it
  // is.
  const reply = { times: { odd: 3, even: 4, big: 1, small: 2 }, aveMiss: [1, 2, 3, 4], maxMiss: ['', 1, 2, 3, 4] };
  const { statistics = [] } = chartOf(await open(5, 41, '冠亚和'), 0, reply);
  for (const { cells } of statistics.slice(0, 3)) expect(cells).toEqual(['', '1', '2', '3', '4']);
});

test('lottery 75 has neither zodiacs nor elements', async () => {
  const trend = await open(8, 75);
  expect(trend.types.map(({ name }) => name)).toEqual(['基本走势', '色波']);
  expect(chartOf(trend, 1).columns.map(({ title }) => title)).not.toContain('五行');
});

test('digits are sorted by a tap on a title, and keep their order under a new reply', async () => {
  const trend = await open(1, 1);
  // Digit 1 has 5, digits 0 and 2 have 3, digit 3 has 1, and the others have 2.
  const reply = { trendDegree: { myriabit: { ...Array(10).fill(2), 0: 3, 1: 5, 2: 3, 3: 1 } } };
  const order = () =>
    chartOf(trend, 1)
      .rows.map(([digit]) => read(digit)[1])
      .join('');
  const orders = [0, 1, 1].map((column) => {
    chartOf(trend, 1, reply).columns[column]?.sorting?.sort();
    return order();
  });
  // Column 0 turns the digits round. The first tap on column 1 sorts upwards: 3, then 4 to 9, then
  // 0 and 2, then 1. The second sorts downwards, yet equal digits still stand in rising order.
  expect(orders).toEqual(['9876543210', '3456789021', '1024567893']);
  trend.setFilter({ ...trend.filter, displayPeriods: 50 });
  await loaded(trend);
  expect(order()).toBe('1024567893');
});
