import type { Figure } from '@/app/lib/records';
import { isPrice, plainPlayType } from '@/sports/shared/prices';
import type { OutrightGame, ScheduleGame, Side, SportSchedule, SportSlipEntry } from '../records';

/** One thing that can be bet on in every match. Its cell, its entry in the slip and its words all follow from this. */
export interface MarketOutcome {
  playTypeKey: string;
  oddsKey: string;
  /** The market in words. */
  playType: string;
  /** Whose it is, and what it is called beside or in place of that name. */
  side?: Side;
  label?: string;
  /** The members of its odds group that hold its line, and who gives a handicap. */
  ratioKey?: string;
  strongKey?: string;
  /** The bounds of a parlay are those of its game, not of its match. */
  hasOwnBounds?: boolean;
}

const known = new Map<string, MarketOutcome>();

type Terms = Omit<MarketOutcome, 'playTypeKey' | 'playType'>;

/** Begins a market. Returns a function that adds an outcome to it. */
function market(playTypeKey: string, playType: string, common?: Partial<Terms>) {
  return (oddsKey: string, terms: Partial<Terms>): MarketOutcome => {
    const outcome = { playTypeKey, playType, oddsKey, ...common, ...terms };
    known.set(`${playTypeKey}/${oddsKey}`, outcome);
    return outcome;
  };
}

/** Money line, handicap and over/under. The first half of football has keys of its own: `iorHmh` for `iorMh`. */
function mainMarkets([moneyLine, handicap, overUnder]: [string, string, string], isHalf = false) {
  const key = (name: string) => (isHalf ? `iorH${name.toLowerCase()}` : `ior${name}`);
  const half = isHalf ? 'h' : '';
  const win = market(moneyLine, '独赢');
  const cover = market(handicap, '让球', { ratioKey: `${half}ratio`, strongKey: `${half}strong` });
  const total = market(overUnder, '大小');
  return {
    homeWins: win(key('Mh'), { side: 'home' }),
    draw: win(key('Mn'), { label: '和局' }),
    guestWins: win(key('Mc'), { side: 'guest' }),
    homeCovers: cover(key('Rh'), { side: 'home' }),
    guestCovers: cover(key('Rc'), { side: 'guest' }),
    over: total(key('Ouc'), { label: '大', ratioKey: `${half}ratioO` }),
    under: total(key('Ouh'), { label: '小', ratioKey: `${half}ratioU` }),
  };
}

export const FULL_TIME = mainMarkets(['ft1x2', 'ftHandicap', 'ftOu']);
export const FIRST_HALF = mainMarkets(['1h1x2', '1hHandicap', '1hOu'], true);
export const OTHER_SPORTS = mainMarkets(['1x2', 'handicap', 'ou']);

const oddEven = market('ftOe', '单双');
export const ODD = oddEven('iorEoo', { label: '单' });
export const EVEN = oddEven('iorEoe', { label: '双' });

/** Over and under on what each side scores by itself. */
function sideTotals(playTypeKey: string, words: string[]) {
  const total = market(playTypeKey, words.join(''));
  const ofSide = (side: Side, sign: string) => ({
    over: total(`iorOu${sign}o`, { side, label: '大', ratioKey: `ratioOu${sign}o` }),
    under: total(`iorOu${sign}u`, { side, label: '小', ratioKey: `ratioOu${sign}u` }),
  });
  return { words, home: ofSide('home', 'h'), guest: ofSide('guest', 'c') };
}

type SideTotals = ReturnType<typeof sideTotals>;

/** By the id of the sport that has them. */
export const SIDE_TOTALS: Record<number, SideTotals | undefined> = {
  2: sideTotals('ouTeam', ['球队', '得分', '大小']),
  7: sideTotals('ouPg', ['球员', '局数', '大小']),
};

const upTo = (count: number) => Array.from({ length: count }, (_, number) => number);

/** Wins by these scores, the winner's figure first, for either side. */
function winningScores(score: ReturnType<typeof market>, wins: [number, number][]) {
  const ends = (home: number, guest: number) => score(`iorH${home}c${guest}`, { label: `${home}-${guest}` });
  return { ends, home: wins.map(([won, lost]) => ends(won, lost)), guest: wins.map(([won, lost]) => ends(lost, won)) };
}

function correctScores(playTypeKey: string, playType: string, mostGoals: number) {
  const score = market(playTypeKey, playType, { hasOwnBounds: true });
  const wins = upTo(mostGoals + 1).flatMap((won) => upTo(won).map((lost): [number, number] => [won, lost]));
  const { ends, home, guest } = winningScores(score, wins);
  const draws = upTo(mostGoals + 1).map((goals) => ends(goals, goals));
  return { home, guest, draws, other: score('iorOvh', { label: '其它' }) };
}

export type CorrectScores = ReturnType<typeof correctScores>;
export const FULL_TIME_SCORES = correctScores('ftCorrectScore', '波胆(全)', 4);
export const FIRST_HALF_SCORES = correctScores('1hCorrectScore', '波胆(半)', 3);

const setWins = [2, 3].flatMap((won) => upTo(won).map((lost): [number, number] => [won, lost]));
export const SET_SCORES = winningScores(market('correctScore', '波胆'), setWins);

const halfAndFull = market('htFt', '半场/全场', { hasOwnBounds: true });
const LEADS: Record<string, string> = { h: '主', n: '和', c: '客' };

/** In the two lines of their grid. */
export const HALF_AND_FULL = ['hh hn nh nn hc', 'ch cn cc nc'].map((line) =>
  line
    .split(' ')
    .map((leads) => halfAndFull(`iorF${leads}`, { label: [...leads].map((lead) => LEADS[lead]).join('/') })),
);

