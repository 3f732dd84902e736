import { COLLECTION } from '@/app/lib/appConstants';
import { getPlayContent } from '@/app/lib/coreUtils';
import { decimal } from '@/app/lib/money';
import { BetCounter } from './counting/betCounter';
import type { LotterySummary } from './drawTypes';
import { getPinYin } from './pinyin';
import { positionLabel } from './positions';
import type { BetOrder, FlatGroup, FlatOption, PickCount, Play, PlayIdMapping, SavedPlay } from './types';

// From picks to the orders of the slip. An order is sent as it stands.

type Lottery = Pick<LotterySummary, 'lotteryId' | 'gameEnName'>;

/** Usually one order; none when the picks make no bet. */
export function deepOrders(lottery: Lottery, type: string, play: Play, picks: PickCount, price: string): BetOrder[] {
  const { selection, position } = picks;
  const unitPrice = decimal(price);
  const labels = position.map((word) => positionLabel(word, lottery.gameEnName)).join(',');
  return BetCounter.concat(play, selection, position.length).map(({ count, content, line }) => {
    const total = unitPrice.times(count).round(3).toNumber();
    return {
      lotteryId: lottery.lotteryId,
      playId: play.playId,
      methodName: play.name,
      unitPrice: String(unitPrice),
      mode: 1,
      rebatePoint: 0,
      stakeCount: count,
      totalPrice: total,
      content,
      name: `${type}(${play.label})`,
      count,
      amount: total,
      nums: labels ? [labels, line] : [line],
      _content: content,
      ...(labels && { position: position.join(',') }),
    };
  });
}

/** One order for every bet. */
export function flatOrders(lottery: Lottery, type: string, group: FlatGroup, picks: PickCount, price: string) {
  return picks.combines.map((options) => {
    const order = flatOrder({
      lotteryId: lottery.lotteryId,
      ...flatContent(group, options),
      name: `${type}(${group.label})`,
      methodName: group.name,
      price,
    });
    // Freshly picked it names itself too, and of its two sums one is a number.
    return group.name === 'temabaosan' ? { ...order, methodName: group.name, amount: Number(order.amount) } : order;
  });
}

/** The order that a saved play makes: the same bet as if it had been picked anew. */
export function savedOrder(play: SavedPlay, lotteryId: number | string, mapping: PlayIdMapping): BetOrder {
  const { playId, content, playName, subPlayName, amount, id } = play;
  const ids = String(playId).split(',').map(Number);
  const rows = COLLECTION.ZHENGMAGUOGUAN_PLAY_IDS.map((row) => ids.find((one) => row.includes(one)));
  const line = rows.some(Boolean)
    ? rows.map((one) => (one ? mapping[one]?.label : '_')).join('|')
    : content || getPlayContent(playId, mapping);
  return {
    ...flatOrder({
      lotteryId,
      playId,
      content,
      line,
      name: `${playName}(${subPlayName})`,
      methodName: getPinYin(subPlayName),
      price: String(amount),
    }),
    collectionId: id,
  };
}

/** What says which bet it is: the ids of the picked options, or the one play that all options share and the labels. */
export function flatContent(group: FlatGroup, options: FlatOption[]): Pick<FlatOrder, 'playId' | 'content' | 'line'> {
  const line = options.map(({ label }) => label).join(',');
  const shared = group.playId ?? (group.name === 'temabaosan' ? group.method[0]?.playId : undefined);
  if (shared !== undefined) return { playId: shared, content: line, line };
  if (group.name === 'zhengmaguoguan') {
    const chosen = group.method.map((row) => row.method?.find(({ selected }) => selected));
    return {
      playId: chosen.flatMap((choice) => choice?.playId ?? []).join(','),
      content: '',
      line: chosen.map((choice) => choice?.label ?? '_').join('|'),
    };
  }
  const ids = options.map(({ playId }) => playId);
  return { playId: ids.length === 1 ? (ids[0] ?? '') : ids.join(','), content: '', line };
}

interface FlatOrder {
  lotteryId: number | string;
  playId: number | string;
  content: string;
  line: string;
  name: string;
  methodName: string;
  price: string;
}

/** Plays whose picks are one bet together. These name themselves, and their sums are numbers. */
const TOGETHER = ['zhengmaguoguan', 'hexiao'];

function flatOrder({ lotteryId, playId, content, line, name, methodName, price }: FlatOrder): BetOrder {
  const unitPrice = String(decimal(price));
  const isTogether = TOGETHER.includes(methodName);
  const total = isTogether ? Number(unitPrice) : unitPrice;
  return {
    lotteryId,
    playId,
    ...(isTogether && { methodName }),
    unitPrice,
    mode: 1,
    rebatePoint: 0,
    stakeCount: 1,
    totalPrice: total,
    content,
    name,
    count: 1,
    amount: total,
    nums: [line],
  };
}
