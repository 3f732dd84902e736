/*
 * Adds the parameters of the results screens to the app's `Routes` and ties each route name to a
 * screen that is imported on demand.
 */
import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

/** Finished matches, or settled outright markets. */
export type ResultTab = 'match' | 'outright';

/**
 * Merges with the interface of that module instead of replacing it.
 */
declare module '@/app/navigation/routes' {
  interface Routes {
    Result: undefined;
    DigitalListDetail: { lotteryId: number; categoryId: number };
    /** `sport` is an `engName`, as is `selectedSportFilter`. */
    SportDetail: { sport: string; type: ResultTab; gameId: number | string };
    SearchPage: { selectedSportFilter: string; selectedTab: ResultTab };
    Trend: { lotteryId: number; categoryId: number };
    /** How to read a trend chart. */
    Help: undefined;
  }
}

/**
 * The text beside each import is the name under which that module exports its screen, so renaming
 * the export means changing it here too.
 */
export const resultScreens: ScreenTable = {
  Result: lazyScreen(() => import('./ResultScreen'), 'ResultScreen'),
  DigitalListDetail: lazyScreen(() => import('./draws/DrawHistoryScreen'), 'DrawHistoryScreen'),
  SportDetail: lazyScreen(() => import('./sports/SportDetailScreen'), 'SportDetailScreen'),
  SearchPage: lazyScreen(() => import('./sports/ResultSearchScreen'), 'ResultSearchScreen'),
  Trend: lazyScreen(() => import('./trend/TrendScreen'), 'TrendScreen'),
  Help: lazyScreen(() => import('./trend/TrendHelpScreen'), 'TrendHelpScreen'),
};
