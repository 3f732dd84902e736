import { asList } from '@/app/lib/asList';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import type { Name, SportEntry, SportOrderLeg, SportOrderRow } from '../records';

/** How long an order that has come waits for what is said beside it. */
export const FOR_EXTRAS = 1000;

/** They only bring pictures: orders show without them. */
export const loadSportEntries = (): Promise<SportEntry[]> =>
  post<SportEntry[]>('GET_NEW_SPORT_LIST', undefined, { ...cacheConfig.GET_NEW_SPORT_LIST, quiet: true })
    .then(asList)
    .catch(() => []);

export const firstLegOf = (order: SportOrderRow): SportOrderLeg | undefined => asList(order.detail)[0];

export function sportEntryOf(order: SportOrderRow, entries: SportEntry[]) {
  const name = firstLegOf(order)?.sportName?.en;
  return name ? entries.findLast(({ sportName }) => sportName?.en === name) : undefined;
}

export const isParlay = ({ orderParlay = 0 }: SportOrderRow) => orderParlay > 1;

export const nameOf = (name: Name | undefined) => name?.ch || name?.en || '';

/** A line of 0 is a line too. */
export function pickText({ betName }: SportOrderLeg) {
  const line = betName?.baseLine ?? '';
  return line === '' ? nameOf(betName) : `${nameOf(betName)} ${line} `;
}
