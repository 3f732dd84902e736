/** A number, its text, or a word in its place, such as "腰斩". */
export type ScoreField = number | string | null | undefined;

export type Side = 'home' | 'guest';

/** By side and period: `homeScore` is of the whole match, `homeScore1h` of its first half. */
export type Scores = Partial<Record<`${Side}Score${string}`, ScoreField>>;

export interface FinishedMatch extends Scores {
  gameId: number | string;
  /** "YYYY-MM-DD HH:mm:ss", as is a market's `endTime`. */
  beginTime?: string;
  /** Such as "角球数", where it isn't goals that were counted. */
  gameType?: string;
  homeName?: string;
  guestName?: string;
}

export interface SettledMarket {
  gameId: number | string;
  endTime?: string;
  gameType?: string;
  result?: string[];
}

/** A league with its matches, or a competition with its outright markets. */
export interface ResultGroup {
  matchName?: string;
  schedule?: FinishedMatch[];
  games?: SettledMarket[];
}

/** Of a match, or of an outright market. */
export interface ResultDetail {
  homeName?: string;
  guestName?: string;
  beginTime?: string;
  result?: Scores;
  matchName?: string;
  endTime?: string;
  gameType?: string;
  resultWhole?: { team?: string; win?: unknown }[];
}

/** What isn't a list holds nothing. */
export const entriesOf = <T>(list: T[] | undefined): T[] => (Array.isArray(list) ? list : []);
