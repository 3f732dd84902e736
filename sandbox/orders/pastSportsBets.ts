/*
 * Makes up a history of sports bets from nothing but the given time and each bet's age, so the
 * same time gives the same bets. The age picks an ending from `ENDS`, `legOf` builds the legs to
 * match it, and the amounts follow from the odds of those legs. Stakes and winnings are in
 * thousandths of a yuan.
 */
import { sports } from '../site/sports';
import type { LegResult, SportsBet, SportsLeg } from '../sports/book';
import { leagues } from '../sports/leagues';
import { HOUR } from '../time';

/** Beyond the ids of the book. */
const FIRST_ID = 500_000;
/** An external platform's own sports section. */
const EXTERNAL = 801;

/** How a bet on the home side, which gives a quarter of a goal, comes out; and what one yuan comes back as. */
const ENDS: [LegResult, (odds: number) => number, [home: number, guest: number]?][] = [
  ['win', (odds) => odds, [2, 1]],
  ['lose', () => 0, [0, 2]],
  ['lose_half', () => 0.5, [1, 1]],
  ['win', (odds) => odds, [3, 0]],
  ['abnormal', () => 1],
];

function legOf(seed: number, beginsAt: number, result: LegResult, [home, guest]: number[] = []): SportsLeg {
  const { name, teams } = leagues[seed % 4] as (typeof leagues)[number];
  // The remainder by one less than the number of teams leaves a guest after the home side: with 4
  // teams, seed 5 starts at index 2 and takes the last two.
  const [homeName = '', guestName = ''] = teams.slice((seed % 3) % (teams.length - 1));
  // Odds run from 1.80 to 2.00; seed 3 gives 1.95. Without a score both results stay undefined.
  return {
    ...{ gameId: seed, leagueName: name, homeName, guestName, beginsAt, result },
    ...{ playType: 'ftHandicap', playTypeName: '让球', oddsKey: 'iorRh', pick: homeName, line: '0/0.5', strong: 'H' },
    odds: (180 + (seed % 5) * 5) / 100,
    finalScore: home === undefined ? undefined : { home, guest: guest ?? 0 },
    halfScore: home === undefined ? undefined : { home: Math.min(home, 1), guest: 0 },
  };
}

/** 26 of them, nine hours apart: every fourth a parlay, every seventh an outright, and the latest four still open. */
export const pastSportsBets = (now: number): SportsBet[] =>
  Array.from({ length: 26 }, (_, age) => {
    const placedAt = now - (age * 9 + 1) * HOUR;
    const [end, pays, score] = ENDS[age % ENDS.length] as (typeof ENDS)[number];
    // Open bets pass over the ending that their age would pick: no result, no score, no bonus.
    const waits = age < 4;
    const isParlay = age % 4 === 1;
    // A parlay comes first where both rules hold, as at age 17.
    const isOutright = !isParlay && age % 7 === 3;
    const isInPlay = !isParlay && !isOutright && !waits && age % 3 === 0;
    // A bet in play was placed 1395 seconds after the start, the same time that `inPlay` states
    // below.
    const beginsAt = waits ? now + 48 * HOUR : placedAt + (isInPlay ? -1_395_000 : HOUR);
    const first = waits ? legOf(age, beginsAt, 'wait') : legOf(age, beginsAt, end, score);
    if (isInPlay) first.inPlay = { seconds: 1395, period: '上半场', score: { home: 0, guest: 0 } };
    if (isOutright) Object.assign(first, OUTRIGHT);
    // The added legs win once the bet is over, so the first leg alone decides how it ends.
    const others = (isParlay ? [1, 2] : []).map((more) =>
      waits ? legOf(age + more, beginsAt, 'wait') : legOf(age + more, beginsAt, 'win', [1, 0]),
    );

    const stake = 12_500 + (age % 6) * 37_500;
    // Multiplies the stake by the factor and the odds of the other legs, then rounds to whole
    // cents. At age 5, 200000 × 1.80 × 1.85 × 1.90 is 1265400, so `toWin` is 1065400.
    const times = (factor: number) =>
      Math.round(others.reduce((sum, { odds }) => sum * odds, stake * factor) / 10) * 10;
    const status = waits ? 'wait' : end === 'abnormal' ? 'cancel' : 'settled';
    return {
      id: FIRST_ID + age,
      orderNo: `S${placedAt}${String(age).padStart(4, '0')}`,
      sportId: age % 3 === 2 ? EXTERNAL : (sports[0]?.id ?? 1),
      eventType: isParlay ? 'parlay' : isOutright ? 'outright' : isInPlay ? 'in_play_now' : 'today',
      ...{ placedAt, stake, discount: 0, toWin: times(first.odds) - stake, status },
      bonus: status === 'settled' ? times(pays(first.odds)) : 0,
      comment: status === 'cancel' ? '赛事腰斩，注单取消' : undefined,
      legs: [first, ...others],
    };
  });

/**
 * The undefined values are written out so that `Object.assign` clears the handicap and the scores.
 * `pick` isn't named, so the team from `legOf` stays.
 */
const OUTRIGHT: Partial<SportsLeg> = {
  ...{ playType: 'outright', playTypeName: '冠军', gameType: '联赛冠军', homeName: '', guestName: '' },
  ...{ line: undefined, strong: undefined, finalScore: undefined, halfScore: undefined },
};
