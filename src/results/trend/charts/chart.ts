import type { TrendFilter } from '../trendTypes';

// A chart is worked out as plain data; `ChartGrid` draws every one of them.

/** A run of text in a colour of its own. */
export interface Inked {
  text: string;
  color?: string;
  bold?: boolean;
}

/** A hit. `times` is how often its number came in the draw, where that was more than once. */
interface Hit {
  ball: string;
  times?: number;
}

/** A Mark Six number with its zodiac under it or beside it. */
interface SignedBall {
  number: string;
  color?: string;
  sign: string;
  signBeside: boolean;
}

/** `parts` are the numbers of a draw, spread evenly; `runs` read as one text. */
export type Cell = string | Inked | Hit | SignedBall | { parts: Inked[] } | { runs: Inked[] };

export interface Column {
  title: string;
  /** A title over this column and its neighbours that have the same. Columns without titles of their own share it. */
  group?: string;
  /** Its width, or its share of what the others leave. */
  width?: number;
  share?: number;
  alignsLeft?: boolean;
  /** For a title that sorts the rows: how they are sorted by it now. */
  sorting?: { direction?: 'asc' | 'desc'; sort: () => void };
}

export interface Chart {
  columns: Column[];
  rows: Cell[][];
  rowHeight?: number;
  headHeight?: number;
  /** A line leads from each row's hit to the next one's. */
  joinsHits?: boolean;
  /** Their cells stand under the last columns; the label takes the room before them. */
  statistics?: { label: string; cells: Cell[] }[];
  /** The last cells of the statistics are totals on a diagonal, one for each row, with a staircase drawn along them. */
  hasStaircase?: boolean;
  /** Under the rows. */
  note?: string;
}

export interface DigitOrder {
  /** "num", or the code of a position. */
  sortItem: string;
  sortType: 'asc' | 'desc';
  sortList: number[];
}

/** What a chart depends on beside its reply. */
export interface ChartView extends TrendFilter {
  lotteryId: number;
  digitOrders: Record<string, DigitOrder>;
  setDigitOrder: (label: string, order: DigitOrder) => void;
}

export type ChartOf = (reply: unknown, view: ChartView) => Chart;

export interface TrendPage {
  /** None for a page that stands alone. */
  label?: string;
  chart: ChartOf;
}

export const isHit = (cell: Cell): cell is Hit => typeof cell === 'object' && 'ball' in cell;
