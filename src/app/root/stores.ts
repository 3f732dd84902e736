import { accountStores } from '@/account/stores';
import type { Stores } from '@/app/lib/stores';
import { auth } from '@/app/session/auth';
import { coupon } from '@/app/session/coupon';
import { settings } from '@/app/session/settings';
import { trustDevice } from '@/app/session/trustDevice';
import { chatStores } from '@/chat/stores';
import { homeStores } from '@/home/stores';
import { lotteryStores } from '@/lottery/stores';
import { orderStores } from '@/orders/stores';
import { promotionStores } from '@/promotions/stores';
import { resultStores } from '@/results/stores';
import { securityStores } from '@/security/stores';
import { classicSportStores } from '@/sports/classic/stores';
import { popupQueue } from '@/ui/popups/popupQueue';
import { walletStores } from '@/wallet/stores';
import { appState } from './appStateStore';
import { versionCheckNotice } from './versionCheckStore';

const coreStores = {
  settings,
  auth,
  Init: appState,
  Coupon: coupon,
  modal: popupQueue,
  versionCheckNotice,
  trustDevice,
};

type CoreStores = typeof coreStores;

declare module '@/app/lib/stores' {
  interface Stores extends CoreStores {}
}

/** Every store by its key. A feature's stores are added by a line of its own. */
export const rootStores: Stores = {
  ...coreStores,
  ...accountStores,
  ...promotionStores,
  ...securityStores,
  ...walletStores,
  ...homeStores,
  ...resultStores,
  ...classicSportStores,
  ...lotteryStores,
  ...orderStores,
  ...chatStores,
};
