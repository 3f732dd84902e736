import { accountScreens } from '@/account/routes';
import type { ScreenTable } from '@/app/navigation/screens';
import { lazyScreen } from '@/app/navigation/screens';
import { homeScreens } from '@/home/routes';
import { lotteryScreens } from '@/lottery/routes';
import { securityScreens } from '@/security/routes';

/** Every screen by its route. A feature's screens are added by a line of its own. */
export const screens: ScreenTable = {
  Guide: lazyScreen(() => import('./GuideScreen'), 'GuideScreen'),
  ...accountScreens,
  ...homeScreens,
  ...lotteryScreens,
  ...securityScreens,
};
