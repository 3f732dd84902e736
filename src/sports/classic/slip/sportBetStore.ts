import type { Figure } from '@/app/lib/records';
import { PARLAY, type SharedOrder, type SportSlipEntry } from '../records';
import { Slip } from './slip';

export interface FollowedOrder {
  order: SharedOrder;
  hallId: Figure;
}

/** A pick with its terms: two taps mean the same only while the price stands. */
const selectionKey = ({ oddsKey, playTypeKey, odds, gameId, ratio = '', strong = '' }: SportSlipEntry) =>
  [oddsKey, playTypeKey, odds, gameId, ratio, strong].join('-');

const isSame = (one?: Figure, other?: Figure) => one !== undefined && String(one) === String(other);

/** The slip of the classic section. It belongs to the visit, not to a user: who logs in to bet finds it again. */
class SportBetStore extends Slip {
  /** Left here by a chat hall for the parlay screen, which takes it away when it closes. */
  followed: FollowedOrder | undefined;

  /** The key of the cell that was tapped for each game. A refresh changes the leg, and the list may not know yet. */
  private tapped = new Map<string, string>();

  get activeId(): string[] {
    return this.betInfo.map(selectionKey);
  }

  follow = (followed: FollowedOrder | undefined) => {
    this.followed = followed;
  };

  /** A single holds one pick, a parlay one of each match. A tap on a pick takes it back, or takes its new terms. */
  onSelectedBet = (entry: SportSlipEntry, eventType: string) => {
    const key = selectionKey(entry);
    const game = String(entry.gameId);
    const held = this.betInfo.find((leg) => isSame(leg.gameId, game));
    const takesBack = held !== undefined && (this.activeId.includes(key) || this.tapped.get(game) === key);
    const others = this.betInfo.filter((leg) => leg !== held && !isSame(leg.scheduleId, entry.scheduleId));
    if (this.isEmpty) this.tapped.clear();
    this.tapped.set(game, key);
    this.changeBetInfo([...(eventType === PARLAY ? others : []), ...(takesBack ? [] : [entry])]);
  };
}

export const sportBet = new SportBetStore();
