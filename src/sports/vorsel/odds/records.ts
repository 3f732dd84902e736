import type { Figure } from '@/app/lib/records';

/** The prices of one market under their odds keys, and its lines. A missing or empty price is closed. */
export type PriceRecord = Record<string, Figure | undefined>;

interface MatchFacts {
  scheduleId: number;
  matchName?: string;
  /** "YYYY-MM-DD HH:mm:ss" in the server's zone. */
  beginTime?: string;
  /** What is counted in place of goals. */
  gameType?: string;
  homeName?: string;
  guestName?: string;
  homeScore?: Figure;
  guestScore?: Figure;
  timer?: string;
  parlayMin?: Figure;
  parlayMax?: Figure;
}

/** A match of a list. */
export interface SportSchedule extends MatchFacts {
  games?: { gameId: Figure; isMaster?: string; odds?: Record<string, PriceRecord | undefined> }[];
}

export interface SportLeague {
  matchId: number;
  matchName?: string;
  schedules?: SportSchedule[];
}

/** One match with all its markets: by stage, then by odds type. */
export interface MatchRecord extends MatchFacts {
  matchId?: number;
  games?: Record<string, Record<string, PriceRecord[] | undefined> | undefined>;
}

interface OutrightGame {
  gameId: Figure;
  /** The market's title. */
  gameType?: string;
  odds?: Record<string, { team?: string; odds?: Figure }>;
}

export interface OutrightLeague {
  matchId: number;
  matchName?: string;
  games?: OutrightGame[];
}

/** By the first letter of their names. */
export type OutrightLeagues = Record<string, OutrightLeague[] | undefined>;

/** The least and the most that is staked at once, by league. */
export type LeagueLimits = Record<string, Figure[] | undefined>;

interface UserLimit {
  singleBetLimitMin?: Figure;
  singleBetLimitMax?: Figure;
  /** "true": the league's upper limit doesn't count for him. */
  danger?: string;
}

/** By play type, and under "parlay" and "outright". */
export type UserLimits = Record<string, UserLimit | undefined>;

export interface StakeLimits {
  betLimitMin: Figure;
  betLimitMax: Figure;
  userBetLimitInfo?: UserLimit;
  matchLimit: Figure[];
}

/** One price with all that a bet on it needs. */
export interface OddsEntry extends StakeLimits {
  /** Names this one price. The server knows the game by the part before the "-". */
  gameId: string;
  /** "/" while it is closed. */
  odds: string;
  oddsKey: string;
  oddsName: [upper: string, lower?: string];
  playType: string;
  oddsType: string;
  stage: string;
  scheduleId?: number;
  matchId?: number;
  /** Who gives the handicap: "H" at home, "C" the guest. */
  strong?: string;
  ratio?: Figure;
  ratioKey?: string;
}

/** A price on the slip, with where it was picked. */
export interface BettingInfo extends OddsEntry {
  /** Missing for an outright. */
  from?: 'allLeague' | 'singleLeague';
  /** The league, or on a match's own screen the match. */
  match: Partial<Omit<MatchRecord, 'games'>>;
  schedule?: SportSchedule;
  game?: OutrightGame;
}

export interface MatchQuery {
  eventType: string;
  sportType: string;
  sportId: number;
  scheduleId: number;
  playTypeGroup: string;
}

/** A tab of the header. */
export interface EventType {
  typeEngName: string;
  typeName?: string;
  all?: Figure;
  data: { engName: string; name: string; eventNum?: Figure }[];
}
