import type { Account } from '../accounts';

export type LegResult = 'wait' | 'win' | 'win_half' | 'lose' | 'lose_half' | 'back' | 'abnormal';

export interface Score {
  home: number;
  guest: number;
}

/** One pick of a bet, at the terms on which it was accepted. */
export interface SportsLeg {
  gameId: number;
  leagueName: string;
  /** Both empty for an outright. */
  homeName: string;
  guestName: string;
  /** Epoch milliseconds. */
  beginsAt: number;
  /** The market's key, "outright" for an outright, and what players call it. */
  playType: string;
  playTypeName: string;
  oddsKey: string;
  /** What was picked, in words, without its line. */
  pick: string;
  /** The handicap or total, where the market has one. */
  line?: string;
  /** Who gives the handicap: "H" at home, "C" the guest. */
  strong?: string;
  /** The title of an outright, or what else the market is on than the goals or points of the whole match. */
  gameType?: string;
  odds: number;
  /** How the match stood, for a pick made while it was played. */
  inPlay?: { seconds: number; period: string; score: Score };
  result: LegResult;
  halfScore?: Score;
  finalScore?: Score;
}

/** A single with one leg, a parlay with more. Money is in thousandths. */
export interface SportsBet {
  id: number;
  orderNo: string;
  sportId: number;
  eventType: string;
  placedAt: number;
  stake: number;
  /** What a coupon took off the stake. */
  discount: number;
  /** What it wins at best, beyond the stake. */
  toWin: number;
  status: 'wait' | 'settled' | 'cancel';
  /** What was paid out, the stake included. */
  bonus: number;
  /** Why it was cancelled. */
  comment?: string;
  legs: SportsLeg[];
}

/** Everybody's sports bets. Both sports sections write into it; records, hall and agents read. It moves no money. */
export class SportsBook {
  private readonly bets = new WeakMap<Account, SportsBet[]>();
  private lastId = 0;

  /** Newest first. */
  of(account: Account): SportsBet[] {
    return this.bets.get(account) ?? [];
  }

  add(account: Account, terms: Omit<SportsBet, 'id' | 'orderNo'>): SportsBet {
    this.lastId += 1;
    const bet = { ...terms, id: this.lastId, orderNo: `S${terms.placedAt}${String(this.lastId).padStart(4, '0')}` };
    this.bets.set(
      account,
      [bet, ...this.of(account)].sort((one, other) => other.placedAt - one.placedAt),
    );
    return bet;
  }
}
