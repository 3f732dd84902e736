/*
 * Adds the two rules screens to the typed routes and to a table that imports each through a
 * function, not at the top.
 */
import type { Sport } from '@/app/lib/records';
import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    /**
     * A sport is optional on both routes, so the screens must cope without one.
     */
    SportPlayRule: { ballType?: Sport } | undefined;
    SportsRules: { ballType?: Sport } | undefined;
  }
}

export const sportRuleScreens: ScreenTable = {
  SportPlayRule: lazyScreen(() => import('./SportPlayRuleScreen'), 'SportPlayRuleScreen'),
  SportsRules: lazyScreen(() => import('./SportsRulesScreen'), 'SportsRulesScreen'),
};
