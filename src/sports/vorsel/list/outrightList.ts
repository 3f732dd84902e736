/*
 * Loads the outright markets of one sport and lays them out as flat rows under their letters. The
 * server files leagues by letter; `load` flattens them into a plain list that remembers the
 * letter, `parsedResult` joins the pieces of each league and converts them, and `list` groups them
 * by letter again. The query is just the sport type, so a change of sport is what makes the list
 * outdated. Loaded leagues also go to the slip to update the prices held there.
 */
import { makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import { LeagueFolds } from '@/sports/shared/leagueFolds';
import { vorselFetch } from '../fetchStore';
import { entriesOf, type FiledLeague, matchListChampionConverstion } from '../odds/converters';
import type { BettingInfo, OutrightLeagues } from '../odds/records';
import { vorselBet } from '../slip/betStore';
import { EventPages } from './eventPages';

export type OutrightRow = { key: string; letter: string } & (
  | { kind: 'letter' }
  | { kind: 'league'; matchId: number; title?: string }
  | { kind: 'game'; title?: string; isFirst: boolean }
  | { kind: 'team'; entry: BettingInfo; isLast: boolean }
);

const OUTRIGHTS = { playTypeGroup: 'outright', eventType: 'outright', order: 'time_asc', pageAll: 0 };

/** The outright markets of the present sport, by letter. Order, day and league choice don't count here. */
export class OutrightList {
  readonly folds = new LeagueFolds();
  readonly pages = new EventPages<FiledLeague, string>({
    // The server counts these pages from 0, up to `totalPage`.
    async load(sportType, number, { quiet }) {
      // `EventPages` counts from 1, so its page 1 is sent as 0. With a `totalPage` of 2 the pages
      // 0, 1 and 2 are loaded, and page 2 is the last.
      const page = number - 1;
      const reply = await vorselFetch.fetchEvents<OutrightLeagues>({ ...OUTRIGHTS, sportType, page }, quiet);
      // The reply is keyed by letter, and the letter would be lost in flattening, so it is copied
      // onto each league. A reply without a result gives an empty page.
      const leagues = Object.entries(reply.result ?? {}).flatMap(([letter, filed]) =>
        asList(filed).map((league) => ({ ...league, letter })),
      );
      return { rows: leagues, isLast: page >= Number(reply.totalPage ?? 0) };
    },
    onLoaded: (leagues) => vorselBet.updateBettingInfo(entriesOf(matchListChampionConverstion(vorselFetch, leagues))),
    renewsFirstPage: true,
  });

  constructor() {
    makeAutoObservable(this, { folds: false, pages: false }, { autoBind: true });
  }

  /** A league that comes twice, in pieces or again on the next page, is one card with the markets of both. */
  get parsedResult() {
    const leagues = new Map<number, FiledLeague>();
    for (const league of this.pages.leagues) {
      const before = leagues.get(league.matchId)?.games ?? [];
      // Keyed by `gameId`, markets 1 and 2 followed by 2 and 3 become 1, 2, 3, with the later copy
      // of 2 in the place of the first.
      const games = new Map([...before, ...(league.games ?? [])].map((game) => [game.gameId, game]));
      // Title and letter come from the latest piece, while the league keeps the place where it
      // first came.
      leagues.set(league.matchId, { ...league, games: [...games.values()] });
    }
    return matchListChampionConverstion(vorselFetch, [...leagues.values()]);
  }

  get letters(): string[] {
    // The letters are sorted here because leagues of a later page may belong to a letter before
    // those already loaded.
    return [...new Set(this.parsedResult.map(({ firstCharacter }) => firstCharacter))].sort();
  }

  /** Letters, leagues, markets and teams laid out flat. */
  get list(): OutrightRow[] {
    const rows: OutrightRow[] = [];
    for (const letter of this.letters) {
      rows.push({ kind: 'letter', key: `letter${letter}`, letter });
      for (const { firstCharacter, matchId, matchName, schedules } of this.parsedResult) {
        if (firstCharacter !== letter) continue;
        rows.push({ kind: 'league', key: `league${matchId}`, letter, matchId, title: matchName });
        // The bottom team of the league's last market, found by identity below. It stays undefined
        // for a league without markets.
        const last = schedules.at(-1)?.games.at(-1);
        // A folded league walks an empty array, so only its heading row remains.
        for (const [place, market] of (this.folds.isOpen(matchId) ? schedules : []).entries()) {
          rows.push({ kind: 'game', key: market.scheduleId, letter, title: market.gameType, isFirst: place === 0 });
          for (const entry of market.games) {
            rows.push({ kind: 'team', key: entry.gameId, letter, entry, isLast: entry === last });
          }
        }
      }
    }
    return rows;
  }

  open(): Promise<void> {
    return this.pages.open(vorselFetch.sportType);
  }

  get isOutdated(): boolean {
    return !this.pages.shows(vorselFetch.sportType);
  }

  /** The server takes outrights as early single bets. */
  pick(entry: BettingInfo) {
    const sportId = vorselFetch.updatedSportType?.id;
    // No bet is added while the sport is unknown or the list still belongs to another sport.
    if (sportId !== undefined && !this.isOutdated) vorselBet.addBetting(entry, { eventType: 'early', sportId });
  }
}
