/*
 * Turns a sports bet into the two shapes that clients read: a nested one with number codes for
 * lists, and a flat one with results as text. Both find the sport and write the handicap through
 * the same helpers, and both turn thousandths into yuan. The bet itself is left unchanged.
 */
import { sports } from '../site/sports';
import type { LegResult, Score, SportsBet, SportsLeg } from '../sports/book';
import { writtenTime } from '../time';

/**
 * The filter of the order list compares with these codes too, so a change here also changes what
 * it finds.
 */
export const ORDER_STATUS = { wait: -1, settled: 2, cancel: 3 };
const LEG_STATUS: Record<LegResult, number> = {
  abnormal: -1,
  wait: 0,
  lose: 1,
  win: 2,
  back: 3,
  lose_half: 4,
  win_half: 5,
};
/**
 * An event type without an entry is listed as 1.
 */
const EVENT_TYPES: Record<string, number> = { in_play_now: 2, early: 3, today: 4, outright: 5 };

/**
 * Undefined for a sport that isn't in the list; its English name is then written as 'Arena'.
 */
const sportOf = ({ sportId }: SportsBet) => sports.find(({ id }) => id === sportId);

/** The records write a sport's English name with a capital. */
export const sportNameOf = (sport?: { name: string; engName: string }) => ({
  ch: sport?.name,
  en: (sport?.engName || 'arena').replace(/^./, (first) => first.toUpperCase()),
});

/** Thousandths as yuan with two decimals. */
export const cents = (thousandths: number) => (thousandths / 1000).toFixed(2);

/** The handicap as the picked side has it. */
function lineOf({ line = '', strong, oddsKey }: SportsLeg) {
  if (!strong || !line || line === '0') return line;
  // `strong` is the side that gives the handicap. With 'H', the key 'iorRh' ends in the same
  // letter and gets '-0/0.5'; a key for the other side gets '+0/0.5'.
  return `${oddsKey.endsWith(strong.toLowerCase()) ? '-' : '+'}${line}`;
}

/** An order as the lists have it. */
export function listForm(bet: SportsBet) {
  // Reads the bet as well as the leg, because a cancelled bet marks all its legs as abnormal,
  // whatever their own results.
  const legForm = (leg: SportsLeg) => ({
    eventType: leg.playType === 'outright' ? EVENT_TYPES.outright : (EVENT_TYPES[bet.eventType] ?? 1),
    sportName: sportNameOf(sportOf(bet)),
    leagueName: { ch: leg.leagueName },
    matchName: { ch: leg.homeName ? `${leg.homeName} VS ${leg.guestName}` : leg.leagueName },
    marketName: { ch: leg.playType === 'outright' ? leg.gameType : `${leg.gameType ?? ''} ${leg.playTypeName}`.trim() },
    betName: { ch: leg.pick, baseLine: lineOf(leg) },
    odds: leg.odds,
    isWin: bet.status === 'cancel' ? LEG_STATUS.abnormal : LEG_STATUS[leg.result],
    comment: bet.comment ?? '',
    matchStartTime: writtenTime(leg.beginsAt),
    betMatch: {
      time: leg.inPlay?.seconds ?? 0,
      period: { ch: leg.inPlay?.period ?? '' },
      score: leg.inPlay?.score ?? { home: 0, guest: 0 },
    },
    currentMatch: { score: leg.finalScore ?? { home: '', guest: '' } },
  });
  // `orderIsWin` is -1 until the bet is settled, then 2 if the bonus covers at least the stake
  // less the discount, else 1. A stake of 12500 that comes back as 6250 is thus a 1. The winning
  // bonus is text with two decimals, the other two amounts are numbers.
  return {
    orderId: bet.id,
    orderNo: bet.orderNo,
    orderCreateTime: writtenTime(bet.placedAt),
    orderParlay: bet.legs.length,
    orderStatus: ORDER_STATUS[bet.status],
    orderIsWin: bet.status !== 'settled' ? -1 : bet.bonus >= bet.stake - bet.discount ? 2 : 1,
    orderTotalAmount: bet.stake / 1000,
    orderWinningBonus: cents(bet.bonus),
    orderBetBonus: bet.toWin / 1000,
    detail: bet.legs.map(legForm),
  };
}

/**
 * A missing score gives empty text, which keeps it apart from a real 0:0.
 */
const scoreText = (score?: Score) => (score ? `${score.home}:${score.guest}` : '');

/**
 * `ratio` has the handicap without a sign, `betInfoString` with the sign of the picked side.
 */
const flatLeg = (leg: SportsLeg) => ({
  matchName: leg.leagueName,
  homeName: leg.homeName,
  guestName: leg.guestName,
  gameType: leg.gameType ?? '',
  playTypeName: leg.playTypeName,
  betInfoString: `${leg.pick} ${lineOf(leg)}`.trim(),
  ratio: leg.line ?? '',
  odds: leg.odds,
  calculateResult: leg.result,
  beginTime: writtenTime(leg.beginsAt),
});

/** The older form: a single bet is its own leg. */
export function flatForm(bet: SportsBet) {
  // A bet must have at least one leg. In a parlay the first one fills the top level, and `betInfo`
  // repeats it along with the others.
  const leg = bet.legs[0] as SportsLeg;
  const sport = sportOf(bet);
  // `bonusNoPrincipal` goes below zero for a loss: a stake of 12500 without a bonus gives -12.5.
  // Open and cancelled bets have 0.
  return {
    ...flatLeg(leg),
    orderNo: bet.orderNo,
    sportId: bet.sportId,
    sportEngName: sport?.engName,
    sportName: sport?.name,
    playType: leg.playType,
    inPlayNow: leg.inPlay ? 'yes' : 'no',
    result: leg.playType === 'outright' ? (leg.result === 'win' ? [leg.pick] : []) : scoreText(leg.finalScore),
    '1hResult': scoreText(leg.halfScore),
    betAmount: bet.stake / 1000,
    couponDiscount: bet.discount / 1000,
    toWin: bet.toWin / 1000,
    rebateAmount: 0,
    rebateRatio: 0,
    bonus: bet.bonus / 1000,
    bonusNoPrincipal: bet.status === 'settled' ? (bet.bonus - bet.stake) / 1000 : 0,
    betTime: writtenTime(bet.placedAt),
    betInfo: bet.legs.length > 1 ? bet.legs.map(flatLeg) : undefined,
  };
}
