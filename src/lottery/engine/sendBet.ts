import { type Failure, outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import type { TransportFailure } from '@/app/net/transport';
import { auth } from '@/app/session/auth';
import { showConfirm } from '@/ui/dialogs/alerts';
import { showToast } from '@/ui/dialogs/toast';
import type { BetOrder } from './types';

/**
 * How a press that bets ends. "sent": the server has booked it. "failed": nothing was booked. "busy": another one is
 * under way, this one did nothing. "unknown": it may be booked.
 */
export type BetResult = 'sent' | 'failed' | 'busy' | 'unknown';

/** An issue of a chase. */
export interface ChasePlanRow {
  issueNo: string;
  /** How many times the slip is bet on it. */
  multiple: number | string;
}

interface BetRequest {
  lotteryId: number | string;
  issueNo: string;
  winStop: 0 | 1;
  orderList: BetOrder[];
  planList: ChasePlanRow[];
  /** Missing for a chase, which uses no coupon. */
  couponId?: number | string;
  fromHall: 0 | 1;
}

/**
 * Whose last bet may be booked. Outlives stores and sessions: a player may come back to the bet on another screen or
 * after a new login, and it is nobody else's business.
 */
const unsurePlayers = new Set<string | undefined>();

/** After a bet whose result is unknown the player decides himself whether he bets again. */
export async function mayBetAgain(): Promise<boolean> {
  const { userName } = auth.user;
  if (!unsurePlayers.has(userName)) return true;
  const goesOn = await showConfirm({ title: '上次投注结果未知，请先查看注单。是否继续投注？' });
  if (goesOn) unsurePlayers.delete(userName);
  return goesOn;
}

/** Sends a bet, once. */
export async function sendBet(request: BetRequest): Promise<'sent' | 'failed' | 'unknown'> {
  const { userName } = auth.user;
  const result = await outcomeOf(() => post('FINAL_BET', request));
  if (result.ok) return 'sent';
  if (isRefused(result.error)) {
    // Some statuses pass without a message, which is too little for somebody who has bet.
    if (codeOf(result.error) === ACCEPTED) showToast('投注未成功，请稍候重试');
    return 'failed';
  }
  unsurePlayers.add(userName);
  // Any other message would pass for a refusal.
  result.error.propagate = false;
  if (userName === auth.user.userName) showToast('网络异常，投注结果未知，请先查看注单');
  return 'unknown';
}

/**
 * What the server says to a request that it has had before. Browsers send one again by themselves when the connection
 * breaks before the answer: the first one may be booked.
 */
const REPEATED = 100001;

const ACCEPTED = 200;

/** What the server has said, also along with a status that says no. */
function codeOf(error: Failure): number {
  const reply = (error as Partial<TransportFailure>).response?.data as { errorcode?: number } | null | undefined;
  return error.errorcode ?? reply?.errorcode ?? ACCEPTED;
}

/** The server itself has said no. Whatever else went wrong may have gone wrong after the booking. */
function isRefused(error: Failure): boolean {
  const errorcode = codeOf(error);
  if (errorcode !== ACCEPTED) return errorcode !== REPEATED;
  const { status = 0 } = (error as Partial<TransportFailure>).response ?? {};
  return status >= 400 && status < 500;
}
