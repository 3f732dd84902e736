import { DAY } from '../time';
import type { Fixtures, Match } from './fixtures';
import { chance, type League } from './leagues';
import { pointsOf, type Score, type Stage, setsToWin, shareGone, spanOf, strengthOf } from './scores';

/** Prices by odds key, and the lines that they depend on. A price that isn't offered is the empty text. */
export type OddsGroup = Record<string, string>;

/** One set of markets of a match. A football game holds those of the first half beside those of the whole match. */
interface Game {
  gameId: number;
  gameType: string;
  stage: Stage;
  isMaster: boolean;
  /** By play type. */
  odds: Record<string, OddsGroup>;
}

/** How often prices move, before a match and in it. */
const STEP = { before: 180_000, inPlay: 30_000 };

/** What is still to be expected of a stage, and how prices are written. */
interface View {
  soFar: Score;
  toCome: Score;
  /** Lines stand so much further out than those that would be even. */
  shift: number;
  /** Lines lie between two halves, such as "0.5/1". */
  isSplit: boolean;
  /** The price of an outcome with this chance. Those of lines are `net`: quoted without the stake. */
  price(chance: number, net?: boolean): string;
}

const sum = ([home, guest]: Score) => home + guest;
const expected = ({ soFar, toCome }: View): Score => [soFar[0] + toCome[0], soFar[1] + toCome[1]];
const toHalves = (value: number) => Math.round(value * 2) / 2;
const written = (line: number, view: View) => (view.isSplit ? `${line}/${line + 0.5}` : String(line));

/** The chance that what is expected to lie `ahead` above a line ends above it. */
const above = (ahead: number, view: View) => 1 / (1 + Math.exp((-1.7 * ahead) / Math.sqrt(sum(view.toCome) + 0.1)));

/** The chance of so many goals more. */
function goals(count: number, mean: number): number {
  if (count <= 0) return count === 0 ? Math.exp(-mean) : 0;
  return (goals(count - 1, mean) * mean) / count;
}

function moneyLine(view: View, hasDraw: boolean): OddsGroup {
  const [home, guest] = expected(view);
  const margin = hasDraw ? 0.5 : 0;
  const [wins, loses] = [above(home - guest - margin, view), above(guest - home - margin, view)];
  return { iorMh: view.price(wins), iorMc: view.price(loses), ...(hasDraw && { iorMn: view.price(1 - wins - loses) }) };
}

function handicap(view: View): OddsGroup {
  const [home, guest] = expected(view);
  const line = toHalves(Math.abs(home - guest)) + view.shift;
  const covers = above(home - guest + (home >= guest ? -line : line), view);
  const strong = home >= guest ? 'H' : 'C';
  return { iorRh: view.price(covers, true), iorRc: view.price(1 - covers, true), ratio: written(line, view), strong };
}

function overUnder(view: View, total: number) {
  const line = Math.max(0.5, toHalves(total)) + view.shift;
  const chanceOver = above(total - line, view);
  return { over: view.price(chanceOver, true), under: view.price(1 - chanceOver, true), line: written(line, view) };
}

function totals(view: View): OddsGroup {
  const { over, under, line } = overUnder(view, sum(expected(view)));
  return { iorOuc: over, iorOuh: under, ratioO: line, ratioU: line };
}

function sideTotals(view: View): OddsGroup {
  const sides = (['h', 'c'] as const).flatMap((side, place) => {
    const { over, under, line } = overUnder(view, expected(view)[place] ?? 0);
    return [
      [`iorOu${side}o`, over],
      [`iorOu${side}u`, under],
      [`ratioOu${side}o`, line],
      [`ratioOu${side}u`, line],
    ];
  });
  return Object.fromEntries(sides);
}

const oddEven = (view: View): OddsGroup => ({ iorEoo: view.price(0.49), iorEoe: view.price(0.51) });

function correctScore(view: View, most: number): OddsGroup {
  const group: OddsGroup = {};
  let other = 1;
  for (let home = 0; home <= most; home += 1) {
    for (let guest = 0; guest <= most; guest += 1) {
      const likely = goals(home - view.soFar[0], view.toCome[0]) * goals(guest - view.soFar[1], view.toCome[1]);
      group[`iorH${home}c${guest}`] = view.price(likely);
      other -= likely;
    }
  }
  return { ...group, iorOvh: view.price(other) };
}

/** `ranges` are odds keys with the most goals that they take; the last one takes all that are more. */
function totalGoals(view: View, ranges: Record<string, number>): OddsGroup {
  let count = 0;
  const prices = Object.entries(ranges).map(([key, most]) => {
    let likely = 0;
    for (; count <= most; count += 1) likely += goals(count - sum(view.soFar), sum(view.toCome));
    return [key, view.price(likely)];
  });
  return Object.fromEntries(prices);
}

function halfAndFull(view: View): OddsGroup {
  const usual = { hh: 0.25, hn: 0.05, hc: 0.03, nh: 0.14, nn: 0.15, nc: 0.11, ch: 0.03, cn: 0.05, cc: 0.19 };
  return Object.fromEntries(Object.entries(usual).map(([sides, likely]) => [`iorF${sides}`, view.price(likely)]));
}

function setScores(view: View, sets: number): OddsGroup {
  const [home, guest] = expected(view);
  const wins = above(home - guest, view);
  const scores = Array.from({ length: sets }, (_, lost) => [
    [`iorH${sets}c${lost}`, view.price(wins / sets)],
    [`iorH${lost}c${sets}`, view.price((1 - wins) / sets)],
  ]);
  return Object.fromEntries(scores.flat());
}

