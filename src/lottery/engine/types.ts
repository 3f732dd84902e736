import type { Switch } from '@/app/lib/records';

// What the lottery stores, pickers and screens share. "Deep" plays are picked in rows or typed in and counted by a bet
// rule; "flat" plays (Mark Six and PC egg) are options that are picked one by one or combined.

/** The three hints of a play; any of them may be empty. */
export interface RuleTexts {
  tips: string;
  example: string;
  help: string;
}

// ---- The built-in tables ----

/** A picker row as the layout table gives it. */
export interface LayoutRow {
  /** "" for a row without a title. */
  label: string;
  content: readonly string[];
  /** The quick tools 全 大 小 单 双 清. */
  tools: boolean;
  /** The die face behind each item, where an item shows a pair or a triple ("11", "111"). */
  values?: readonly number[];
}

interface PositionBox {
  title: string;
  label: readonly string[];
}

/** One play of the layout table: picker rows, or typed entry, or a flat option. */
export interface LayoutEntry {
  name: string;
  select?: readonly LayoutRow[];
  input?: true;
  /** Typed entry: the numbers that a bet may use. Flat number plays: the numbers that become options. */
  content?: readonly string[];
  checkbox?: PositionBox;
}

type CountType =
  | 'MULTIPLY'
  | 'MULTIPLY_CHUANGUAN'
  | 'PLUS'
  | 'COMBINATION'
  | 'PERMUTATION'
  | 'REPEAT'
  | 'FIXED'
  | 'RENXUAN'
  | 'SELECTALL'
  | 'DOUBLENUMBER'
  | 'SPECIAL';

export type FixedCountName = 'hezhi0to27' | 'hezhi0to18' | 'kuadu1' | 'kuadu2' | 'sanxingBaodan' | 'erxingBaodan';

/** How the picks of a play turn into bets. */
export interface BetRule {
  countType: CountType;
  /** A list: how many picks of each row one bet takes. A number: how many numbers one typed bet has. */
  format: number | readonly number[] | readonly (readonly number[])[];
  coefficient?: number;
  /** The numbers of one bet all differ. */
  unique?: boolean;
  /** Typed numbers have two digits each. */
  doubleNumber?: boolean;
  /** The order of a typed bet's numbers doesn't matter. */
  sort?: boolean;
  /** A typed bet of one number throughout is not valid. */
  unRepeatNumber?: 1;
  /** A typed bet holds exactly one number twice. */
  repeatNumber?: 1;
  /** How many of the ticked positions one bet covers. */
  positions?: number;
  /** The row whose picks are taken one at a time. */
  combinationIndexInRepeatType?: 0 | 1;
  fixed?: FixedCountName;
  flat?: boolean;
  sortResult?: boolean;
  /** Every picker row is an order of its own. */
  concat?: 'separate';
  positionText?: readonly string[];
}

// ---- The play configuration ----

/** A picker row on screen. */
export interface PickerRow extends LayoutRow {
  /** The places of the picked items in `content`, in picking order. */
  selected: number[];
}

/** A play as the server sends it; `mergeLotteryData` adds the hints and what the layout table knows. */
export interface Play {
  playId: number;
  label: string;
  /** After the merge the key of its bet rule. */
  name: string;
  /** The key of the play in the layout table. */
  aliasName?: string;
  /** One number, or several joined by ",". */
  maxOdds: string;
  minOdds: string;
  maxRebate?: number | string;
  defaultRebate?: number | string;
  selected?: Switch;
  tips?: string;
  example?: string;
  help?: string;
  /** The rows of a play that is picked. */
  select?: PickerRow[];
  /** Set on a play that is typed in. */
  input?: true;
  content?: readonly string[];
  checkbox?: PositionBox;
}

interface PlayGroup {
  label: string;
  method: Play[];
}

export interface PlayType {
  label: string;
  name: string;
  selected?: Switch;
  hasContent?: boolean;
  detail: PlayGroup[];
  /** By play id; gone after the merge. */
  rule?: Record<string, Partial<RuleTexts>>;
}

/** The play configuration of one lottery. */
export interface PlayConfig {
  categoryId: number;
  name?: string;
  layout: PlayType[];
  liveUriRtmp?: string;
  liveUriHls?: string;
  liveUriHlsForMobile?: string;
  /** How many seconds the broadcast of a draw lasts. */
  liveDelayTime?: number;
  liveCycle?: string;
}

// ---- Flat plays ----

/** An option of a flat group. In 正码过关 it is a row whose `method` holds the choices. */
export interface FlatOption {
  label: string;
  selected: boolean;
  name?: string;
  playId?: number;
  maxOdds?: string;
  method?: FlatOption[];
}

/** What a flat picker shows and counts. */
export interface FlatGroup {
  label: string;
  /** The toneless pinyin of the label. */
  name: string;
  rule: RuleTexts;
  method: FlatOption[];
  /** Set on the groups whose options share one play. */
  playId?: number;
  maxOdds?: string;
}

/** A play type in the form that the flat pickers use. */
export interface FlatType {
  label: string;
  name: string;
  selected: boolean;
  detail: FlatGroup[];
}

// ---- What counting gives ----

/** The picked item texts of each picker row, or the text as typed. */
export type DeepSelection = string | string[][];

/** A random bet: item texts for each row, or a typed bet; with the ticked positions where the play has them. */
export interface RandomPick {
  select: DeepSelection;
  position: string[];
}

/** What is picked, counted: what the betting store holds between two picks. */
export interface PickCount {
  count: number;
  /** `count` times the odds of the best outcome; with `spRules` the odds of one bet. */
  max: number;
  spRules: boolean;
  /** Deep plays: what was picked or typed. */
  selection: DeepSelection;
  /** Deep plays: the ticked positions. */
  position: string[];
  /** Flat plays: the options of each bet. */
  combines: FlatOption[][];
}

/** The part of a deep pick that makes one order. */
export interface DeepOrder {
  count: number;
  /** The order's `content`. */
  content: string;
  /** The line that the slip shows. */
  line: string;
}

// ---- Orders ----

/** An order of the slip, sent as it stands. */
export interface BetOrder {
  lotteryId: number | string;
  /** One play, or several ids joined by ",". */
  playId: number | string;
  methodName?: string;
  unitPrice: string;
  mode: 1;
  rebatePoint: 0;
  stakeCount: number;
  totalPrice: number | string;
  content: string;
  name: string;
  count: number;
  amount: number | string;
  /** The lines that the slip shows. */
  nums: string[];
  /** Deep plays: `content` once more. */
  _content?: string;
  /** The positions of an any-position play, joined by ",". */
  position?: string;
  /** The saved play that this order is linked to. */
  collectionId?: number | string;
}

/** An issue of a chase. */
export interface ChasePlanRow {
  issueNo: string;
  /** How many times the slip is bet on it. */
  multiple: number | string;
}

/** A saved play as the server keeps it. */
export interface StoredPlay {
  id: number | string;
  playId: number | string;
  content: string;
  amount: number;
}

export interface SavedPlay extends StoredPlay {
  playName: string;
  subPlayName: string;
  fullPlayName: string;
}

/** What the play-id table tells about a play of Mark Six. */
interface PlayNames {
  playName: string;
  subPlayName: string;
  /** The `name` of the play type that holds the play. */
  layoutName: string;
  label: string;
}

export type PlayIdMapping = Record<string, PlayNames>;
