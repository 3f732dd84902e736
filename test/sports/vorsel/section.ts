/*
 * Gives tests the betting section's stores with no screen rendered. sectionForTests registers Jest
 * hooks, so it must be called at the top of a file or describe, not inside a test. Each test gets
 * a fresh visit, open loads a list through it, and matchesOf and tap work on the list that open
 * answers.
 */
import { when } from 'mobx';
import { vorselFetch } from '@/sports/vorsel/fetchStore';
import { AllLeagueVisit } from '@/sports/vorsel/list/allLeagueVisit';
import { ALL_DAYS } from '@/sports/vorsel/list/dateChoices';
import type { MatchList } from '@/sports/vorsel/list/matchList';
import { singleLeague } from '@/sports/vorsel/match/singleLeagueStore';
import type { BettingInfo, EventType } from '@/sports/vorsel/odds/records';
import { vorselBet } from '@/sports/vorsel/slip/betStore';
import { bookmakerForTests, FOOTBALL } from '../support';

/** The section without its screens. */
export function sectionForTests() {
  const section = Object.assign(bookmakerForTests(), {
    visit: undefined as unknown as AllLeagueVisit,

    /** Answers the list of an event type, once it has loaded. */
    async open<List = MatchList>(eventType = 'today', sport = FOOTBALL) {
      const { visit } = section;
      visit.show(sport);
      await when(() => Boolean(visit.list));
      // The counts are searched only after the first list has arrived.
      visit.tabOnPress(visit.matchCount.find(({ typeEngName }) => typeEngName === eventType) as EventType);
      await section.loaded();
      return visit.list as List;
    },

    loaded: () => when(() => !section.visit.list?.pages.isLoading),
  });

  beforeEach(() => {
    section.visit = new AllLeagueVisit();
  });
  // These stores outlive a test, so what one leaves would reach the next.
  afterEach(() => {
    singleLeague.close();
    section.visit.close();
    vorselBet.clearParlayBetting();
    vorselBet.setIsAutoOdds(true);
    vorselFetch.updateParamDate(ALL_DAYS);
  });
  return section;
}

export const matchesOf = (list: MatchList) => list.parsedResult.flatMap(({ schedules }) => schedules);

/** Taps a price of a list's match. */
export function tap(list: MatchList, place: number, oddsKey = 'iorRh') {
  const entry = matchesOf(list)[place]?.games.find((one) => one.oddsKey === oddsKey) as BettingInfo;
  list.pick(entry.gameId);
  // A gameId of '12-3' gives the wireId '12'.
  return { ...entry, scheduleId: Number(entry.scheduleId), wireId: entry.gameId.split('-')[0] };
}