function totalGoals(playTypeKey: string, labels: Record<string, string>) {
  const total = market(playTypeKey, '总入球', { hasOwnBounds: true });
  return Object.entries(labels).map(([oddsKey, label]) => total(oddsKey, { label }));
}

export const TOTAL_GOALS = {
  全场: totalGoals('ftTotalGoals', { iorT01: '0-1', iorT23: '2-3', iorT46: '4-6', iorOver: '7+' }),
  半场: totalGoals('1hTotalGoals', { iorHt0: '0', iorHt1: '1', iorHt2: '2', iorHtov: '3+' }),
};

type Line = Pick<SportSlipEntry, 'ratio' | 'strong'>;

/** What stands beside a price: its label and its line. A handicap shows on the side that gives it. */
export function hintOf({ side, label = '', strongKey }: MarketOutcome, { ratio = '', strong }: Line): string {
  const showsLine = !strongKey || strong === (side === 'home' ? 'H' : 'C');
  return showsLine ? `${label}${ratio}` : '';
}

function pickText(outcome: MarketOutcome, leg: Line & Pick<SportSlipEntry, 'homeName' | 'guestName'>): string {
  const hint = hintOf(outcome, leg);
  if (!outcome.side) return hint;
  const team = leg[`${outcome.side}Name`] ?? '';
  if (outcome.strongKey) return `${team} ${hint}`;
  return hint ? `${team}-${hint}` : team;
}

/** Where a price stands in a list. */
export interface Offer {
  matchName?: string;
  schedule: SportSchedule;
  game: ScheduleGame;
}

/** What a tap on a cell puts into the slip; nothing where it has no price. */
export function entryOf(outcome: MarketOutcome, { matchName, schedule, game }: Offer): SportSlipEntry | undefined {
  const { playTypeKey, playType, oddsKey, ratioKey, strongKey } = outcome;
  const { gameId } = game;
  const group = game.odds?.[playTypeKey] ?? {};
  const odds = group[oddsKey];
  if (!isPrice(odds) || gameId === undefined) return undefined;
  const { scheduleId, homeName, guestName } = schedule;
  const { parlayMin, parlayMax } = outcome.hasOwnBounds ? game : schedule;
  const line = { ratioKey, ratio: ratioKey && group[ratioKey], strong: strongKey && String(group[strongKey] ?? '') };
  // What is counted in place of goals, and the part of the match, as the list names them.
  const gameType = [...new Set([schedule.gameType, game.gameType])].filter(Boolean).join(' ');
  const words = { matchName, homeName, guestName, gameType, playType };
  const selectedName = pickText(outcome, { ...words, ...line });
  return { gameId, playTypeKey, oddsKey, odds, ...line, scheduleId, parlayMin, parlayMax, ...words, selectedName };
}

/** The contestants of an outright that have a price. */
export function outrightEntries(matchName: string | undefined, game: OutrightGame): SportSlipEntry[] {
  const { gameId, gameType, parlayMin, parlayMax } = game;
  const common = { playTypeKey: 'outright', playType: '冠军', matchName, gameType, parlayMin, parlayMax };
  return Object.entries(game.odds ?? {}).flatMap(([oddsKey, { team = '', odds } = {}]) =>
    isPrice(odds) && gameId !== undefined ? [{ ...common, gameId, oddsKey, odds, selectedName: team }] : [],
  );
}

export const isSameLine = (one: Line, other: Line) =>
  String(one.ratio ?? '') === String(other.ratio ?? '') && (one.strong ?? '') === (other.strong ?? '');

const outcomeOfLeg = ({ playTypeKey, oddsKey }: SportSlipEntry) =>
  known.get(`${plainPlayType(playTypeKey)}/${oddsKey}`);

/** Who gets a handicap reads it in the opponent's cell. This is for one that stands in no cell that he has seen. */
function handicapReceived(outcome: MarketOutcome, line: Line): string {
  const { ratio = '' } = line;
  if (!outcome.strongKey || ratio === '' || hintOf(outcome, line)) return '';
  return Number(ratio) === 0 ? '0' : `+${ratio}`;
}

/** A leg at another price or line. Its words always tell the line that would be bet. */
export function atTerms(leg: SportSlipEntry, terms: Line & { odds: Figure }): SportSlipEntry {
  const moved = { ...leg, ...terms };
  if (isSameLine(leg, moved)) return moved;
  const outcome = outcomeOfLeg(leg);
  if (outcome && !outcome.ratioKey) return moved;
  const { firstName = leg.selectedName } = leg;
  const { ratio = '' } = moved;
  if (!outcome) return { ...moved, firstName, selectedName: `${firstName} ${ratio}` };
  return { ...moved, selectedName: pickText(outcome, moved) + handicapReceived(outcome, moved) };
}

/** A leg's market with its half, which the market's name may lack. */
export const marketOf = ({ playTypeKey, playType = '' }: SportSlipEntry) =>
  playTypeKey.startsWith('1h') && !playType.includes('半') ? `上半场${playType}` : playType;

/** Somebody else's pick with its line, where its words lack it: no list has shown it to the follower. */
export function inFullWords(leg: SportSlipEntry): SportSlipEntry {
  const { selectedName } = leg;
  const outcome = outcomeOfLeg(leg);
  const line = outcome ? handicapReceived(outcome, leg) : '';
  const lacksLine = line !== '' && !selectedName.trim().endsWith(String(leg.ratio));
  return lacksLine ? { ...leg, selectedName: `${selectedName.trim()} ${line}` } : leg;
}
