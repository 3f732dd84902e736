import { hasZodiacs } from '@/lottery/engine/markSix';
import type { Cell, ChartOf, Column } from './chart';
import { at, issueColumn, issueOf, listAt, numbersOf, worded } from './reading';

// The basic charts: each draw with what there is to say about it.

interface Fact extends Column {
  cell: (row: unknown) => Cell;
}

type Size = Pick<Column, 'width' | 'share' | 'group' | 'alignsLeft'>;

const fact = (title: string, member: string, size: Size, words?: Record<string, string>): Fact => ({
  title,
  ...size,
  cell: (row) => worded(at(row, member), words),
});

const drawn = (size: Size, signs: string[] = []): Fact => ({
  title: '开奖号码',
  ...size,
  cell: (row) => ({
    parts: numbersOf(row).flatMap((text, place) => [{ text }, ...(signs[place] ? [{ text: signs[place] }] : [])]),
  }),
});

const factChart =
  (issue: Size, facts: Fact[], member?: string): ChartOf =>
  (reply) => ({
    columns: [issueColumn(issue), ...facts],
    rows: (member ? listAt(reply, member) : listAt(reply)).map((row) => [
      issueOf(row),
      ...facts.map(({ cell }) => cell(row)),
    ]),
  });

const DICE_SHAPES = { 1: '三同号', 2: '二同号', 3: '三不同号', 4: '三连号' };
const DIGIT_SHAPES = { 1: '豹子', 2: '组三', 3: '组六', 4: '' };
const RUNS = { 0: '杂六', 1: '半顺', 2: '顺子', 3: '' };
const WAVES = { green: '绿波', blue: '蓝波', red: '红波', grey: '灰波' };
const EGG_SHAPES = Object.fromEntries(
  Object.entries({ big: '大', small: '小', maximum: '极大', minimum: '极小' }).flatMap(([code, word]) => [
    [`${code}_odd`, `${word}单`],
    [`${code}_even`, `${word}双`],
  ]),
);

const ONE = { share: 1 };
const WIDER = { share: 1.5 };
const FIVE_NUMBERS = { width: 120 };

const threes = (suffix: string, size: Size, words: Record<string, string>) => [
  fact('前三', `frontThree${suffix}`, size, words),
  fact('中三', `middleThree${suffix}`, size, words),
  fact('后三', `backThree${suffix}`, size, words),
];

const sides = (size: Size) => [fact('大小', 'size', size), fact('单双', 'single', size)];

export const fiveDigitFacts = factChart(
  { width: 87 },
  [
    drawn(FIVE_NUMBERS),
    ...threes('', { width: 60 }, DIGIT_SHAPES),
    ...sides({ width: 60 }),
    fact('牛牛', 'douNiu', { width: 60 }),
  ],
  'trendResult',
);

const threeNumberFacts = (shapes: Record<string, string>, [sum, span, shape]: [Size, Size, Size]) =>
  factChart({ width: 117 }, [
    drawn({ share: 2.5 }),
    fact('和值', 'sum', sum),
    fact('跨度', 'span', span),
    fact('形态', 'shape', shape, shapes),
  ]);

export const diceFacts = threeNumberFacts(DICE_SHAPES, [WIDER, WIDER, { share: 2 }]);
export const threeDigitFacts = threeNumberFacts(DIGIT_SHAPES, [ONE, ONE, ONE]);

export const elevenFacts = factChart({ width: 55 }, [
  drawn(FIVE_NUMBERS),
  ...['sum', 'size', 'single'].map((member) => fact('', member, { width: 30, group: '总和' })),
  fact('龙虎', 'longhu', { width: 60 }),
  ...threes('Sort', { width: 60 }, RUNS),
]);

export const thirtyNineFacts = factChart({ width: 70 }, [
  drawn(FIVE_NUMBERS),
  fact('总和', 'sum', { width: 40 }),
  ...sides({ width: 40 }),
  fact('龙虎', 'longhu', { width: 40 }),
  ...threes('Sort', { width: 40 }, RUNS),
]);

export const raceFacts = factChart(WIDER, [drawn({ share: 4 }), fact('冠亚和', 'sum', ONE)]);

export const eggFacts = factChart(WIDER, [
  drawn({ share: 2.5 }, ['+', '+', '=']),
  fact('大小单双', 'shape', ONE, EGG_SHAPES),
  fact('色波', 'color', ONE, WAVES),
]);

export const markSixSumFacts = factChart(
  WIDER,
  [
    fact('总数', 'sum', WIDER),
    fact('单双', 'single', ONE),
    fact('大小', 'size', ONE),
    fact('七色波', 'color', ONE, WAVES),
  ],
  'totalSum',
);

const WIDE = { width: 90 };
const SPECIAL_FACTS = [
  fact('特别号', 'speNum', WIDE),
  fact('特码大小单双', 'sizeSingle', WIDE),
  fact('合数大小单双', 'heSizeSingle', WIDE),
  fact('尾大小', 'lhcWsDx', WIDE),
  fact('生肖', 'sx', WIDE),
  fact('色波', 'color', WIDE, WAVES),
  fact('五行', 'wx', WIDE),
];

export const specialNumberFacts: ChartOf = (reply, view) => {
  const isTold = ({ title }: Fact) => hasZodiacs(view.lotteryId) || !['生肖', '五行'].includes(title);
  return factChart(WIDE, SPECIAL_FACTS.filter(isTold), 'speNum')(reply, view);
};

export const raceBullFacts = factChart({ width: 80 }, [
  drawn({ width: 240 }),
  fact('中奖组', 'win', { width: 240, alignsLeft: true }),
]);
export const digitBullFacts = factChart({ width: 85 }, [drawn({ width: 125 }), fact('中奖组', 'win', ONE)]);

export const fanTanFacts = (numbers: Size) => factChart({ width: 85 }, [drawn(numbers), fact('和值', 'sum', ONE)]);
