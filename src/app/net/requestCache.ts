import { isEmptyReply } from '@/app/lib/asRecord';
import { type CachePolicy, KEYS } from './cachePolicies';
import { storage, storageKeyOf } from './storage';

const TEN_MINUTES = 600_000;

const entryId = (identity: string) => `@${identity.replace(/[_\-,:{}"]/g, '')}`;

/** One at a time, or the second would write over what the first has added. */
let pushing = Promise.resolve();

type Item = Record<string, unknown>;

const holds = (element: unknown, wanted: Item) =>
  typeof element === 'object' &&
  element !== null &&
  Object.entries(wanted).every(([name, value]) => JSON.stringify((element as Item)[name]) === JSON.stringify(value));

/** Replies, and a few marks, kept under a request identity inside named maps. Every instance sees the same maps. */
export class CacheStorage {
  /** The request identity: path and body as text. */
  key(...parts: unknown[]): string {
    return parts
      .filter((part) => typeof part === 'string' || typeof part === 'object')
      .map((part) => `:${typeof part === 'string' ? part : JSON.stringify(part)}`)
      .join('');
  }

  async get<T>(identity: string, policy?: CachePolicy): Promise<T | null> {
    return storage.load<T>(storageKeyOf(policy), entryId(identity)).catch(() => null);
  }

  /** Stores without being waited for. An empty list or record is never stored. */
  set(identity: string, value: unknown, policy?: CachePolicy): boolean {
    if (!policy?.asyncStorage || (typeof value === 'object' && isEmptyReply(value))) return false;
    void storage
      .save(storageKeyOf(policy), value, { id: entryId(identity), expires: policy.expired || TEN_MINUTES })
      .catch(() => undefined);
    return true;
  }

  /** Adds an item to a stored list unless it is there. The whole list then lives for `expired`. */
  push(identity: string, item: string | number, expired?: number): Promise<void> {
    pushing = pushing.then(async () => {
      const stored = await this.get<unknown>(identity);
      const list = Array.isArray(stored) ? stored : [];
      this.set(identity, list.includes(item) ? list : [...list, item], { asyncStorage: true, expired });
    });
    return pushing;
  }

  async remove(identity: string, policy?: CachePolicy): Promise<void> {
    await storage.removeFromMap(storageKeyOf(policy), entryId(identity)).catch(() => undefined);
  }

  /** The replies from one path, whatever was asked. */
  async removeAllOf(path: string, policy?: CachePolicy): Promise<void> {
    await storage.clearMap(storageKeyOf(policy), entryId(path)).catch(() => undefined);
  }

  async clearByKey(map: string = KEYS.GENERAL_CACHE): Promise<void> {
    await storage.clearMap(map);
  }

  /** Rewrites a stored list that holds `item`: `replacement` takes its place, or else the item leaves it. */
  static async updateCache(identity: string, policy: CachePolicy, item: Item, replacement?: unknown): Promise<void> {
    const cache = new CacheStorage();
    const stored = await cache.get<{ list?: unknown[] }>(identity, policy);
    if (typeof stored !== 'object' || stored === null) return;
    if (!stored.list) {
      cache.set(identity, replacement ?? null, policy);
      return;
    }
    const { cacheConfig: _policy, cacheKey: _key, ...wanted } = item;
    const place = stored.list.findIndex((element) => holds(element, wanted));
    const others = stored.list.filter((_element, i) => i !== place);
    const list = place < 0 ? stored.list : ((replacement as unknown[] | undefined) ?? others);
    cache.set(identity, { ...stored, list }, policy);
  }
}
