import type { Sport } from '@/app/lib/records';
import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    SportsMain: Sport;
    League: Sport & { eventType: string };
    /** The slip's parlay, or with `isFollow` the order that a chat hall has left with `sportBet.follow`. */
    ParlayOrder: Sport & { isFollow?: boolean };
  }
}

export const classicSportScreens: ScreenTable = {
  SportsMain: lazyScreen(() => import('./main/SportsMainScreen'), 'SportsMainScreen'),
  League: lazyScreen(() => import('./main/LeagueScreen'), 'LeagueScreen'),
  ParlayOrder: lazyScreen(() => import('./parlay/ParlayOrderScreen'), 'ParlayOrderScreen'),
};
