import { showToast } from '@/ui/dialogs/toast';
import { convertUSDTAmountRange, fixedAmountsOf, isUSDT, type RechargeMerchant } from '../merchant';

function objectionTo(amount: string, merchant: RechargeMerchant): string | undefined {
  const value = Number(amount);
  if (!(value > 0)) return '请输入充值金额！';
  const inCoins = isUSDT(merchant);
  if (inCoins && !Number.isInteger(value)) return '请输入整数';
  const { minAmount, maxAmount } = inCoins ? convertUSDTAmountRange(merchant) : merchant;
  // The fraction of a bound is dropped. A bound of 0, or one that isn't a number, is none.
  const least = Math.trunc(Number(minAmount)) || 0;
  const most = Math.trunc(Number(maxAmount)) || Number.POSITIVE_INFINITY;
  if (value < least || value > most) return '已超出商户充值限额!';
  // A fixed amount of 0 is none, either.
  const only = fixedAmountsOf(merchant).map(Number).filter(Boolean);
  return only.length > 0 && !only.includes(value) ? '仅支持固定金额' : undefined;
}

/** Whether the merchant takes this amount at its rate. If not, the player is told why. */
export function checkoutAmount(amount: string, merchant: RechargeMerchant): boolean {
  const objection = objectionTo(amount, merchant);
  if (objection) showToast(objection);
  return !objection;
}
