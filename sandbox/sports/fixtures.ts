import { DAY, MINUTE } from '../time';
import { type League, leagues, madeUpLeagues, type SportName } from './leagues';

/** Every pair of a league's teams plays once in a round. */
const ROUND = 20 * MINUTE;
export const MATCH_LENGTH = 10 * MINUTE;
/** Nothing is offered in the last moments of a match. */
const LAST_MOMENTS = 20_000;
/** The round of the server's start; those before it have results. */
const FIRST_ROUND = 10_000;

export type EventType = 'today' | 'early' | 'in_play_now' | 'parlay';

/** A match, or its corners or cards, which are listed as a match of their own. */
export interface Match {
  scheduleId: number;
  league: League;
  homeName: string;
  guestName: string;
  gameType: '' | '角球数' | '罚牌数';
  beginsAt: number;
  endsAt: number;
}

/** A place in the fixture list that every round fills with another match. */
interface Slot {
  league: League;
  pair: number;
  gameType: Match['gameType'];
}

export interface FixtureOptions {
  /** So many football matches more in every list but the one in play. */
  moreMatches?: number;
}

/**
 * Who plays when. The clock begins with the server: at its start every league has a match in play, and the next ones
 * begin five minutes later at the earliest.
 */
export class Fixtures {
  readonly leagues: League[];
  /** For tests: a price that has risen is refused too, although the bet would take it. */
  refusesRises = false;
  private readonly slots: Slot[];
  private readonly closedTypes = new Set<string>();
  private readonly suspended = new Set<number>();
  private readonly nudges = new Map<number, Nudge>();

  constructor(
    readonly startedAt: number,
    { moreMatches = 0 }: FixtureOptions = {},
  ) {
    this.leagues = [...leagues, ...madeUpLeagues(moreMatches)];
    this.slots = this.leagues.flatMap((league) => {
      const pairs = Array.from(
        { length: league.teams.length / 2 },
        (_, pair): Slot => ({ league, pair, gameType: '' }),
      );
      const sideMarkets = league === leagues[0] ? (['角球数', '罚牌数'] as const) : [];
      return [...pairs, ...sideMarkets.map((gameType) => ({ league, pair: 0, gameType }))];
    });
  }

  /** What can be bet on now. */
  listed(sport: SportName, eventType: EventType, now: number): Match[] {
    if (eventType === 'parlay') return [...this.listed(sport, 'today', now), ...this.listed(sport, 'early', now)];
    return this.placesOf(sport)
      .map((place) => {
        const begun = this.roundAt(place, now);
        if (eventType === 'in_play_now') return this.matchOf(place, begun);
        if (eventType === 'today') return this.matchOf(place, begun + 1);
        // One of the next three days, and the same match all day long.
        const day = Math.floor((now - this.startedAt) / DAY) + 2 + (place % 3);
        return this.matchOf(place, FIRST_ROUND + day * (DAY / ROUND));
      })
      .filter((match) => this.isOffered(match, now));
  }

  /** The matches that ended between two instants, the latest first. */
  finished(sport: SportName, from: number, to: number): Match[] {
    const matches = this.placesOf(sport).flatMap((place) => {
      const first = Math.max(0, this.roundAt(place, from - MATCH_LENGTH) + 1);
      const count = this.roundAt(place, to - MATCH_LENGTH) - first + 1;
      return Array.from({ length: Math.max(0, count) }, (_, round) => this.matchOf(place, first + round));
    });
    return matches.sort((one, other) => other.endsAt - one.endsAt);
  }

  /** Every match of a sport in one round. */
  round = (sport: SportName, round: number) => this.placesOf(sport).map((place) => this.matchOf(place, round));

  find(scheduleId: number): Match | undefined {
    const place = scheduleId % 1000;
    return scheduleId >= 1000 && this.slots[place] ? this.matchOf(place, Math.floor(scheduleId / 1000)) : undefined;
  }

  isOffered = (match: Match, now: number) => now < match.endsAt - LAST_MOMENTS && !this.suspended.has(match.scheduleId);

  isClosed = (eventType: string) => this.closedTypes.has(eventType);

  nudgeOf = (match: Match): Nudge => this.nudges.get(match.scheduleId) ?? {};

  // ---- For tests ----

  /** Lists and bets of an event type are refused, with the hours in which it is open. */
  close(eventType: EventType | 'outright') {
    this.closedTypes.add(eventType);
  }

  /** The match leaves the lists and takes no bet. */
  suspend(scheduleId: number) {
    this.suspended.add(scheduleId);
  }

  /** Moves all prices of a match, or its lines, by so much from what the clock says. */
  nudge(scheduleId: number, nudge: Nudge) {
    this.nudges.set(scheduleId, nudge);
  }

  /** Forgets all that tests have changed. */
  reset() {
    this.refusesRises = false;
    for (const changes of [this.closedTypes, this.suspended, this.nudges]) changes.clear();
  }

  private placesOf = (sport: SportName) =>
    this.slots.flatMap((slot, place) => (slot.league.sport === sport ? [place] : []));

  /** A league's first pair has begun one to three minutes before the server; the others follow in the second half. */
  private firstBegin({ league, pair }: Slot): number {
    const minutes = pair === 0 && league.id < 1000 ? -1 - (league.id % 3) : -11 - ((league.id + pair) % 4);
    return Math.floor(this.startedAt / 1000) * 1000 + minutes * MINUTE;
  }

  /** The last round that has begun in a slot. */
  private roundAt = (place: number, now: number) =>
    FIRST_ROUND + Math.floor((now - this.firstBegin(this.slots[place] as Slot)) / ROUND);

  private matchOf(place: number, round: number): Match {
    const slot = this.slots[place] as Slot;
    const { league, pair, gameType } = slot;
    const team = (seat: number) => league.teams[(seat + round) % league.teams.length] ?? '';
    const beginsAt = this.firstBegin(slot) + (round - FIRST_ROUND) * ROUND;
    return {
      scheduleId: round * 1000 + place,
      league,
      homeName: team(pair),
      guestName: team(league.teams.length - 1 - pair),
      gameType,
      beginsAt,
      endsAt: beginsAt + MATCH_LENGTH,
    };
  }
}

interface Nudge {
  price?: number;
  line?: number;
}
