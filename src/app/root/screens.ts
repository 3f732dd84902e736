import { when } from 'mobx';
import { accountScreens } from '@/account/routes';
import { agentScreens } from '@/agent/routes';
import type { RouteName } from '@/app/navigation/routes';
import type { ScreenTable } from '@/app/navigation/screens';
import { lazyScreen } from '@/app/navigation/screens';
import { chatScreens } from '@/chat/routes';
import { home } from '@/home/homeTab/homeStore';
import { homeScreens } from '@/home/routes';
import { lotteryScreens } from '@/lottery/routes';
import { orderScreens } from '@/orders/routes';
import { promotionScreens } from '@/promotions/routes';
import { resultScreens } from '@/results/routes';
import { securityScreens } from '@/security/routes';
import { classicSportScreens } from '@/sports/classic/routes';
import { sportRuleScreens } from '@/sports/rules/routes';
import { vorselScreens } from '@/sports/vorsel/routes';
import { walletScreens } from '@/wallet/routes';

/** Every screen by its route. A feature's screens are added by a line of its own. */
export const screens: ScreenTable = {
  Guide: lazyScreen(() => import('./GuideScreen'), 'GuideScreen'),
  ...accountScreens,
  ...homeScreens,
  ...lotteryScreens,
  ...securityScreens,
  ...walletScreens,
  ...orderScreens,
  ...resultScreens,
  ...classicSportScreens,
  ...vorselScreens,
  ...sportRuleScreens,
  ...chatScreens,
  ...agentScreens,
  ...promotionScreens,
};

const LIKELY: RouteName[] = ['DeepLottery', 'FlatLottery', 'Lobby', 'Login', 'Member'];
const WHEN_HOME_HAS_SETTLED = 1000;

/**
 * Fetches what most players open next, once the home tab has its games: a bad line is theirs first. Returns a function
 * that calls it off.
 */
export function prefetchLikelyScreens(): () => void {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const fetchAll = () => {
    for (const name of LIKELY) screens[name]?.prefetch?.();
  };
  const stopWaiting = when(
    () => !home.listLoading,
    () => {
      timer = setTimeout(fetchAll, WHEN_HOME_HAS_SETTLED);
    },
  );
  return () => {
    stopWaiting();
    clearTimeout(timer);
  };
}
