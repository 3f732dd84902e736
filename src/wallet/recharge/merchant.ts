import Big from 'big.js';
import { RECHARGE } from '@/app/lib/appConstants';
import { decimal } from '@/app/lib/money';
import type { Figure, Switch } from '@/app/lib/records';

/** Payment channels of one sort, as the recharge centre lists them. */
export interface RechargeGroup {
  groupId: number;
  groupName?: string;
  description?: string;
  image?: string;
  mobileImage?: string;
  promotionImage?: string;
  /** Only for those who have bound a bank card. */
  checkUserBank?: Switch;
  fixedAmount?: string;
}

/** Where USDT can be sent. */
export interface UsdtChain {
  cName?: string;
  address?: string;
  qrCodeUrl?: string;
  listIndex?: Figure;
  /** The filing must name the transaction. */
  enforceTransaction?: Switch;
}

export interface MerchantBank {
  bankCode: string;
  bankName?: string;
  bankMobileImage?: string;
}

/** An account of the platform in a payment app. */
export interface FriendPayAccount {
  id?: Figure;
  account?: string;
  /** What is to be paid, whatever the player has typed. */
  amount?: Figure;
  /** So many random decimals tell his transfer from others. */
  decimal?: Figure;
  qrCodeUrl?: string;
  /** Of the payment app. */
  scheme?: string;
  shortName?: string;
  /** What the transfer's remark should hold, and what proves that it was his. */
  title?: string;
  remark?: string;
}

/** A payment channel. Its action type and short name say how it is paid, and which of the fields it has. */
export interface RechargeMerchant extends FriendPayAccount, UsdtChain {
  name?: string;
  description?: string;
  image?: string;
  actionType?: number;
  /** In yuan; a maximum of 0 is none. */
  minAmount?: Figure;
  maxAmount?: Figure;
  /** The only amounts that it takes, as "100,200,500". */
  fixedAmount?: unknown;
  decimalPlaces?: Figure;
  bankName?: string;
  /** The holder of a bank account, and its branch. */
  userName?: string;
  bankAddress?: string;
  /** 0 its number shows, 1 its QR code, 2 both. */
  showType?: Figure;
  bank?: MerchantBank[];
  /** Yuan for one USDT. */
  exchangeRate?: Figure;
  list?: UsdtChain[];
  /** When the server was asked for it, by the phone's clock; 0 once it may have changed. */
  offeredAt?: number;
}

/** What the server answers to an online order. */
export interface RechargeOrder {
  rechargeUrl?: string;
  orderNo?: Figure;
  amount?: Figure;
  codeImgUrl?: string;
  toAddress?: string;
  toastMessage?: string;
}

export const ACTION_TYPE = { ...RECHARGE.ACTION_TYPE, ONLINE_BANK: 2, FRIEND_PAY: 4, ONLINE_PAGE: 7 };
export const SHORT_NAME = { ...RECHARGE.SHORT_NAME_TYPE, OMBRIX: 'om', ONE_KEY: 'alipay_to_bank' };

/** Its amounts are numbers of coins. */
export const isUSDT = ({ actionType, shortName }: RechargeMerchant) =>
  (actionType === ACTION_TYPE.DIGITAL_CURRENCY_WITH_COMPANY_MODE && shortName === SHORT_NAME.USDT) ||
  (actionType === ACTION_TYPE.ONLINE_QRCODE && shortName === SHORT_NAME.USDT_CODE);

export const isOmbrix = ({ shortName }: RechargeMerchant) => shortName === SHORT_NAME.OMBRIX;

export const fixedAmountsOf = ({ fixedAmount }: RechargeMerchant): string[] =>
  typeof fixedAmount === 'string' && fixedAmount !== '' ? fixedAmount.split(',') : [];

/** A chain that was chosen earlier, as it is offered now. Two may have one name. */
export const chainNow = (chains: UsdtChain[] = [], { cName, address }: UsdtChain) =>
  chains.find((one) => one.cName === cName && one.address === address) ?? chains.find((one) => one.cName === cName);

type Range = Pick<RechargeMerchant, 'minAmount' | 'maxAmount'>;

/** The whole numbers of coins that lie within a range of yuan. Without a rate it stays as it is. */
export function convertUSDTAmountRange(merchant: Range & Pick<RechargeMerchant, 'exchangeRate'>): Range {
  const { minAmount, maxAmount, exchangeRate } = merchant;
  const rate = decimal(exchangeRate);
  if (rate.lte(0)) return { minAmount, maxAmount };
  return {
    minAmount: decimal(minAmount).div(rate).round(0, Big.roundUp).toNumber(),
    maxAmount: decimal(maxAmount).div(rate).round(0, Big.roundDown).toNumber(),
  };
}

export const yuanFor = (coins: Figure, rate: Figure | undefined) => decimal(Number(coins)).times(decimal(rate));
