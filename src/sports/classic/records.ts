import type { Figure } from '@/app/lib/records';

/** The event types that change how things are shown and bet. The server may name others. */
export const IN_PLAY = 'in_play_now';
export const PARLAY = 'parlay';

export interface EventType {
  typeEngName: string;
  typeName?: string;
  eventNum?: number;
}

/** The fewest and the most legs of a parlay that holds this. */
interface ParlayBounds {
  parlayMin?: Figure;
  parlayMax?: Figure;
}

/** Prices by odds key, and the lines that they depend on. */
type OddsGroup = Record<string, Figure | undefined>;

/** One set of markets of a match. */
export interface ScheduleGame extends ParlayBounds {
  gameId?: Figure;
  gameType?: string;
  /** By play type. */
  odds?: Record<string, OddsGroup | undefined>;
}

export interface OutrightGame extends Omit<ScheduleGame, 'odds'> {
  /** By odds key. */
  odds?: Record<string, { team?: string; odds?: Figure } | undefined>;
}

export type Side = 'home' | 'guest';
export const SETS = ['1st', '2nd', '3rd', '4th', '5th'] as const;

type Count = 'Score' | 'Red' | `Score${(typeof SETS)[number]}` | 'PointScore' | 'SetScore' | 'GameScore';

/** A match, or its corners or cards, which are listed as a match of their own. */
export interface SportSchedule extends ParlayBounds, Partial<Record<`${Side}${Count}`, Figure>> {
  scheduleId?: Figure;
  homeName?: string;
  guestName?: string;
  /** "YYYY-MM-DD HH:mm:ss" in the server's zone. */
  beginTime?: string;
  inPlayNow?: string;
  /** The part of the match and its minute, with a blank between them. */
  timer?: string;
  neutral?: Figure;
  /** What is counted in place of goals. */
  gameType?: string;
  /** How many sets or frames it lasts at most. */
  best?: string;
  /** "h" or "c". */
  nowServer?: string;
  /** The main one first. */
  games?: ScheduleGame[];
}

/** A league with its matches, or in a list of outrights with its markets. */
export interface SportLeague {
  matchId?: Figure;
  matchName?: string;
  schedules?: SportSchedule[];
  games?: OutrightGame[];
  endTime?: string;
}

/** A leg of the slip: what is shown and sent for one chosen price. */
export interface SportSlipEntry extends ParlayBounds {
  gameId: Figure;
  playTypeKey: string;
  oddsKey: string;
  odds: Figure;
  /** For markets with a line: its name and its value, and of a handicap who gives it, "H" or "C". */
  ratioKey?: string;
  ratio?: Figure;
  strong?: string;
  scheduleId?: Figure;

  matchName?: string;
  homeName?: string;
  guestName?: string;
  /** The title of an outright; of a match, what is counted in place of goals, or the part that the bet is on. */
  gameType?: string;
  /** The market and the pick in words. */
  playType?: string;
  selectedName: string;
  /** The pick as it read before its line moved. */
  firstName?: string;
}

/** An order that somebody has shared in a chat hall. */
export interface SharedOrder {
  orderNo?: string;
  sportId?: Figure;
  eventType?: string;
  betInfo?: SharedLeg[];
}

export interface SharedLeg extends Partial<Omit<SportSlipEntry, 'playTypeKey' | 'playType'>> {
  /** The play type's key with "_" between its words. */
  playType?: string;
  playTypeName?: string;
  betInfoString?: string;
  team?: string;
}
