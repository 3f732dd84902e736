/*
 * Turns a loaded order into what a detail screen shows and passes on. The functions are pure: each
 * takes an order and returns fresh rows or a summary, without touching a store. A row may carry
 * one value or several, and `partsOf` brings both forms to a list of strings.
 */
import type { Figure } from '@/app/lib/records';
import { epochText } from '@/app/lib/timeText';
import type { DigitalOrderInfo, SportOrderRecord } from '../records';

/** A line of a detail screen. */
export interface DisplayRow {
  title: string;
  detail: Figure | undefined | (Figure | undefined)[];
}

/**
 * The order of the entries is the order of the rows. A `prizeNumber` of "1,2,3" becomes three
 * parts: "1", "2" and "3".
 */
export const digitalRowsOf = (order: DigitalOrderInfo): DisplayRow[] => [
  { title: '开奖号码', detail: String(order.prizeNumber).split(',') },
  { title: '投注号码', detail: order.betNumber },
  { title: '注单单号', detail: order.orderNo },
  { title: '投注时间', detail: order.betTime },
  { title: '玩法名称', detail: order.playName },
  { title: '投注金额', detail: [order.stakeCount, order.betAmount] },
  { title: '优惠金额', detail: order.couponDiscount },
  { title: '投注返点', detail: order.betRebate },
  { title: '投注赔率', detail: order.betOdds },
];

/** What stands over the lines, and what a chat hall is handed. */
export function summaryOf(order: DigitalOrderInfo) {
  // `betNumber` leaves under the name `betContent`. `endTime` goes out twice, raw and as the text
  // `prizeTime`, which is undefined rather than empty when there is no text.
  const { status, lotteryIcon, lotteryName, issueNo, bonus, orderNo, betAmount, betTime, id, playName } = order;
  const { betNumber: betContent, lotteryId, endTime } = order;
  const prizeTime = epochText(endTime) || undefined;
  const lottery = { lotteryId, lotteryIcon, lotteryName, issueNo, prizeTime, endTime };
  return { ...lottery, id, orderNo, status, bonus, playName, betContent, betAmount, betTime };
}

export type OrderSummary = ReturnType<typeof summaryOf>;

export const upperSportRowsOf = (order: SportOrderRecord): DisplayRow[] => [
  { title: '联赛', detail: order.matchName },
  { title: '球队', detail: [order.homeName, order.guestName] },
  { title: '类型', detail: order.gameType },
  { title: '玩法', detail: order.playTypeName },
  { title: '投注', detail: [String(order.result ?? ''), order.betInfoString, order.odds] },
  { title: '结果', detail: order.bonus },
];

/**
 * `result` stands here on its own, while `upperSportRowsOf` puts it in front of the bet.
 */
export const lowerSportRowsOf = (order: SportOrderRecord): DisplayRow[] => [
  { title: '返水金额', detail: order.rebateAmount },
  { title: '返水比例', detail: order.rebateRatio },
  { title: '半场赛果', detail: order['1hResult'] },
  { title: '全场赛果', detail: order.result },
  { title: '投注时间', detail: [order.betTime] },
];

/**
 * Wrapping and then flattening one level treats a single value like a list: 5 gives ["5"], and [2,
 * undefined] gives ["2", ""]. A missing part stays as an empty string, so the others keep their
 * places.
 */
export const partsOf = ({ detail }: DisplayRow) => [detail].flat().map((part) => String(part ?? ''));
