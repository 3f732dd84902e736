import type { Account } from '../accounts';
import { disc } from '../site/pictures';

/** Where one player's withdrawals can go. A card's or an Alipay account's `id` is that of the binding. */
interface Payouts {
  cards: { id: number; bankId: number; number: string; branch: string }[];
  alipays: { id: number; account: string }[];
  /** `bankId` is a wallet's or a chain's. */
  addresses: { bankId: number; address: string }[];
  ombrix?: { id: number; phone: string; address: string };
}

const payouts = new WeakMap<Account, Payouts>();

export function payoutsOf(account: Account): Payouts {
  const own = payouts.get(account) ?? { cards: [], alipays: [], addresses: [] };
  payouts.set(account, own);
  return own;
}

export const BANKS = [
  { id: 1, name: '江南商业银行', image: disc('bank', '0f6397') },
  { id: 2, name: '华岳银行', image: disc('bank', 'c77700') },
  { id: 3, name: '北辰储蓄银行', image: disc('bank', '5856d6') },
  { id: 4, name: '东海沿江农村商业银行股份有限公司', image: disc('bank', '2da05a') },
  { id: 5, name: '西岭村镇银行', image: '' },
];

export const WALLETS = [
  { id: 11, name: '云帆钱包', image: disc('wallet', '0e86e3') },
  { id: 12, name: '星桥钱包', image: disc('wallet', '7a5bb0') },
];

export const CHAINS = [
  { id: 21, name: 'TRC20' },
  { id: 22, name: 'ERC20' },
];

export const PICTURES = {
  alipay: disc('wallet', '0e86e3'),
  usdt: disc('gem', '2da05a'),
  ombrix: disc('wallet', 'ed7841'),
};
