import { asText } from '@/app/lib/asRecord';
import { hasZodiacs } from '@/lottery/engine/markSix';
import { sixMarkBallColor } from '@/ui/tokens/ballColors';
import type { Cell, ChartOf, Column } from './chart';
import { at, issueColumn, issueOf, listAt, numbersOf } from './reading';

const animals = [...'鼠牛虎兔龙蛇马羊猴鸡狗猪'];
const PLACES = ['正一', '正二', '正三', '正四', '正五', '正六', '特码'];
const waveColors: Record<string, string> = sixMarkBallColor;

const drawColumns = (width: number): Column[] => [
  issueColumn({ width: 55 }),
  ...PLACES.map((title) => ({ title, width, group: '开奖号码' })),
];

function drawCells(row: unknown, lotteryId: number, signBeside: boolean): Cell[] {
  const numbers = numbersOf(row);
  const balls = PLACES.map((_, place): Cell => {
    const number = numbers[place];
    const sign = hasZodiacs(lotteryId) ? asText(at(row, 'sx', place)) : '';
    return number ? { number, color: waveColors[asText(at(row, 'color', place))], sign, signBeside } : '';
  });
  return [issueOf(row), ...balls];
}

/** How many of each draw's numbers have each zodiac; under them, how often it came at each place and in all. */
export const zodiacChart: ChartOf = (reply, { lotteryId, showStatData }) => {
  const count = (...path: (string | number)[]) => asText(at(reply, ...path)) || '0';
  const statistics = animals.map((animal) => ({
    label: animal,
    cells: [
      ...PLACES.map((_, place) => count('sxCountY', place, animal)),
      ...animals.map((column) => (column === animal ? count('sxCountXAll', animal) : '')),
    ],
  }));
  return {
    headHeight: 50,
    rowHeight: 50,
    columns: [...drawColumns(40), ...animals.map((title) => ({ title, width: 30 }))],
    rows: listAt(reply, 'data').map((row) => [
      ...drawCells(row, lotteryId, false),
      ...animals.map((animal) => asText(at(row, 'sxCountX', animal))),
    ]),
    statistics: showStatData ? statistics : undefined,
    hasStaircase: true,
  };
};

/** Red, blue and green. */
const ratioCell = (counts: unknown): Cell => ({
  runs: Object.entries(waveColors).flatMap(([wave, color], place) => [
    ...(place > 0 ? [{ text: ' : ' }] : []),
    { text: asText(at(counts, wave)) || '0', color },
  ]),
});

export const waveChart: ChartOf = (reply, { lotteryId, showStatData }) => {
  const totals = Array.from({ length: PLACES.length + 1 }, (_, place) => ratioCell(at(reply, 'colorTotal', place)));
  return {
    headHeight: 50,
    rowHeight: 40,
    columns: [...drawColumns(65), { title: '波色比', width: 90 }],
    rows: listAt(reply, 'data').map((row) => [
      ...drawCells(row, lotteryId, true),
      at(row, 'ratio') ? ratioCell(at(row, 'ratio')) : '',
    ]),
    statistics: showStatData ? [{ label: '统计', cells: totals }] : undefined,
  };
};
