import type { Figure } from '@/app/lib/records';
import { OrderKind } from '@/app/session/moneyOrder';
import { isPrice } from './prices';

/** All bets on sports are of one kind: own and followed ones, from either section. */
export const sportsBets = new OrderKind('sports', { action: '投注', records: '注单', isBet: true });

/** Refusals that the sections deal with themselves. The global handler says nothing about the last two. */
export const BALANCE_TOO_LOW = 103001;
export const ODDS_CHANGED = 103012;
export const MARKET_CLOSED = 100009;

/** The terms at which a leg is to be had now. */
interface NewTerms {
  gameId?: Figure;
  odds: Figure;
  ratio?: Figure;
  strong?: string;
}

/**
 * What the server has said about a game, in one record or a list of them. The lone leg of a bet is also meant by a
 * record that names no game. A record without a price says nothing.
 */
export function newTermsFor(data: unknown, gameId: Figure, isLoneLeg = false): NewTerms | undefined {
  const records = [data].flat().filter((record): record is NewTerms => isPrice((record as NewTerms | undefined)?.odds));
  const own = records.find((record) => String(record.gameId) === String(gameId));
  return own ?? (isLoneLeg ? records.find((record) => (record.gameId ?? '') === '') : undefined);
}
