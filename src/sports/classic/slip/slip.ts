import { actionBound, computed, makeObservable, observable, observableRef } from 'mobx';
import type { SportSlipEntry } from '../records';

export const FIRST_STAKE = '10';

/** The same outcome of the same game, whatever its price is by now. */
const isSamePick = (one: SportSlipEntry, other: SportSlipEntry) =>
  String(one.gameId) === String(other.gameId) && one.oddsKey === other.oddsKey && one.playTypeKey === other.playTypeKey;

/** A bet before it is sent: the section's own, or an order that is followed. */
export class Slip {
  /** As it is typed. */
  betAmount = FIRST_STAKE;
  /** Odds that have become better are taken without a question. */
  isAutoOdds = true;

  constructor(public betInfo: readonly SportSlipEntry[] = []) {
    makeObservable(this, {
      betInfo: observableRef,
      betAmount: observable,
      isAutoOdds: observable,
      isEmpty: computed,
      parlayHint: computed,
      setBetAmount: actionBound,
      setAutoOddsStatus: actionBound,
      changeBetInfo: actionBound,
    });
  }

  get isEmpty(): boolean {
    return this.betInfo.length === 0;
  }

  /** Why its legs make no parlay; empty when they do. A leg that names no most may be meant for none. */
  get parlayHint(): string {
    const least = Math.max(...this.betInfo.map(({ parlayMin }) => Number(parlayMin) || 0));
    const most = Math.min(...this.betInfo.map(({ parlayMax }) => Number(parlayMax) || 0));
    if (this.betInfo.length < least) return `最少串${least}关`;
    return this.betInfo.length > most ? `最大串${most}关` : '';
  }

  isActive = (pick: SportSlipEntry) => this.betInfo.some((leg) => isSamePick(leg, pick));

  /** It holds these picks and no others. */
  holdsJust = (picks: readonly SportSlipEntry[]) => picks.length === this.betInfo.length && picks.every(this.isActive);

  setBetAmount(betAmount: string) {
    this.betAmount = betAmount;
  }

  setAutoOddsStatus(isAutoOdds: boolean) {
    this.isAutoOdds = isAutoOdds;
  }

  changeBetInfo(betInfo: readonly SportSlipEntry[]) {
    this.betInfo = betInfo;
  }

  clearBetInfo = () => this.changeBetInfo([]);

  updateActiveIdBetInfoByIndex = (index: number) =>
    this.changeBetInfo(this.betInfo.filter((_, place) => place !== index));

  remove = (picks: readonly SportSlipEntry[]) =>
    this.changeBetInfo(this.betInfo.filter((leg) => !picks.some((pick) => isSamePick(leg, pick))));
}
