import { pastCashier, toCashier } from '../../../wallet/ways';
import type { Openings } from '../phone';

export const openings: Openings = {
  MerchantList: ({ open }) => open('MerchantList', { groupId: 1, groupName: '在线支付' }),
  RechargeCashier: (phone) => toCashier(phone, 'USDT转账', '100'),
  TransferForm: (phone) => pastCashier(phone, '银行', '500'),
  RechargeViaQrcode: (phone) => pastCashier(phone, '微信扫码', '100'),
  OneKeyTransfer: (phone) => pastCashier(phone, '支付宝转卡', '100'),
  FriendRecharge: (phone) => pastCashier(phone, '微信好友', '100'),
  async SubmitPayInfo(phone) {
    await pastCashier(phone, '支付宝好友', '100');
    await phone.press('已支付,立即提单');
  },
  USDTRechargeResult: (phone) => pastCashier(phone, 'USDT转账', '100'),
  USDTCodeRechargeResult: (phone) => pastCashier(phone, 'USDT扫码', '100'),
};
