import { isEmptyReply } from '@/app/lib/asRecord';
import { type CachePolicy, KEYS } from './cachePolicies';
import { storage, storageKeyOf } from './storage';

const TEN_MINUTES = 600_000;

const entryId = (identity: string) => `@${identity.replace(/[_\-,:{}"]/g, '')}`;

/** One at a time, or the second would write over what the first has added. */
let pushing = Promise.resolve();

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
}
