import { caseMapping } from '@/app/lib/coreUtils';
import type { LotteryOrder, SportOrder } from '../records';

// How an order is put into words, wherever the hall shows it.

/** A single bet is told by its one leg. */
export const withFirstLeg = <Order extends SportOrder>(order: Order): Order => ({ ...order, ...order.betInfo?.[0] });

export const issueText = ({ issueNo = '' }: Pick<LotteryOrder, 'issueNo'>) => `${issueNo}期`;

export const isParlay = ({ betNum }: SportOrder) => Number(betNum) > 1;

/** 三串一 and 三场比赛. Numerals end at nine. */
export function parlayTexts({ betNum }: SportOrder) {
  const numeral = caseMapping[Number(betNum)] ?? '';
  return { kind: `${numeral}串一`, matches: `${numeral}场比赛` };
}

/** 让球-全场 */
export const marketText = ({ playTypeName = '', gameType, playType }: SportOrder) =>
  `${playTypeName}-${gameType || (String(playType).startsWith('1h') ? '半场' : '全场')}`;
