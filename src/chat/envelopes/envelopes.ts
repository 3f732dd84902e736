import { decimal, withPlainPoint } from '@/app/lib/money';
import type { Figure } from '@/app/lib/records';
import { serverText } from '@/app/lib/serverTime';
import { instantOf } from '@/app/lib/timeText';
import { OrderKind } from '@/app/session/moneyOrder';
import type { Person } from '../records';

export const sentEnvelopes = new OrderKind('envelope', { action: '发红包', records: '聊天室' });
export const envelopeGrabs = new OrderKind('envelopeGrab', { action: '领红包', records: '聊天室', booksOnce: true });

/** As typed. */
export interface EnvelopeForm {
  totalAmount: string;
  totalNum: string;
  message: string;
}

/** An envelope as the viewer finds it. The person is its sender. */
export interface EnvelopeStatus extends Person {
  /** 1: nothing is left for him. 2: he has a share. Otherwise he may take one. */
  status?: number;
  amount?: Figure;
  message?: string;
  errorcode?: Figure;
}

export interface Share extends Person {
  amount?: Figure;
  modifyTime?: Figure;
}

/** Times are texts of the server or epoch milliseconds. */
export interface EnvelopeDetail {
  envelopeList?: Share[];
  message?: string;
  totalNum?: Figure;
  createTime?: Figure;
  endTime?: Figure;
}

export const DEFAULT_MESSAGE = '大吉大利，恭喜中奖';
export const LIMITS = { amount: 50_000, count: 6000, message: 20 };
const NONE_LEFT = 108002;

/** What an accepted grab says; nothing when it tells neither a share nor that none was left. */
export function grabbed(reply: EnvelopeStatus | undefined): EnvelopeStatus | undefined {
  if (Number(reply?.errorcode) === NONE_LEFT) return { ...reply, status: 1 };
  return reply?.amount === undefined ? undefined : { ...reply, status: 2 };
}

/** Digits with one point, not at the start, and two places. */
export function asAmount(typed: string): string {
  const [whole = '', ...rest] = withPlainPoint(typed)
    .replace(/^\D+|[^\d.]/g, '')
    .split('.');
  return rest.length === 0 ? whole : `${whole}.${rest.join('').slice(0, 2)}`;
}

/** The first limit that the form breaks. */
export function warningOf({ totalAmount, totalNum, message }: EnvelopeForm): string | undefined {
  if (Number(totalAmount) > LIMITS.amount) return `单次支付总额不可超过${LIMITS.amount}元`;
  if (Number(totalNum) > LIMITS.count) return `一次最多发${LIMITS.count}个红包`;
  if (message.trim().length > LIMITS.message) return `留言字符最多${LIMITS.message}个字符`;
  return undefined;
}

/** As the platform writes times, whichever way it has sent this one. */
export function shareTime(time: Figure | undefined): string {
  const instant = instantOf(time);
  return instant ? serverText(instant) : String(time ?? '');
}

const isEmptied = ({ envelopeList = [], totalNum }: EnvelopeDetail) => envelopeList.length === Number(totalNum);

/** "5个红包", and for one that is empty ",1分钟被抢光". */
export function countLine(detail: EnvelopeDetail): string {
  const count = `${detail.totalNum ?? 0}个红包`;
  const seconds = Math.floor((instantOf(detail.endTime) - instantOf(detail.createTime)) / 1000);
  if (!isEmptied(detail) || !(seconds >= 0)) return count;
  const minutes = Math.floor(seconds / 60);
  const took = minutes >= 60 ? `${Math.floor(minutes / 60)}小时` : minutes > 0 ? `${minutes}分钟` : `${seconds}秒`;
  return `${count},${took}被抢光`;
}

/** Known once all are taken. Of equal ones the later wins. */
export function bestShare(detail: EnvelopeDetail): Share | undefined {
  if (!isEmptied(detail)) return undefined;
  const [first, ...others] = detail.envelopeList ?? [];
  return (
    first && others.reduce((best, share) => (decimal(share.amount).gte(decimal(best.amount)) ? share : best), first)
  );
}
