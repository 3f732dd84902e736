import { decimal } from '@/app/lib/money';
import type { Coupon } from '@/app/lib/records';

type Names = Record<string, string | undefined>;

const COUPON_CONDITION_NAMES: { getUserType: Names; getTerminal: Names } = {
  getUserType: {
    unlimit: '无限制',
    recharge: '充值',
    digitalBet: '数字彩下注',
    sportsBet: '体彩下注',
    allBet: '全部下注',
  },
  getTerminal: { unlimit: '无限制', mobile: '移动端', PC: 'PC端' },
};

export const terminalName = ({ terminal }: Partial<Coupon>) =>
  COUPON_CONDITION_NAMES.getTerminal[String(terminal)] ?? '';
export const purposeName = ({ useType }: Partial<Coupon>) => COUPON_CONDITION_NAMES.getUserType[String(useType)] ?? '';

/** What is known of a coupon that has just been given. */
export type CouponGift = Pick<Coupon, 'name' | 'amount' | 'thresholdAmount'>;

type Sums = Pick<Coupon, 'amount' | 'thresholdAmount'>;

/** From which sum on it is good. One without a threshold pays half at most, so it needs twice its value. */
export const leastSum = ({ amount, thresholdAmount }: Sums) =>
  Number(thresholdAmount) === 0 ? decimal(amount).times(2).toFixed() : thresholdAmount;

export function thresholdText(coupon: Sums): string {
  const least = leastSum(coupon);
  return least === undefined ? '' : `满${least}元可用`;
}
