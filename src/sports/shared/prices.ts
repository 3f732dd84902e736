import Big from 'big.js';
import { decimal } from '@/app/lib/money';
import type { Figure } from '@/app/lib/records';

/** Only a number above 0 can be bet on. */
export const isPrice = (odds: unknown): odds is Figure =>
  (typeof odds === 'number' || typeof odds === 'string') && decimal(odds).gt(0);

/** Digits with at most one point and two decimals, above 0. */
export const isStake = (text: string) => /^\d+(\.\d{0,2})?$/.test(text) && decimal(text).gt(0);

/** Shared orders write play types with "_" between their words. */
export const plainPlayType = (playType: string) => playType.replace(/_(.)/g, (_, sign: string) => sign.toUpperCase());

/** Outside a parlay the odds of these don't hold the stake. */
const NET_ODDS_PLAY_TYPES = ['ftOu', 'ftHandicap', '1hOu', '1hHandicap', 'handicap', 'ou', 'ouPg', 'ouTeam'];

interface PricedLeg {
  odds?: Figure;
  playTypeKey: string;
}

const productOf = (legs: readonly Pick<PricedLeg, 'odds'>[]) =>
  legs.reduce((product, { odds }) => product.times(decimal(odds)), new Big(1));

/** The odds of legs together, cut after two decimals: never more than is paid. */
export const countOdds = (legs: readonly Pick<PricedLeg, 'odds'>[]): Big => productOf(legs).round(2, Big.roundDown);

/** What a bet wins beyond its stake, to the cent; 0 while a leg has no price. */
export function countWinMoney(stake: Figure, legs: readonly PricedLeg[], isParlay: boolean): Big {
  const [first] = legs;
  if (!first || !legs.every(({ odds }) => isPrice(odds))) return new Big(0);
  const odds = productOf(isParlay ? legs : [first]);
  const isNet = !isParlay && NET_ODDS_PLAY_TYPES.includes(plainPlayType(first.playTypeKey));
  return decimal(stake)
    .times(isNet ? odds : odds.minus(1))
    .round(2, Big.roundHalfUp);
}
