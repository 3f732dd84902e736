import { DAY_MS } from '@/app/lib/serverTime';
import { localStore, type TextStore } from '@/platform/localStore';
import { keepsSecrets, secretStore } from '@/platform/secretStore';
import { visitStore } from '@/platform/visitStore';
import { type CachePolicy, KEYS } from './cachePolicies';

const MAP_CAPACITY = 1000;
const SAVES_BETWEEN_LOOKS = 50;

interface Entry {
  data: unknown;
  /** Epoch milliseconds at which the entry lapses. */
  until: number;
}

/** Plain entries that hold credentials. */
export const SESSION_KEY = '@AUTH';
/** The client never reads it back, but asks the server. It stays because what lies on a phone is fixed, as names are. */
export const USER_KEY = '@USER';
/** In a browser only the name is remembered, and a name is no secret. */
export const REMEMBER_KEY = '@USER:REMEMBER';

const mapKey = (map: string, id: string) => `${map}|${id}`;
/** Replies and files lie under their address and can be fetched again; the marks beside them can't. */
const wasFetched = (name: string) => /\|.*\//.test(name);

/** Replies belong to a user; what was fetched by address and the marks of the client don't. */
const isReply = (name: string) => /\|@\/?api/.test(name);

function storeOf(name: string): TextStore {
  if (name === SESSION_KEY || name === USER_KEY || (name === REMEMBER_KEY && keepsSecrets)) return secretStore;
  return isReply(name) ? visitStore : localStore;
}

/** Nothing is stored there, or no longer; any other error of a read is the phone's. */
export class NotFoundError extends Error {}

/** Where map entries lie. */
const listedStores = [...new Set([localStore, visitStore])];

/**
 * Everything that outlives a run: plain entries, and entries grouped in maps that can be emptied together. Each entry
 * has a lifetime; a lapsed one reads as absent. Entries read or written stay in memory.
 */
class PersistentStore {
  private readonly memory = new Map<string, Entry>();
  private mapSaves = 0;
  /** Reads and writes wait for a clearing under way, so that nothing of an old user is seen or lost. */
  private clearing: Promise<unknown> = Promise.resolve();

  async load<T>(key: string, id?: string): Promise<T> {
    const { clearing } = this;
    await clearing;
    const name = id === undefined ? key : mapKey(key, id);
    if (!this.memory.has(name)) {
      const text = await storeOf(name).read(name);
      // What was read may have been cleared or replaced meanwhile.
      if (clearing !== this.clearing) return this.load(key, id);
      if (text !== null && !this.memory.has(name)) this.memory.set(name, JSON.parse(text) as Entry);
    }
    const entry = this.memory.get(name);
    if (!entry || entry.until <= Date.now()) throw new NotFoundError(`nothing stored under ${name}`);
    return entry.data as T;
  }

  async save(key: string, data: unknown, options: { id?: string; expires?: number } = {}): Promise<void> {
    const name = options.id === undefined ? key : mapKey(key, options.id);
    // JSON has no word for an endless time.
    const entry = { data, until: Math.min(Date.now() + (options.expires ?? DAY_MS), Number.MAX_SAFE_INTEGER) };
    this.memory.delete(name);
    this.memory.set(name, entry);
    const text = JSON.stringify(entry);
    const isLookDue = options.id !== undefined && this.mapSaves++ % SAVES_BETWEEN_LOOKS === 0;
    // Before the write: where the phone refuses every one, nothing comes after it.
    if (isLookDue) this.dropLapsed();
    // What has been removed, cleared or replaced while it waited must not come back.
    const write = async () => (this.memory.get(name) === entry ? storeOf(name).write(name, text) : undefined);
    await this.clearing;
    try {
      await write();
    } catch {
      // Phones and browsers give a client a few megabytes. Half of what can be fetched again gives way.
      await this.makeRoom((count) => count / 2);
      await write();
    }
    if (isLookDue) await this.makeRoom((count) => count - MAP_CAPACITY);
  }

  async remove(key: string): Promise<void> {
    this.memory.delete(key);
    await storeOf(key).remove(key);
  }

  removeFromMap(map: string, id: string): Promise<void> {
    return this.clear((name) => name === mapKey(map, id));
  }

  /** All of a map, or its entries whose ids begin alike. */
  clearMap(map: string, idsFrom = ''): Promise<void> {
    return this.clear((name) => name.startsWith(mapKey(map, idsFrom)));
  }

  /** Drops what the old user left in the request cache. */
  clearUser(): Promise<void> {
    return this.clear((name) => isReply(name) || name.endsWith('|@TRUSTMODAL'));
  }

  private clear(concerns: (name: string) => boolean): Promise<void> {
    for (const name of this.memory.keys()) if (concerns(name)) this.memory.delete(name);
    const done = this.clearing.then(async () => {
      for (const store of listedStores) await store.removeAll((await store.keys()).filter(concerns));
    });
    this.clearing = done.catch(() => undefined);
    return done;
  }

  /** Marks and settings stay: another tab may have renewed them. */
  private dropLapsed() {
    const now = Date.now();
    const entries = [...this.memory].filter(([name, { until }]) => until <= now && wasFetched(name));
    const lapsed = new Set(entries.map(([name]) => name));
    if (lapsed.size > 0) void this.clear((name) => lapsed.has(name)).catch(() => undefined);
  }

  /** So many replies and files give way: those that this run hasn't used go first, then the oldest. */
  private async makeRoom(howMany: (count: number) => number) {
    for (const store of listedStores) {
      const stored = new Set((await store.keys()).filter(wasFetched));
      const used = [...this.memory.keys()].filter((name) => stored.delete(name));
      const byAge = [...stored, ...used];
      const leaving = byAge.slice(0, Math.max(0, Math.ceil(howMany(byAge.length))));
      for (const name of leaving) this.memory.delete(name);
      await store.removeAll(leaving);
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

/** For what can be fetched or asked again: a phone that has no room for it is no failure. */
export async function setStorageItem(key = '', data: unknown = [], expires?: number): Promise<void> {
  await storage.save(key, data, { expires }).catch(() => undefined);
}

export function forgetUserReplies() {
  void storage.clearUser().catch(() => undefined);
}

export const storageKeyOf = (policy?: CachePolicy) => policy?.storageKey ?? KEYS.GENERAL_CACHE;
