import { recharge } from './recharge/rechargeStore';
import { withDraw } from './withdraw/withDrawStore';

export const walletStores = { recharge, withDraw };

type WalletStores = typeof walletStores;

declare module '@/app/lib/stores' {
  interface Stores extends WalletStores {}
}
