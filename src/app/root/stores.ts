import { addStores } from '@/app/lib/stores';
import { interactionHallNavigation } from '@/app/navigation/interactionHallNavigation';
import { auth } from '@/app/session/auth';
import { coupon } from '@/app/session/coupon';
import { settings } from '@/app/session/settings';
import { trustDevice } from '@/app/session/trustDevice';
import { home } from '@/home/homeTab/homeStore';
import { popupQueue } from '@/ui/popups/popupQueue';
import { appState } from './appStateStore';
import { versionCheckNotice } from './versionCheckStore';

/** The store map as a start finds it. A feature's stores join it when the first of their readers is loaded. */
export const rootStores = addStores({
  settings,
  auth,
  Init: appState,
  Coupon: coupon,
  modal: popupQueue,
  versionCheckNotice,
  trustDevice,
  home,
  interactionHallNavigation,
});

type RootStores = typeof rootStores;

declare module '@/app/lib/stores' {
  interface Stores extends RootStores {}
}
