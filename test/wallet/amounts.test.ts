import { balanceText } from '@/app/lib/money';
import { toastHolder } from '@/ui/dialogs/toast';
import { checkoutAmount } from '@/wallet/recharge/cashier/checkoutAmount';
import { rangeText } from '@/wallet/recharge/centre/MerchantRows';

const BEYOND = '已超出商户充值限额!';
const yuan = { minAmount: '100.50', maxAmount: '5000' };
const usdt = { actionType: 6, shortName: 'usdt', minAmount: 100, maxAmount: 1000, exchangeRate: '7.2' };

afterEach(() => toastHolder.end());

test.each([
  ['0', yuan, '请输入充值金额！'],
  ['99', yuan, BEYOND],
  ['100.2', yuan, undefined],
  ['5000', yuan, undefined],
  ['5000.5', yuan, BEYOND],
  ['999999', { ...yuan, maxAmount: '0.00' }, undefined],
  ['13', usdt, BEYOND],
  ['14.0', usdt, undefined],
  ['14.5', usdt, '请输入整数'],
  ['139', usdt, BEYOND],
  ['100.5', { ...usdt, actionType: 7 }, undefined],
  ['600', { ...yuan, fixedAmount: '600.00,1000' }, undefined],
  ['700', { ...yuan, fixedAmount: '600.00,1000' }, '仅支持固定金额'],
])('%s at %j', (amount, merchant, objection) => {
  expect([checkoutAmount(amount, merchant), toastHolder.toast?.text]).toEqual([!objection, objection]);
});

test('a balance never shows as more than there is', () => {
  expect([balanceText('9.995'), balanceText(1.005, 3), balanceText(undefined)]).toEqual(['9.99', '1.005', '0.00']);
});

test.each([
  [yuan, '金额范围：￥100.50 - 5000元'],
  [{ ...yuan, maxAmount: '0' }, '金额范围：￥100.50起'],
  [{ ...yuan, maxAmount: 0 }, ''],
  [usdt, '金额范围：14 - 138 USDT'],
  [{ ...usdt, exchangeRate: 0 }, '金额范围：100 - 1000 USDT'],
])('the range of %j', (merchant, text) => expect(rangeText(merchant)).toBe(text));
