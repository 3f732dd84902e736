import type { Account } from '../accounts';
import { DAY } from '../time';
import { ledgerOf } from './ledger';

/** What a player may withdraw and what he has in the last 24 hours, as his record tells it: in yuan and percent. */
export function withdrawLimits(account: Account, now: number) {
  const today = ledgerOf(account).withdrawals.filter(({ at }) => at > now - DAY);
  return {
    everytimeWithdrawMinAmount: 100,
    everytimeWithdrawMaxAmount: 20_000,
    everydayWithdrawCount: 10,
    everydayWithdrawMaxAmount: 50_000,
    everydayWithdrawFreeCount: 3,
    withdrawFee: 1,
    todayWithdrawNum: today.length,
    todayWithdrawAmount: today.reduce((sum, { amount }) => sum + amount, 0) / 1000,
  };
}
