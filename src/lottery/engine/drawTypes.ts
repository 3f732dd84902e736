import type { TimedIssue } from '@/app/lib/serverTime';

// A lottery's issues and draws, as its stores and other features know them.

/** A Mark Six group of numbers: a zodiac or an element. */
export interface NumberGroup {
  label: string;
  numbers: string[];
}

/** The current issue as the server sends it. Times are epoch seconds of the server. */
export interface IssueInfo extends TimedIssue {
  lotteryId: number | string;
  lotteryName: string;
  issueNo: string;
  lastIssueNo: string;
  serverTime: number;
  lastEndTime?: number;
  /** Empty until the last issue is drawn. */
  lastPrizeNumber?: string;
  config?: { sx?: NumberGroup[]; wx?: NumberGroup[] };
}

export interface RebateInfo {
  categoryId?: number | string;
  rebate?: number | string | null;
}

/** What the issue panel and the header show. Time left comes from `msLeft(summary)`. */
export interface LotterySummary extends TimedIssue {
  category: number | string;
  lotteryId: number | string;
  /** The issue that is open. */
  no: string;
  /** The last closed issue, whose draw is shown or awaited. */
  winningNo: string;
  winning: string[];
  gameName: string;
  /** The toneless pinyin of `gameName`. */
  gameEnName: string;
  /** The title of the selected play. */
  name: string;
}

/** The issue that is being bet on. Time left comes from `msLeft(meta)`. */
export interface BetMeta extends TimedIssue {
  id: number | string;
  no: string;
}

/** A draw as the server sends it. Which of the figures it carries depends on the category. */
export interface DrawRow {
  issueNo: string;
  /** The numbers joined by ",". */
  prizeNumber: string;
  lotteryId?: number | string;
  /** Epoch seconds, or a text in the server's zone. */
  prizeTime?: number | string;
  sum?: number | string;
  gySum?: number | string;
  size?: string;
  single?: string;
  douNiu?: string;
  span?: number | string;
  /** 1 豹子, 2 组三, 3 组六. */
  shape?: number | string;
  wx?: string;
  speHead?: number | string;
  speEnd?: number | string;
  win?: string;
}

export interface DrawHistoryRow {
  /** The last four characters of the issue number. */
  no: string;
  winning: string[];
  newNumberForm: DrawRow;
}

/** Ball colour and zodiac of a Mark Six number. */
export interface NumberSymbol {
  color?: string;
  sx?: string;
}

export interface MarkSixConfig {
  /** "YYYY-MM-DD" in the server's zone. */
  lunarNewYear?: string;
  /** By number text, "01" to "49". */
  curYear?: Record<string, NumberSymbol>;
  /** The zodiac year before; an empty list when there is none. */
  lastYear?: Record<string, NumberSymbol> | [];
}
