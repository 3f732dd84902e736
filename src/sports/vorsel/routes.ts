/*
 * Makes the section's screens known to the app's navigation in two places that must agree: the
 * declaration merges each route's params into the shared `Routes` type, and the table gives the
 * loader under the same name.
 */
import type { Sport } from '@/app/lib/records';
import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';
import type { MatchQuery } from './odds/records';

declare module '@/app/navigation/routes' {
  interface Routes {
    AllLeague: Sport;
    SingleLeague: MatchQuery;
    LeagueFilter: undefined;
    LeagueSearcher: undefined;
    /** `teamName`: of a league or a team. */
    LeagueSearchResult: { teamName: string; playTypeGroup?: string };
  }
}

/**
 * Each import waits inside a function, so naming a screen here doesn't load its module.
 */
export const vorselScreens: ScreenTable = {
  AllLeague: lazyScreen(() => import('./list/AllLeagueScreen'), 'AllLeagueScreen'),
  SingleLeague: lazyScreen(() => import('./match/SingleLeagueScreen'), 'SingleLeagueScreen'),
  LeagueFilter: lazyScreen(() => import('./list/LeagueFilterScreen'), 'LeagueFilterScreen'),
  LeagueSearcher: lazyScreen(() => import('./search/LeagueSearcherScreen'), 'LeagueSearcherScreen'),
  LeagueSearchResult: lazyScreen(() => import('./search/LeagueSearchResultScreen'), 'LeagueSearchResultScreen'),
};
