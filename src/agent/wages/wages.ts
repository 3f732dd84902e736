/*
 * Loads wage levels and past periods as whole lists, finds the level an agent has reached, and
 * writes a period as text. Period bounds are multiplied by 1000 before they are turned into dates;
 * a missing, zero or non-finite bound becomes blank, so a period without both reads "-".
 */
import { decimal } from '@/app/lib/money';
import { wholeList } from '@/app/lib/pagedList';
import { serverDate } from '@/app/lib/serverTime';
import { post } from '@/app/net/httpClient';
import type { WageLevel, WagePeriod, WageTypeEntry } from '../records';

type WageType = WageTypeEntry['type'] | undefined;

export const wageLevels = (type: WageType) => wholeList(() => post<WageLevel[]>('GETCURWAGELEVEL', { type }));

export const wageHistory = (type: WageType) => wholeList(() => post<WagePeriod[]>('GETWAGELIST', { type }));

/** The last one whose two conditions are met, whatever its rate. */
export function reachedLevel(levels: WageLevel[], { betAmount, userCount }: WageLevel): WageLevel | undefined {
  // Without both figures no level counts as reached, and none is marked.
  if (betAmount === undefined || userCount === undefined) return undefined;
  // With levels of 1000 bets and 2 users, 5000 and 5, 10000 and 10, an agent with 6000 and 12 gets
  // the second. The result depends on the order of the list, which is taken as it comes. Limits
  // are inclusive.
  return levels.findLast(
    (level) => decimal(level.betAmount).lte(decimal(betAmount)) && Number(level.userCount) <= Number(userCount),
  );
}

/** "2024.03.01-2024.03.15", in the platform's days. */
export const periodText = ({ startTime, endTime }: WagePeriod, separator: '.' | '-') =>
  [startTime, endTime]
    .map((time) => (time && Number.isFinite(time) ? serverDate(time * 1000).replaceAll('-', separator) : ''))
    .join('-');
