import { localStore, type TextStore } from '@/platform/localStore';
import { keepsSecrets, secretStore } from '@/platform/secretStore';
import { type CachePolicy, cacheConfig, KEYS } from './cachePolicies';

const ONE_DAY = 86_400_000;
const MAP_CAPACITY = 1000;

interface Entry {
  data: unknown;
  /** Epoch milliseconds at which the entry lapses. */
  until: number;
}

/** Plain entries that hold credentials. */
export const SESSION_KEY = '@AUTH';
export const USER_KEY = '@USER';
/** In a browser only the name is remembered, and a name is no secret. */
export const REMEMBER_KEY = '@USER:REMEMBER';

const storeOf = (key: string): TextStore =>
  key === SESSION_KEY || key === USER_KEY || (key === REMEMBER_KEY && keepsSecrets) ? secretStore : localStore;

const mapKey = (map: string, id: string) => `${map}|${id}`;

/**
 * Everything that outlives a run: plain entries, and entries grouped in maps that can be emptied together. Each entry
 * has a lifetime; a lapsed one reads as absent. Entries read or written stay in memory.
 */
class PersistentStore {
  private readonly memory = new Map<string, Entry>();
  private savesSinceCount = 50;
  /** Reads and writes wait for a clearing under way, so that nothing of an old user is seen or lost. */
  private clearing: Promise<unknown> = Promise.resolve();

  async load<T>(key: string, id?: string): Promise<T> {
    await this.clearing;
    const name = id === undefined ? key : mapKey(key, id);
    const entry = this.memory.get(name) ?? this.parse(await storeOf(name).read(name));
    if (!entry || entry.until <= Date.now()) throw new Error(`nothing stored under ${name}`);
    this.memory.set(name, entry);
    return entry.data as T;
  }

  async save(key: string, data: unknown, options: { id?: string; expires?: number } = {}): Promise<void> {
    await this.clearing;
    const name = options.id === undefined ? key : mapKey(key, options.id);
    const entry = { data, until: Date.now() + (options.expires ?? ONE_DAY) };
    this.memory.delete(name);
    this.memory.set(name, entry);
    await storeOf(name).write(name, JSON.stringify(entry));
    if (options.id !== undefined) await this.keepWithinCapacity();
  }

  async remove(key: string): Promise<void> {
    this.memory.delete(key);
    await storeOf(key).remove(key);
  }

  /** Empties a map, or only its entries whose id the test names. */
  clearMap(map: string, concerns: (id: string) => boolean = () => true): Promise<void> {
    return this.clear((name) => name.startsWith(mapKey(map, '')) && concerns(name.slice(map.length + 1)));
  }

  private clear(concerns: (name: string) => boolean): Promise<void> {
    for (const name of this.memory.keys()) if (concerns(name)) this.memory.delete(name);
    const done = this.clearing.then(async () => {
      const names = (await localStore.keys()).filter(concerns);
      await Promise.all(names.map((name) => localStore.remove(name)));
    });
    this.clearing = done.catch(() => undefined);
    return done;
  }

  private parse(text: string | null): Entry | undefined {
    return text === null ? undefined : (JSON.parse(text) as Entry);
  }

  /** Looked at now and then: the entries that this run hasn't used give way first, then the oldest. */
  private async keepWithinCapacity() {
    this.savesSinceCount += 1;
    if (this.savesSinceCount < 50) return;
    this.savesSinceCount = 0;
    const stored = (await localStore.keys()).filter((name) => name.includes('|'));
    const byAge = [...stored.filter((name) => !this.memory.has(name)), ...this.memory.keys()];
    for (const name of byAge.slice(0, Math.max(0, stored.length - MAP_CAPACITY))) {
      if (!name.includes('|')) continue;
      this.memory.delete(name);
      await localStore.remove(name);
    }
  }

  /** For tests: forget the copies in memory, as a new start of the client does. */
  forgetMemory() {
    this.memory.clear();
  }
}

export const storage = new PersistentStore();

export async function getStorageItem<T>(key = '', fallback: T = [] as T): Promise<T> {
  return storage.load<T>(key).catch(() => fallback);
}

export async function setStorageItem(key = '', data: unknown = []): Promise<void> {
  await storage.save(key, data).catch(() => undefined);
}

/** Replies belong to a user; what was fetched by address and the marks of the client don't. */
const isReply = (id: string) => /^@\/?api/.test(id);

/** Drops what the old user left in the request cache. */
export function forgetUserReplies() {
  const maps = [KEYS.GENERAL_CACHE, ...Object.values<CachePolicy>(cacheConfig).map(storageKeyOf)];
  for (const map of new Set(maps)) {
    void storage.clearMap(map, (id) => isReply(id) || id === '@TRUSTMODAL').catch(() => undefined);
  }
}

export const storageKeyOf = (policy?: CachePolicy) => policy?.storageKey ?? KEYS.GENERAL_CACHE;
