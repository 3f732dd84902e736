/*
 * Gives the order tests their player and a booked bet. The bet goes straight into the sandbox's
 * lottery book, so the client sends no request for it and has to load the order or the balance to
 * notice it. The account must exist in the sandbox before either helper is used.
 */
import type { Account } from '../../sandbox/accounts';
import type { Call } from '../../sandbox/handler';
import type { Bet } from '../../sandbox/lottery/bets';
import { typesOf } from '../../sandbox/lottery/catalogue';
import { type Lottery, lotteries } from '../../sandbox/lottery/lotteries';
import type { Sandbox } from '../../sandbox/sandbox';

export const playerOf = (sandbox: Sandbox) => sandbox.accounts.get('talvix01') as Account;

/** Books one stake on five digits for the demo player, in the open issue. */
export function placeBet(sandbox: Sandbox, yuan = 2): Bet {
  const account = playerOf(sandbox);
  const now = sandbox.control.now();
  const lottery = lotteries[0] as Lottery;
  const playId = typesOf(lottery.categoryId)[0]?.groups[0]?.plays[0]?.id;
  const order = {
    lotteryId: lottery.id,
    playId,
    content: '1|2|3|4|5',
    stakeCount: 1,
    unitPrice: yuan,
    totalPrice: yuan,
  };
  // The open issue is looked up with the same instant that the bet is placed at, so the issue
  // cannot close between the two steps.
  const body: Call['body'] = {
    lotteryId: lottery.id,
    issueNo: sandbox.lotteryBook.openIssue(lottery, now).no,
    orderList: [order],
  };
  sandbox.lotteryBook.place({ account, now, body } as Call);
  // The book's last entry for this account is taken as the bet just placed.
  return sandbox.lotteryBook.of(account).at(-1) as Bet;
}
