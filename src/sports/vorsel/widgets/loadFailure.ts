import type { Failure } from '@/app/lib/outcome';
import { type Closed, closedOf } from '@/sports/shared/closedPeriod';

/** Why there are no prices. */
export interface LoadFailure {
  /** Where the server says that it takes no bets for now. */
  closed?: Closed;
}

export const loadFailureOf = (error: Failure): LoadFailure => ({ closed: closedOf(error) });
