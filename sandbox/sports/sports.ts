import type { Feature, World } from '../feature';
import { Bookmaker } from './bets';
import { type FixtureOptions, Fixtures } from './fixtures';
import { emblemTable, listRoutes } from './lists';
import { pitchPage } from './pitchPage';
import { vorselRoutes } from './vorsel';

/** Matches on the clock, their lists, and bets on them. Tests close, suspend and move things through `fixtures`. */
export function startSports(world: World, options?: FixtureOptions) {
  const fixtures = new Fixtures(world.control.now(), options);
  const bookmaker = new Bookmaker(fixtures, world);
  const feature: Feature = {
    routes: {
      ...listRoutes(fixtures),
      ...vorselRoutes(fixtures),
      'api/Events/refreshOddsMulti': bookmaker.presentTerms,
      'api/Order/bet': (call) => ({ orderNo: bookmaker.place(call).orderNo }),
      'api_talvix/interactiveHall/sportsFollowBet': (call) => ({ orderNo: bookmaker.follow(call).orderNo }),
    },
    settle: bookmaker.settle,
    page: (path) => (path === 'VorselVideoBackground.html' ? pitchPage : undefined),
    files: (path) => (path === 'upload/sports/icon.json' ? emblemTable(fixtures) : undefined),
  };
  return { ...feature, fixtures, bookmaker };
}
