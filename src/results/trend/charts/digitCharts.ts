import { asText } from '@/app/lib/asRecord';
import type { Cell, ChartOf, Column, DigitOrder } from './chart';
import {
  at,
  figuresFor,
  issueColumn,
  issueOf,
  listAt,
  numbersOf,
  PLAIN_STATS,
  SIDE_WORDS,
  saysHit,
  statisticsOf,
} from './reading';

// What only the lotteries of five digits have.

const [RED, BLUE, GREEN] = ['#F90000', '#007EF9', '#17BF00'];
const MARKED = '#DD1414';
const COLD = '#0E86E3';

export const POSITIONS = [
  { code: 'myriabit', name: '万位', color: BLUE },
  { code: 'thousands', name: '千位', color: RED },
  { code: 'hundreds', name: '百位', color: GREEN },
  { code: 'tens', name: '十位', color: BLUE },
  { code: 'units', name: '个位', color: RED },
];

/** Neighbouring positions, from one place up to another. */
export interface DigitGroup {
  code: string;
  name: string;
  from: number;
  to: number;
}

export const DIGIT_GROUPS: DigitGroup[] = [
  { code: 'frontTwo', name: '前二', from: 0, to: 2 },
  { code: 'backTwo', name: '后二', from: 3, to: 5 },
  { code: 'frontThree', name: '前三', from: 0, to: 3 },
  { code: 'middleThree', name: '中三', from: 1, to: 4 },
  { code: 'backThree', name: '后三', from: 2, to: 5 },
];

const DRAW_COLUMNS: Column[] = [issueColumn({ width: 87 }), { title: '开奖号码', width: 107 }];

const drawCells = (row: unknown, { from, to }: DigitGroup): Cell[] => [
  issueOf(row),
  { parts: numbersOf(row).map((text, place) => ({ text, color: place >= from && place < to ? MARKED : undefined })) },
];

const SHAPES = {
  threeSame: '豹子',
  threeSort: '顺子',
  twoSame: '对子',
  twoSort: '半顺',
  mixSix: '杂六',
  zuThree: '组三',
  zuSix: '组六',
};

/** Which shape three digits had. */
export const shapeChart =
  (group: DigitGroup): ChartOf =>
  (reply, { showMisData, showStatData }) => {
    const trend = at(reply, group.code);
    const shapes = Object.entries(SHAPES);
    const figures = (name: string) => figuresFor(Object.keys(SHAPES), at(trend, name));
    return {
      headHeight: 60,
      columns: [
        ...DRAW_COLUMNS,
        ...shapes.map(([, title], place) => ({ title, width: 60, group: place < 5 ? '形态' : undefined })),
      ],
      rows: listAt(trend, 'data').map((row, place) => [
        ...drawCells(row, group),
        ...shapes.map(([shape, name]) => {
          const value = at(trend, 'shapes', shape, place);
          return value === 'yes' ? name : showMisData ? asText(value) : '';
        }),
      ]),
      statistics: showStatData ? statisticsOf(['numTimes', ...PLAIN_STATS.slice(1)], figures) : undefined,
    };
  };

/** Whether each digit of a group was big or small, odd or even. */
export const sizeParityChart =
  (group: DigitGroup): ChartOf =>
  (reply, { showMisData, showStatData }) => {
    const positions = POSITIONS.slice(group.from, group.to).map((one) => ({
      ...one,
      trend: at(reply, group.code, one.code),
    }));
    const sides = Object.entries(SIDE_WORDS);
    const figures = (name: string) =>
      positions.flatMap(({ trend }) => figuresFor(Object.keys(SIDE_WORDS), at(trend, name)));
    return {
      headHeight: 60,
      columns: [
        ...DRAW_COLUMNS,
        ...positions.flatMap(({ name }) => sides.map(([, title]) => ({ title, width: 27.5, group: name }))),
      ],
      rows: listAt(positions[0]?.trend, 'data').map((row, place) => [
        ...drawCells(row, group),
        ...positions.flatMap(({ trend, color }) =>
          sides.map(([side, text]) => {
            const value = at(trend, 'numData', place, side);
            return saysHit(value) ? { text, color } : showMisData ? asText(value) : '';
          }),
        ),
      ]),
      statistics: showStatData ? statisticsOf(PLAIN_STATS, figures) : undefined,
    };
  };

const DIGITS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
const AS_COUNTED: DigitOrder = { sortItem: 'num', sortType: 'asc', sortList: DIGITS };

/** Another column sorts upwards, the same one the other way round. Digits with equal figures stand in rising order. */
function sortedBy(sortItem: string, before: DigitOrder, table: unknown): DigitOrder {
  const sortType = sortItem === before.sortItem && before.sortType === 'asc' ? 'desc' : 'asc';
  const figure = (digit: number) => (sortItem === 'num' ? digit : Number(at(table, sortItem, digit)) || 0);
  const direction = sortType === 'asc' ? 1 : -1;
  const sortList = [...DIGITS].sort((one, other) => direction * (figure(one) - figure(other)) || one - other);
  return { sortItem, sortType, sortList };
}

/** A figure for each digit at each position, sorted by a tap on a title. The largest and smallest may be named. */
const digitTable =
  (member: string, explanation: string): ChartOf =>
  (reply, { displayPeriods, digitOrders, setDigitOrder }) => {
    const table = at(reply, member);
    const order = digitOrders[member] ?? AS_COUNTED;

    function cellOf(code: string, digit: number): Cell {
      const text = asText(at(table, code, digit));
      if (text === asText(at(table, code, 'coldCount'))) return { text, color: COLD, bold: true };
      return text === asText(at(table, code, 'hotCount')) ? { text, color: MARKED, bold: true } : text;
    }

    const digits = POSITIONS.some(({ code }) => at(table, code)) ? order.sortList : [];
    return {
      columns: [{ code: 'num', name: '号码' }, ...POSITIONS].map(({ code, name }) => ({
        title: name,
        share: 1,
        sorting: {
          direction: code === order.sortItem ? order.sortType : undefined,
          sort: () => setDigitOrder(member, sortedBy(code, order, table)),
        },
      })),
      rows: digits.map((digit) => [{ ball: String(digit) }, ...POSITIONS.map(({ code }) => cellOf(code, digit))]),
      note: `展示为近${displayPeriods}期开奖号码里，号码1~9在万、千、百、十、个位上${explanation}`,
    };
  };

export const hotColdChart = digitTable(
  'trendDegree',
  '的出现次数，红色为出现次数最多的号码，蓝色为出现次数最少的号码。',
);
export const averageMissingChart = digitTable('trendMIss', '平均几期开出一次。');
