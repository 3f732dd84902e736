/*
 * Keeps a run of daily sign-ins for each account and hands out coupons for it. The checking route
 * and the claiming route both read the run through `statusOf`, so they agree on the day reached.
 * The runs live in a map made by `attendanceRoutes`, and calling that again starts with none.
 */
import { written } from '../account/coupons';
import type { Account, Coupon } from '../accounts';
import { Refusal, type Routes, signedIn } from '../handler';
import { DAY, dayOf } from '../time';

const ROUND = 8;

type Prize = Pick<Coupon, 'name' | 'amount' | 'thresholdAmount' | 'useType'>;

/** Each day of a round wins more, and every fourth a second coupon. */
const prizesOf = (day: number): Prize[] => [
  { name: '签到彩票券', amount: day + 1, thresholdAmount: 0, useType: 'digitalBet' },
  ...(day % 4 === 0
    ? [{ name: '签到充值券', amount: 2 * day, thresholdAmount: 100, useType: 'recharge' as const }]
    : []),
];

export function attendanceRoutes(): Routes {
  const runs = new WeakMap<Account, { lastDay: number; daily: number }>();

  /** A day without a sign-in begins the round anew. */
  function statusOf(account: Account, now: number) {
    // Day 0 stands for an account without a run: the pause is then far more than one day, so
    // `daily` comes out as 0.
    const { lastDay, daily } = runs.get(account) ?? { lastDay: 0, daily: 0 };
    const pause = dayOf(now) - lastDay;
    // After the eighth day in a row, 8 % 8 gives 0, and the next sign-in counts as day 1.
    return { signed: pause === 0, daily: pause === 0 ? daily : pause === 1 ? daily % ROUND : 0 };
  }

  return {
    'api_coupon/Coupon/checkDailySignIn': (call) => statusOf(signedIn(call), call.now),
    'api_coupon/Coupon/getDailySignIn': (call) => {
      const account = signedIn(call);
      const { signed, daily } = statusOf(account, call.now);
      if (signed) throw new Refusal(400007, '今天已经签到');
      runs.set(account, { lastDay: dayOf(call.now), daily: daily + 1 });
      // New ids lie above 100 and above those already held: 101 for an account without coupons.
      const firstId = Math.max(100, ...account.coupons.map(({ id }) => id)) + 1;
      const won = prizesOf(daily + 1).map((prize, i) => ({
        ...prize,
        id: firstId + i,
        used: false,
        expires: call.now + 7 * DAY,
      }));
      account.coupons.unshift(...won);
      return { list: won.map((coupon) => written(coupon, call.now)) };
    },
    'api_coupon/Coupon/getDailySignInHint': () => ({
      hint: '每日签到可领取优惠券，连续签到的天数越多，面额越高。中断一天则从第1天重新开始。',
    }),
  };
}
