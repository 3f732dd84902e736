import type { Failure } from '@/app/lib/outcome';
import { MARKET_CLOSED } from '@/sports/shared/sportsBets';

/** Why there are no prices. */
export interface LoadFailure {
  /** Where the server says that it takes no bets for now: its words, and its hours. */
  closed?: { message: string; period?: string };
}

export function loadFailureOf({ errorcode, message, data }: Failure): LoadFailure {
  if (Number(errorcode) !== MARKET_CLOSED) return {};
  const { startTime, endTime } = (data ?? {}) as { startTime?: string; endTime?: string };
  return { closed: { message, period: startTime && endTime ? `${startTime} - ${endTime}` : undefined } };
}
