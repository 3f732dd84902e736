import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import type { Figure } from '@/app/lib/records';
import { within } from '@/app/lib/wait';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { CacheStorage } from '@/app/net/requestCache';
import { REQUEST_KEYS } from '@/app/net/requestKeys';
import type { SportType } from '@/results/resultStore';
import { type DigitalOrderInfo, isSameId, type SportOrderPage, type SportOrderRecord } from '../records';
import { FOR_EXTRAS, firstLegOf, loadSportEntries, sportEntryOf } from '../shared/sportOrders';

const cache = new CacheStorage();

/** A stored reply answers only for an order that has ended: a waiting one may have been taken back or stopped since. */
export async function fetchDigitalOrder(id: Figure, quiet: boolean): Promise<DigitalOrderInfo> {
  const policy = { ...cacheConfig.GET_ORDER_DETAIL, quiet };
  const isWhole = (order?: DigitalOrderInfo | null) => order?.prizeNumber !== undefined && isSameId(order.id, id);
  const stored = await cache.get<DigitalOrderInfo>(cache.key(REQUEST_KEYS.GETDIGITALODERDETAIL, { id }), policy);
  const force = !isWhole(stored) || (stored?.status ?? 'wait') === 'wait';
  const reply = await post<DigitalOrderInfo>('GETDIGITALODERDETAIL', { id }, { ...policy, force });
  return asRecord(isWhole(reply) ? reply : undefined);
}

/** Without them an order only can't be bet again. */
const loadSportTypes = (): Promise<SportType[]> =>
  post<SportType[]>('GETSPORTLIST', undefined, { ...cacheConfig.GET_SPORT_GAME_LIST, quiet: true })
    .then(asList)
    .catch(() => []);

/** A sports order in the form of the lists, with what is known of its sport. */
export async function fetchSportOrder(orderId: Figure) {
  const extras = [loadSportEntries(), loadSportTypes()] as const;
  const page = await post<SportOrderPage>('GETSPORTSDERDETAI', { orderId });
  const [entries, types] = await Promise.all([within(FOR_EXTRAS, extras[0], []), within(FOR_EXTRAS, extras[1], [])]);
  const detail = asRecord(asList(page?.result).findLast((order) => isSameId(order.orderId, orderId)));
  const firstGame = asRecord(firstLegOf(detail));
  const sport = firstGame.sportName?.en?.toLowerCase();
  const gameInfo = types.findLast(({ engName }) => engName && engName.toLowerCase() === sport) ?? types.at(-1);
  return { detail, firstGame, firstGameType: sportEntryOf(detail, entries), gameInfo };
}

export type SportDisplay = Awaited<ReturnType<typeof fetchSportOrder>>;

/** The same request, read as a flat order. A page of a list would pass for a bet of 0. */
export async function fetchSportRecord(body: { orderId: Figure }): Promise<SportOrderRecord> {
  const reply = await post<SportOrderRecord>('GETSPORTSDERDETAI', body);
  return asRecord(reply?.orderNo === undefined && reply?.betAmount === undefined ? undefined : reply);
}
