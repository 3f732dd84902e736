import type { Phone } from '../app/routes/phone';

const GROUP_OF = {
  快捷支付: '在线支付',
  微信扫码: '在线支付',
  网银支付: '在线支付',
  手机支付: '在线支付',
  银行: '银行卡转账',
  支付宝转卡: '好友代付',
  支付宝好友: '好友代付',
  微信好友: '好友代付',
  USDT扫码: 'USDT 充值',
  USDT转账: 'USDT 充值',
  Ombrix: 'Ombrix 钱包',
};

export type MerchantName = keyof typeof GROUP_OF;

/** From anywhere to a merchant's cashier, with the amount typed. "银行" is the account that has been drawn. */
export async function toCashier({ open, press, fill }: Phone, merchant: MerchantName, amount?: string) {
  await open('Recharge');
  await press(GROUP_OF[merchant]);
  await press(merchant === '银行' ? /银行 - / : merchant);
  if (amount) await fill(merchant === 'USDT扫码' ? '请手动输入' : '请输入充值金额', amount);
}

/** On to the page behind the cashier. */
export async function pastCashier(phone: Phone, merchant: MerchantName, amount: string) {
  await toCashier(phone, merchant, amount);
  await phone.press(merchant === 'USDT扫码' ? '锁定汇率并下单' : '确认');
}
