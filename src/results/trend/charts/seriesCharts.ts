import { asText } from '@/app/lib/asRecord';
import { isSet } from '@/results/isSet';
import { tones } from '@/ui/tokens/look';
import type { Cell, ChartOf, Column } from './chart';
import {
  at,
  figuresFor,
  issueColumn,
  issueOf,
  listAt,
  membersOf,
  NUM_STATS,
  PLAIN_STATS,
  SIDE_WORDS,
  saysHit,
  statisticsOf,
  worded,
} from './reading';

// Charts with a column for each outcome: a hit where it came, else for how many draws it has been missing.

const BALL_COLUMN = 30;

interface Series {
  /** Finds it in the reply. */
  pick?: (reply: unknown) => unknown;
  nums: string[];
  issueWidth: number;
  /** The columns have a width of their own, in a chart that scrolls sideways. */
  sideways?: boolean;
  /** The title of a first column with the row's value in plain figures. */
  lead?: string;
  /** A row has several hits, whose values tell how often their digit came. No line joins them. */
  countsDigits?: boolean;
}

export const seriesChart =
  ({ pick = (reply) => reply, nums, issueWidth, sideways, lead, countsDigits }: Series): ChartOf =>
  (reply, { showMisData, showStatData, showPolyline }) => {
    const series = pick(reply);
    const plain = (value: unknown) => (showMisData ? asText(value) : '');
    const size = sideways ? { width: BALL_COLUMN } : { share: 1 };

    function cellOf(num: string, value: unknown, sum: unknown): Cell {
      if (countsDigits) return saysHit(value) ? { ball: num, times: Number(value) } : plain(value);
      // The hit of a sum may come as a number too.
      return saysHit(value) || (value === sum && asText(value) === num) ? { ball: asText(value) } : plain(value);
    }

    return {
      columns: [
        issueColumn({ width: issueWidth }),
        ...[...(lead ? [lead] : []), ...nums].map((title) => ({ title, ...size })),
      ],
      rows: listAt(series, 'data').map((row, place) => [
        issueOf(row),
        ...(lead ? [plain(at(row, 'sum'))] : []),
        ...nums.map((num) => cellOf(num, at(series, 'numData', num, place), at(row, 'sum'))),
      ]),
      joinsHits: showPolyline && !countsDigits,
      statistics: showStatData ? statisticsOf(NUM_STATS, (name) => figuresFor(nums, at(series, name))) : undefined,
    };
  };

const SIDES = Object.keys(SIDE_WORDS);
const SIDE_TITLES = ['冠亚和值', '和大', '和小', '和单', '和双'];

/** The sum of the first two cars as big or small, odd or even. */
export const twoSidesChart: ChartOf = (reply, { showMisData, showStatData }) => {
  const sideCell = (value: unknown): Cell =>
    saysHit(value) ? { text: worded(value), color: tones.primary } : showMisData ? asText(value) : '';
  const columns = SIDE_TITLES.map((title, place): Column => ({ title, share: place === 0 ? 1.5 : 1 }));
  // Four figures are those of the sides; only a fifth stands under the sum.
  const figures = (name: string) =>
    membersOf(at(reply, name)).length === SIDES.length
      ? ['', ...figuresFor(SIDES, at(reply, name))]
      : figuresFor(SIDE_TITLES, at(reply, name));
  return {
    columns: [issueColumn({ share: 1.5 }), ...columns],
    rows: listAt(reply, 'data').map((row) => [
      issueOf(row),
      asText(at(row, 'sum')),
      ...SIDES.map((side) => sideCell(at(row, side))),
    ]),
    statistics: showStatData ? statisticsOf(PLAIN_STATS, figures) : undefined,
  };
};

/** Every row has a number for each seat, and says whether it won. A winner is a ball, or a red figure. */
export const seatChart =
  (seats: string[], winner: 'ball' | 'red'): ChartOf =>
  (reply, { showStatData }) => {
    function cellOf(seat: unknown): Cell {
      const text = asText(at(seat, 'number'));
      if (!text || !isSet(at(seat, 'win'))) return text;
      return winner === 'ball' ? { ball: text } : { text, color: tones.primary };
    }
    return {
      columns: [issueColumn({ width: 95 }), ...seats.map((title) => ({ title, share: 1 }))],
      rows: listAt(reply, 'data').map((row) => [issueOf(row), ...seats.map((seat) => cellOf(at(row, seat, 0)))]),
      statistics: showStatData ? statisticsOf(NUM_STATS, (name) => figuresFor(seats, at(reply, name))) : undefined,
    };
  };
