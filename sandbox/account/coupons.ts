/*
 * Makes the coupons that accounts hold, writes them out for the client, and decides whether a bet
 * or deposit may use one. Coupon amounts and thresholds are in yuan while stakes come in
 * thousandths, hence the factor 1000 in `usableCoupon`. That function only finds and checks:
 * nothing here sets `used`, so its caller has to.
 */
import type { Account, Coupon } from '../accounts';
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { DAY, writtenTime } from '../time';

const WEEK = 7 * DAY;

/** What a new member is given. */
export const signUpCoupons = (now: number): Coupon[] => [
  {
    id: 1,
    name: '新人彩票券',
    amount: 8,
    thresholdAmount: 50,
    useType: 'digitalBet',
    used: false,
    expires: now + WEEK,
  },
  { id: 2, name: '新人通用券', amount: 18, thresholdAmount: 200, useType: 'unlimit', used: false, expires: now + WEEK },
];

/** Two more for bets, one that is used and one that has lapsed. */
export function demoCoupons(now: number): Coupon[] {
  const fresh = { used: false, expires: now + WEEK };
  return [
    { ...fresh, id: 3, name: '体育投注券', amount: 5, thresholdAmount: 100, useType: 'sportsBet' },
    {
      ...fresh,
      id: 4,
      name: '无门槛投注券',
      amount: 20,
      thresholdAmount: 0,
      useType: 'allBet',
      expires: now + 2 * DAY,
    },
    { ...fresh, id: 6, name: '周末彩票券', amount: 6, thresholdAmount: 60, useType: 'digitalBet', used: true },
    { ...fresh, id: 7, name: '节日通用券', amount: 28, thresholdAmount: 300, useType: 'unlimit', expires: now - WEEK },
  ];
}

const PLACES = {
  digitalBet: '彩票投注',
  sportsBet: '体育投注',
  allBet: '彩票和体育投注',
  recharge: '充值',
  unlimit: '不限',
};

/**
 * `expires` and `used` are taken out and sent as `validTime` and `icon`. An unused coupon with two
 * days left gets "expire", one with seven days "new".
 */
export const written = ({ expires, used, ...coupon }: Coupon, now: number) => ({
  ...coupon,
  terminal: 'unlimit',
  lotteryId: '0',
  sportsType: '0',
  validTime: writtenTime(expires),
  icon: used ? '' : expires - now < 3 * DAY ? 'expire' : 'new',
  useCats: PLACES[coupon.useType],
  detail: '每张限用一次，逾期作废。',
});

/** The coupon that a bet or a deposit names, if it names one. `stake` is in thousandths. */
export function usableCoupon(account: Account, { body, now }: Call, use: Coupon['useType'], stake: number) {
  if (!body.couponId) return undefined;
  const coupon = account.coupons.find(({ id }) => id === Number(body.couponId));
  // A deposit takes recharge and unlimited coupons; a bet takes its own kind, those for all bets
  // and unlimited ones.
  const types = use === 'recharge' ? [use, 'unlimit'] : [use, 'allBet', 'unlimit'];
  // Whoever has no such coupon gets the same refusal as for a used, lapsed or unsuitable one.
  // Example for the stake: 20 yuan without a threshold needs 2 * 20 * 1000 = 40000, a stake of 40
  // yuan.
  const fits = coupon && !coupon.used && coupon.expires > now && types.includes(coupon.useType);
  // Without a threshold it pays half at most.
  if (!fits || stake < (coupon.thresholdAmount || 2 * coupon.amount) * 1000) throw new Refusal(103025, '优惠券不可用');
  return coupon;
}

export const couponRoutes: Routes = {
  'api_coupon/Coupon/getCouponList': (call) => {
    // 0 is usable, 1 used, 2 lapsed. Use is asked first, so a used coupon stays under 1 after its
    // date.
    const statusOf = ({ used, expires }: Coupon) => (used ? 1 : expires < call.now ? 2 : 0);
    const { status = 0 } = call.body;
    return {
      list: signedIn(call)
        .coupons.filter((coupon) => statusOf(coupon) === Number(status))
        .map((coupon) => written(coupon, call.now)),
    };
  },
};