/** The first half names its keys otherwise: `iorRh` is `iorHrh`, `ratio` is `hratio`. */
const ofFirstHalf = (group: OddsGroup): OddsGroup =>
  Object.fromEntries(
    Object.entries(group).map(([key, value]) => [
      key.startsWith('ior') ? `iorH${key.slice(3).toLowerCase()}` : `h${key}`,
      value,
    ]),
  );

function footballMarkets(whole: View, half: View | undefined, isMain: boolean): Game['odds'] {
  const lines = {
    ftHandicap: handicap(whole),
    ftOu: totals(whole),
    ...(half && { '1hHandicap': ofFirstHalf(handicap(half)), '1hOu': ofFirstHalf(totals(half)) }),
  };
  if (!isMain) return lines;
  return {
    ...lines,
    ft1x2: moneyLine(whole, true),
    ftOe: oddEven(whole),
    ftCorrectScore: correctScore(whole, 4),
    ftTotalGoals: totalGoals(whole, { iorT01: 1, iorT23: 3, iorT46: 6, iorOver: 20 }),
    ...(half && {
      '1h1x2': ofFirstHalf(moneyLine(half, true)),
      '1hCorrectScore': correctScore(half, 3),
      '1hTotalGoals': totalGoals(half, { iorHt0: 0, iorHt1: 1, iorHt2: 2, iorHtov: 20 }),
      htFt: halfAndFull(whole),
    }),
  };
}

/** The games of the sports that have one for each stage, with the part of the match that a stage is expected to take. */
const STAGES = {
  basketball: [
    ['ft', '全场', 1],
    ['1h', '上半场', 0.5],
    ['1q', '第一节', 0.25],
    ['4q', '第四节', 0.25],
  ],
  tennis: [
    ['ft', '全场', 1],
    ['1st', '第一盘', 0.38],
  ],
  snooker: [['ft', '全场', 1]],
} satisfies Record<string, [Stage, string, number][]>;

/** What is offered on a match now. Under `inParlay` every price holds the stake. A stage that is over has no markets. */
export function gamesOf(fixtures: Fixtures, match: Match, now: number, inParlay: boolean): Game[] {
  const { scheduleId, league } = match;
  const nudge = fixtures.nudgeOf(match);
  const step = now < match.beginsAt ? STEP.before : STEP.inPlay;
  const pricedAt = fixtures.startedAt + Math.floor((now - fixtures.startedAt) / step) * step;

  const price = (likely: number, net = false) => {
    if (likely < 0.0002 || likely > 0.94) return '';
    const withStake = Math.min(150, 0.97 / likely) + (nudge.price ?? 0);
    return (net && !inParlay ? withStake - 1 : withStake).toFixed(2);
  };
  const viewOf = (stage: Stage, part: number, shift = 0): View | undefined => {
    const [from, to] = spanOf(match, stage);
    const left = Math.min(1, (to - shareGone(match, pricedAt)) / (to - from));
    const toCome = strengthOf(match).map((all, side) => {
      const mood = (chance(scheduleId, pricedAt - fixtures.startedAt, side) - 0.5) * Math.sqrt(all) * 0.2;
      return (all + mood) * part * left;
    }) as Score;
    const view = {
      soFar: pointsOf(match, stage, pricedAt),
      toCome,
      shift: shift + (nudge.line ?? 0),
      isSplit: shift >= 1,
    };
    return left > 0 ? { ...view, price } : undefined;
  };
  const game = (place: number, stage: Stage, gameType: string, odds: Game['odds']): Game[] => [
    { gameId: scheduleId * 100 + place, gameType, stage, isMaster: place === 0, odds },
  ];

  if (league.sport === 'football') {
    const shifts = league.isHot && !match.gameType ? [0, 0.5, 1] : [0];
    return shifts.flatMap((shift, place) => {
      const whole = viewOf('ft', 1, shift);
      const isMain = place === 0 && !match.gameType;
      return whole ? game(place, 'ft', match.gameType, footballMarkets(whole, viewOf('1h', 0.5, shift), isMain)) : [];
    });
  }
  return STAGES[league.sport].flatMap(([stage, title, part], place) => {
    const view = viewOf(stage, part);
    if (!view) return [];
    return game(place, stage, title, {
      '1x2': moneyLine(view, false),
      handicap: handicap(view),
      ou: totals(view),
      ...(league.sport === 'basketball' && { oe: oddEven(view), ouTeam: sideTotals(view) }),
      ...(league.sport === 'tennis' && { ouPg: sideTotals(view) }),
      ...(league.sport === 'tennis' && stage === 'ft' && { correctScore: setScores(view, setsToWin(match)) }),
    });
  });
}

export const scheduleIdOf = (gameId: number) => Math.floor(gameId / 100);

/** A market on a league's whole season. */
interface Outright {
  gameId: number;
  gameType: string;
  league: League;
  endsAt: number;
  odds: Record<string, { team: string; odds: string }>;
}

const SEASON = 30 * DAY;

export function outrightsOf(fixtures: Fixtures, league: League): Outright[] {
  const titles = league.isHot ? ['冠军', '最后一名'] : ['冠军'];
  return titles.map((gameType, place) => {
    const gameId = league.id * 10 + place;
    const entries = league.teams.map((team, seat) => {
      // One of them is out of the race.
      const odds = seat === 3 ? '0.00' : (2 + chance(gameId, seat) * league.teams.length * 2).toFixed(2);
      return [`ior${seat + 1}`, { team, odds }];
    });
    return { gameId, gameType, league, endsAt: fixtures.startedAt + SEASON, odds: Object.fromEntries(entries) };
  });
}
