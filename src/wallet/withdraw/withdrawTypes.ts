import { WITHDRAW_TYPE } from '@/app/lib/appConstants';
import { isOn, type Switch } from '@/app/lib/records';
import { auth } from '@/app/session/auth';
import { bankCard } from '../payout/bankCardStore';
import { belongsTo, digitalWallet } from '../payout/digitalWalletStore';
import type { PayoutAccount } from '../payout/payoutAccount';

const { BANK_CARD, ALIPAY, USDT, WALLET, OMBRIX } = WITHDRAW_TYPE;

/** A way to take money out. */
export interface WithdrawType {
  id: number | string;
  name: string;
  status: Switch;
}

/** One with all that can be chosen under it. */
export interface ProcessedType extends WithdrawType {
  id: number;
  subCategories: PayoutAccount[];
  list: PayoutAccount[];
}

export function processed(type: WithdrawType): ProcessedType {
  const bare = { ...type, id: Number(type.id), subCategories: [], list: [] };
  switch (bare.id) {
    case BANK_CARD:
      return { ...bare, list: bankCard.cards };
    case ALIPAY:
      return { ...bare, list: bankCard.alipays };
    case USDT:
      return { ...bare, name: '數字貨幣', subCategories: [bare], list: bankCard.usdt.item ?? [] };
    case WALLET:
      return { ...bare, subCategories: digitalWallet.digitalWalletList };
    default:
      return bare;
  }
}

/** The name of the address that a type pays to; nothing for those that pay to an account. */
export const addressTitle = (type: number) => ({ [USDT]: '提币地址', [WALLET]: '钱包地址' })[type];

/** The site pays this type to bound addresses only. */
export const needsBoundAddress = (type: number) =>
  (type === USDT && isOn(auth.siteConfig.cryptoAddressSwitch)) ||
  (type === WALLET && isOn(auth.siteConfig.digitalWalletAddressSwitch));

/** By `bankId`: the `id` of a row whose category is unknown is its own, and could pass for another currency's. */
export const boundAddressOf = (category: PayoutAccount | null): string | undefined =>
  category ? digitalWallet.bindAddrList.find((row) => belongsTo(row, category))?.address : undefined;

export type PayoutList = 'cards' | 'alipays' | 'chains' | 'wallets' | 'addresses' | 'ombrix';

const OWN_LISTS: Record<number, PayoutList[]> = {
  [BANK_CARD]: ['cards'],
  [ALIPAY]: ['alipays'],
  [USDT]: ['chains'],
  [WALLET]: ['wallets'],
  [OMBRIX]: ['ombrix'],
};

/** What must have arrived before anybody can say where a type would pay to. */
export const listsNeededBy = (type: number): PayoutList[] => [
  ...(OWN_LISTS[type] ?? []),
  ...(needsBoundAddress(type) ? (['addresses'] as const) : []),
];
