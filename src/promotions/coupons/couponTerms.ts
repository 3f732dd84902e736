import { decimal } from '@/app/lib/money';
import type { Coupon } from '@/app/lib/records';

type Names = Record<string, string | undefined>;

export const COUPON_CONDITION_NAMES: { getUserType: Names; getTerminal: Names } = {
  getUserType: {
    unlimit: '无限制',
    recharge: '充值',
    digitalBet: '数字彩下注',
    sportsBet: '体彩下注',
    allBet: '全部下注',
  },
  getTerminal: { unlimit: '无限制', mobile: '移动端', PC: 'PC端' },
};

export const terminalName = ({ terminal }: Coupon) => COUPON_CONDITION_NAMES.getTerminal[String(terminal)] ?? '';
export const purposeName = ({ useType }: Coupon) => COUPON_CONDITION_NAMES.getUserType[String(useType)] ?? '';

/** From which sum on it is good. One without a threshold pays half at most, so it needs twice its value. */
export function thresholdText({ amount, thresholdAmount }: Pick<Coupon, 'amount' | 'thresholdAmount'>): string {
  const least = Number(thresholdAmount) === 0 ? decimal(amount).times(2).toFixed() : thresholdAmount;
  return least === undefined ? '' : `满${least}元可用`;
}
