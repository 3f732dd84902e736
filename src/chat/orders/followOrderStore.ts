import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import { moneyOrder, type OrderResult } from '@/app/session/moneyOrder';
import type { IssueInfo } from '@/lottery/engine/drawTypes';
import { askCurrentIssue } from '@/lottery/engine/issues';
import { lotteryBets } from '@/lottery/engine/lotteryBets';

export interface FollowBet {
  orderNo: string;
  betAmount: number;
  issueNo: string;
}

/** Places somebody else's lottery order in the user's own name. Sports orders are followed on the parlay screen. */
export const followOrder = {
  querryCurrentIssue: (lotteryId: number | string): Promise<Outcome<IssueInfo>> =>
    outcomeOf(() => askCurrentIssue(lotteryId)),

  lotteryFollowOrder: (order: FollowBet & { hallId: number }): Promise<OrderResult> =>
    moneyOrder(lotteryBets, () => post('LOTTERYFOLLOWBET', order)),
};
