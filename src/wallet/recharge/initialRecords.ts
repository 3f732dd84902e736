import { RECHARGE } from '@/app/lib/appConstants';
import type { Figure } from '@/app/lib/records';
import type { RechargeGroup, RechargeMerchant, RechargeOrder } from './merchant';

// What the fields of the store hold before anything is chosen or has arrived. They are replaced, never edited.

export const INITAIL_USDT_RECHARGE = {
  id: 0,
  cName: 'ERC20',
  exchangeRate: '0',
  actionType: RECHARGE.ACTION_TYPE.DIGITAL_CURRENCY_WITH_COMPANY_MODE,
  name: 'USDT转账',
  shortName: RECHARGE.SHORT_NAME_TYPE.USDT,
  orderIndex: 0,
  minAmount: 0,
  maxAmount: 0,
  scheme: ' ',
  address: '',
  description: '',
  remark: '',
  qrCodeUrl: '',
  icon: '',
};

export const INITAIL_CHECK_BANK_ACCOUNT = { validate: RECHARGE.CHECK_BANK_ACCOUNT_STATUS.FAILED };

export const INITIAL_SELECTED_MERCHANT: RechargeMerchant = { account: '' };

export const INITAIL_ONLINE_RECHARGE_USDT_CODE_RESULT: RechargeOrder = {
  amount: '0.00',
  codeImgUrl: '',
  orderNo: '',
  toAddress: '',
};

export const INITAIL_CURRENT_VIRTUAL_CURRENCY_RATE: { exchangeRate: Figure } = { exchangeRate: '0.0' };

export const INITIAL_RECHARGE_GROUP: RechargeGroup = {
  checkUserBank: 0,
  groupId: 0,
  description: '',
  fixedAmount: '',
  groupName: '',
  image: '',
  mobileImage: '',
  promotionImage: '',
};
