import { decimal } from '@/app/lib/money';
import type { Figure } from '@/app/lib/records';
import { newTermsFor } from '@/sports/shared/sportsBets';
import { wireGameId } from '../odds/converters';
import { hasLine, nameAtLine } from '../odds/oddsNames';
import type { BettingInfo } from '../odds/records';
import { makeDisplayInfoObj } from './displayInfo';

/** A bet as the player has confirmed it. Whatever becomes of the slip afterwards doesn't touch it. */
export interface ConfirmedBet {
  entries: BettingInfo[];
  eventType: string;
  sportId: number;
  betAmount: string;
  autoOdds: 'yes' | 'no';
  couponId: Figure;
}

function legOf(entry: BettingInfo) {
  const { odds, oddsKey, playType, scheduleId, ratio, strong, matchId, oddsType, ratioKey, stage } = entry;
  const gameId = wireGameId(entry);
  return { gameId, odds, oddsKey, playType, scheduleId, ratio, strong, matchId, oddsType, ratioKey, stage };
}

export const sportBetRequest = ({ entries, ...terms }: ConfirmedBet) => ({
  ...terms,
  betInfo: JSON.stringify(entries.map(legOf)),
});

/** A team's total goes without its line, so nothing but its price tells the server which one he has seen. */
export const isHeldByPrice = (entries: BettingInfo[]) => entries.some(({ oddsType }) => oddsType === 'ouTeam');

interface MovedLeg {
  was: BettingInfo;
  now: BettingInfo;
  hasNewLine: boolean;
}

/** The legs that the `data` of a refusal names, at their new terms. */
export function movedLegs({ entries }: ConfirmedBet, data: unknown): MovedLeg[] {
  return entries.flatMap((was) => {
    const terms = newTermsFor(data, wireGameId(was));
    if (!terms) return [];
    const { ratio } = terms;
    const strong = (was.strong && terms.strong) || was.strong;
    const oddsName = hasLine(ratio) && nameAtLine(was, ratio, strong);
    const now = { ...was, odds: String(terms.odds), ...(oddsName && { ratio, strong, oddsName }) };
    return { was, now, hasNewLine: now.oddsName[1] !== was.oddsName[1] };
  });
}

/** Nobody needs to be asked: a price has risen, none has fallen, and all lines stand. */
export function isBetterOffer(moved: MovedLeg[]): boolean {
  const rise = ({ was, now }: MovedLeg) => decimal(now.odds).cmp(decimal(was.odds));
  return moved.some((leg) => rise(leg) > 0) && moved.every((leg) => rise(leg) >= 0 && !leg.hasNewLine);
}

/**
 * All that the player is asked to agree to. A bare price would pass for that of whatever he sees: unless it
 * `isEvident` which pick is meant, each is named, by its match where it names no team.
 */
export function offerOf(moved: MovedLeg[], isEvident: boolean) {
  const [first, ...others] = moved.map(({ now, hasNewLine }) => {
    const { battleDescription = '', selectedTeamName } = makeDisplayInfoObj(now);
    const needsMatch = !isEvident && now.oddsName[0] === '-';
    const pick = needsMatch ? `${battleDescription}：${selectedTeamName}` : selectedTeamName;
    return { odds: now.odds, pick: isEvident && !hasNewLine ? undefined : pick };
  });
  return first && { ...first, others: others.map(({ pick, odds }) => `${pick} @${odds}`) };
}

export const atNewTerms = (bet: ConfirmedBet, moved: MovedLeg[]): ConfirmedBet => ({
  ...bet,
  entries: bet.entries.map((entry) => moved.find(({ was }) => was === entry)?.now ?? entry),
});
