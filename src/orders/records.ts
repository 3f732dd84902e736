import type { Figure } from '@/app/lib/records';

export const isSameId = (one: Figure | undefined, other: Figure | undefined) =>
  one !== undefined && String(one) === String(other);

export type DigitalStatus = 'wait' | 'win' | 'tie' | 'lose' | 'cancel';

/** A lottery bet in a list. */
export interface DigitalOrderRow {
  id: Figure;
  lotteryIcon?: string;
  lotteryName?: string;
  issueNo?: Figure;
  playName?: string;
  betNumber?: Figure;
  betAmount?: Figure;
  status?: DigitalStatus;
  bonus?: Figure;
}

/** The same in detail. */
export interface DigitalOrderInfo extends DigitalOrderRow {
  orderNo: string;
  lotteryId: number;
  categoryId: number;
  betTime?: string;
  stakeCount?: number;
  couponDiscount?: Figure;
  betRebate?: Figure;
  betOdds?: Figure;
  /** The drawn numbers joined by ","; "未开奖" before the draw. */
  prizeNumber: string;
  /** The bet end of its issue, in epoch seconds. */
  endTime?: number;
}

/** In Chinese and in English. */
export interface Name {
  ch?: string;
  en?: string;
}

export interface Score {
  home?: Figure;
  guest?: Figure;
}

export interface SportOrderLeg {
  /** One of `ORDER_EVENT_TYPE`. That of the first leg counts for the order. */
  eventType?: number;
  sportName?: Name;
  leagueName?: Name;
  matchName?: Name;
  marketName?: Name;
  /** The pick, with its handicap or total. */
  betName?: Name & { baseLine?: Figure };
  odds?: Figure;
  /** One of `ORDER_PAYLEY_STATUS`. */
  isWin?: number;
  /** Why it was cancelled. */
  comment?: string;
  matchStartTime?: string;
  /** The match when the bet was placed; `time` is the seconds played. */
  betMatch?: { time?: number; period?: Name; score?: Score };
  currentMatch?: { score?: Score };
}

/** What gives a sport its picture. */
export interface SportEntry {
  sportName?: Name;
  icon?: string;
}

/** A sports order as lists have it. */
export interface SportOrderRow {
  orderId: Figure;
  orderNo?: Figure;
  orderCreateTime?: string;
  /** The number of its legs. */
  orderParlay?: number;
  /** One of `ORDER_LIST_STATUS`, and one of `ORDER_WIN_STATUS`. */
  orderStatus?: number;
  orderIsWin?: number;
  orderTotalAmount?: Figure;
  /** What it has paid, and what it can win. */
  orderWinningBonus?: Figure;
  orderBetBonus?: Figure;
  detail?: SportOrderLeg[];
  /** Added here: the sport of its first leg. */
  displayType?: SportEntry;
}

export interface SportOrderPage {
  result?: SportOrderRow[];
  total?: number;
  totalPage?: number;
  /** Over all pages. */
  totalStatistics?: Partial<Record<'betAmount' | 'betValidAmount' | 'winningBonus' | 'betBonus', Figure>>;
  totalBetAmount?: Figure;
  totalActualBonus?: Figure;
}

export interface FlatLeg {
  /** The league, or the event of an outright. */
  matchName?: string;
  homeName?: string;
  guestName?: string;
  /** The part of the match that is bet on, or the play of an outright. */
  gameType?: string;
  playTypeName?: string;
  /** The pick. */
  betInfoString?: string;
  ratio?: Figure;
  odds?: Figure;
  calculateResult?: string;
  beginTime?: string;
}

/** A sports order in its older, flat form: a single bet is its own leg. */
export interface SportOrderRecord extends FlatLeg {
  orderNo?: Figure;
  sportId?: number;
  sportEngName?: string;
  sportName?: string;
  playType?: string;
  inPlayNow?: string;
  /** The final score; of an outright the winners. */
  result?: string | string[];
  '1hResult'?: string;
  betAmount?: Figure;
  couponDiscount?: Figure;
  toWin?: Figure;
  rebateAmount?: Figure;
  /** In percent. */
  rebateRatio?: Figure;
  bonus?: Figure;
  bonusNoPrincipal?: Figure;
  betTime?: string;
  /** The legs of a parlay. */
  betInfo?: FlatLeg[];
}
