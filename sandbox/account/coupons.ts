import { type Account, type Coupon, writtenTime } from '../accounts';
import { type Call, Refusal, type Routes, signedIn } from '../handler';

const WEEK = 7 * 86_400_000;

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

export const written = ({ expires, used, ...coupon }: Coupon) => ({
  ...coupon,
  terminal: 'unlimit',
  lotteryId: '0',
  sportsType: '0',
  validTime: writtenTime(expires),
  icon: used ? '' : 'new',
  useCats: coupon.useType === 'digitalBet' ? '彩票投注' : '不限',
  detail: '每张限用一次，逾期作废。',
});

/** The coupon that a bet names, if it names one. `stake` is in thousandths. */
export function usableCoupon(account: Account, { body, now }: Call, use: Coupon['useType'], stake: number) {
  if (!body.couponId) return undefined;
  const coupon = account.coupons.find(({ id }) => id === Number(body.couponId));
  const uses = use === 'recharge' ? [use, 'unlimit'] : [use, 'allBet', 'unlimit'];
  const fits = coupon && !coupon.used && coupon.expires > now && uses.includes(coupon.useType);
  if (!fits || stake < coupon.thresholdAmount * 1000) throw new Refusal(103025, '优惠券不可用');
  return coupon;
}

export const couponRoutes: Routes = {
  'api_coupon/Coupon/getCouponList': (call) => {
    const statusOf = ({ used, expires }: Coupon) => (used ? 1 : expires < call.now ? 2 : 0);
    const { status = 0 } = call.body;
    return {
      list: signedIn(call)
        .coupons.filter((coupon) => statusOf(coupon) === Number(status))
        .map(written),
    };
  },
  'api_coupon/Coupon/getDailySignInHint': () => ({ hint: '每日签到可领取优惠券' }),
};
