/*
 * Loads the matches of the section's query page by page and turns them into flat rows for drawing.
 * `EventPages` keeps the raw leagues together with the query they were loaded for, and everything
 * shown is derived from that pair: `parsedResult` converts it, then `list` narrows it to the
 * chosen tab and the open leagues. Changing a tab or folding a league therefore sends no request.
 * Each load also passes its leagues to the slip, so that prices already picked there follow the
 * list.
 */
import { makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import { LeagueFolds } from '@/sports/shared/leagueFolds';
import { type ListQuery, vorselFetch } from '../fetchStore';
import { entriesOf, matchListCommonConverstion } from '../odds/converters';
import type { BettingInfo, SportLeague, SportSchedule } from '../odds/records';
import { vorselBet } from '../slip/betStore';
import { EventPages } from './eventPages';

export type MatchRow =
  | { kind: 'league'; key: string; matchId: number; title?: string }
  | { kind: 'match'; key: string; schedule: SportSchedule; entries: BettingInfo[]; isLast: boolean };

/** The matches of the section's present query, with the prices of one play type. */
export class MatchList {
  /** The odds type of the chosen tab. */
  purePlayTypeKey = 'handicap';

  readonly folds = new LeagueFolds();
  readonly pages = new EventPages<SportLeague, ListQuery>({
    async load(query, page, { fromFirst, quiet }) {
      // Page 3 alone is asked for as `{ pageAll: 0, page: 3 }`, and a reload of everything up to
      // it as `{ pageAll: 3, page: 3 }`.
      const asked = { pageAll: fromFirst ? page : 0, page };
      const { result, totalPage = 1 } = await vorselFetch.fetchEventList(query, asked, quiet);
      // Without a `totalPage` in the reply the default of 1 makes page 1 the last one, so no
      // further page is asked for.
      return { rows: asList(result), isLast: page >= Number(totalPage) };
    },
    onLoaded(leagues, query) {
      // With an empty slip there is nothing to update, and the conversion is spared.
      if (vorselBet.bettingInfoArray.length === 0) return;
      vorselBet.updateBettingInfo(entriesOf(matchListCommonConverstion(vorselFetch, query, leagues)));
    },
  });

  constructor() {
    makeAutoObservable(this, { folds: false, pages: false }, { autoBind: true });
  }

  /** What `open` would ask for now. */
  get wanted(): ListQuery {
    return vorselFetch.queryEventsListParam;
  }

  get parsedResult() {
    const { query, leagues } = this.pages;
    // The leagues are converted with the query they were loaded for, not with `wanted`, which may
    // have moved on already.
    return query ? matchListCommonConverstion(vorselFetch, query, leagues) : [];
  }

  /** Leagues and their matches laid out flat. What two pages hold shows once. */
  get list(): MatchRow[] {
    // A `Map` keeps the place of the first insertion, so a match that comes again on page 2 stays
    // where page 1 put it but takes the newer schedule and prices.
    const leagues = new Map<number, { title?: string; matches: Map<number, [SportSchedule, BettingInfo[]]> }>();
    for (const { matchId, matchName, schedules } of this.parsedResult) {
      const league = leagues.get(matchId) ?? { title: matchName, matches: new Map() };
      leagues.set(matchId, league);
      for (const { schedule, games } of schedules) {
        const entries = games.filter(({ oddsType }) => oddsType === this.purePlayTypeKey);
        // A match without prices of the chosen type gets no row, though its league keeps its
        // heading.
        if (entries.length > 0) league.matches.set(schedule.scheduleId, [schedule, entries]);
      }
    }
    return [...leagues].flatMap(([matchId, { title, matches }]): MatchRow[] => [
      { kind: 'league', key: `league${matchId}`, matchId, title },
      ...(this.folds.isOpen(matchId) ? [...matches.values()] : []).map(([schedule, entries], place) => ({
        kind: 'match' as const,
        key: `${matchId}/${schedule.scheduleId}`,
        schedule,
        entries,
        isLast: place === matches.size - 1,
      })),
    ]);
  }

  open(): Promise<void> {
    return this.pages.open(this.wanted);
  }

  get isOutdated(): boolean {
    return !this.pages.shows(this.wanted);
  }

  selectTab(purePlayTypeKey: string) {
    this.purePlayTypeKey = purePlayTypeKey;
  }

  /** A tap on a price. The list of another query, about to go, takes none. */
  pick(gameId: string) {
    // The search covers all play types of the loaded matches, not just the rows of the present
    // tab.
    const entry = entriesOf(this.parsedResult).find((one) => one.gameId === gameId);
    const sportId = vorselFetch.updatedSportType?.id;
    if (!entry || sportId === undefined || this.isOutdated) return;
    vorselBet.addBetting(entry, { eventType: vorselFetch.eventType, sportId });
  }
}
