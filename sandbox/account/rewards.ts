import { type Account, move } from '../accounts';
import { Refusal } from '../handler';

/** In yuan, what has moved for one reason since then: "投注" gives the turnover. */
export const movedSince = ({ movements }: Account, reason: string, since = 0) =>
  movements
    .filter((movement) => movement.reason === reason && movement.at >= since)
    .reduce((total, { amount }) => total + Math.abs(amount), 0) / 1000;

const paid = new WeakMap<Account, Set<string>>();

export const isPaid = (account: Account, reward: string) => paid.get(account)?.has(reward) ?? false;

/** Credits the reward of this name, and refuses it from then on. */
export function payOnce(account: Account, reward: string, yuan: number, reason: string, now: number) {
  if (isPaid(account, reward)) throw new Refusal(700002, '该奖励已领取');
  paid.set(account, new Set(paid.get(account)).add(reward));
  move(account, Math.round(yuan * 1000), reason, now);
}
