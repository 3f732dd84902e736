/*
 * Exercises the stored cache over AsyncStorage with a movable clock: lifetimes, clean-up, a full
 * store, a change of user and endless lists. forgetMemory plays the restart: it drops what is held
 * in memory, so that a later load has to come from AsyncStorage. Date.now is mocked to age entries
 * without waiting.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { FOREVER } from '@/app/net/cachePolicies';
import { CacheStorage } from '@/app/net/requestCache';
import { storage } from '@/app/net/storage';

const save = (id: string, data: unknown, expires = 60_000) => storage.save('map', data, { id, expires });
/**
 * A rejected load counts as "not there", so tests can compare it with undefined.
 */
const load = (id: string) => storage.load('map', id).catch(() => undefined);

beforeEach(async () => {
  storage.forgetMemory();
  await AsyncStorage.clear();
});
afterEach(() => jest.restoreAllMocks());

test('an entry outlives a restart, but not its lifetime', async () => {
  await save('a', 1, 1000);
  storage.forgetMemory();
  expect(await load('a')).toBe(1);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1001);
  expect(await load('a')).toBeUndefined();
});

test('what has lapsed leaves the phone, though no one asks for it again', async () => {
  const start = Date.now();
  const clock = jest.spyOn(Date, 'now');
  for (let n = 0; n < 200; n += 1) {
    clock.mockReturnValue(start + n * 1000);
    await save(`/draw-${n}`, n, 10_000);
  }
  // At one write a second and 10 s of life, about ten entries are alive at the end; the limit of
  // 70 leaves room for a clean-up that doesn't run at every write.
  expect((await AsyncStorage.getAllKeys()).length).toBeLessThan(70);
  expect(await load('/draw-199')).toBe(199);
});

test('in a full storage old replies give way to new ones, settings and marks stay', async () => {
  await storage.save('@Preference', 'digital');
  await save('mark', true);
  for (const id of ['a', 'b', 'c', 'd']) await save(`/${id}`, id);
  jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('QuotaExceededError'));
  await save('/e', 'e');
  storage.forgetMemory();
  expect(await Promise.all(['/a', '/b', '/c', '/d', '/e'].map(load))).toEqual([undefined, undefined, 'c', 'd', 'e']);
  expect(await load('mark')).toBe(true);
  expect(await storage.load('@Preference')).toBe('digital');
});

test('what is read while its user goes is not kept for the next one', async () => {
  await save('@/api/Account/getBalance', 7);
  storage.forgetMemory();
  const read = load('@/api/Account/getBalance');
  // Lets the read get under way, so that clearUser comes in the middle of it.
  await Promise.resolve();
  await storage.clearUser();
  expect(await read).toBeUndefined();
  expect(await load('@/api/Account/getBalance')).toBeUndefined();
});

test('an endless list keeps every item pushed, over restarts and years, until it alone is removed', async () => {
  const cache = new CacheStorage();
  // Pushed without waiting in between, so no push may overwrite another's list; the repeated 1 is
  // kept once.
  await Promise.all([1, 2, 1].map((id) => cache.push('Read', id, FOREVER)));
  cache.set('ReadToo', true, { asyncStorage: true, expired: FOREVER });
  await cache.remove('nothing');
  storage.forgetMemory();
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 1e12);
  expect(await cache.get('Read')).toEqual([1, 2]);

  // Not awaited on purpose: the remove right behind it must still win, and must spare 'ReadToo',
  // whose key starts with the same letters.
  void cache.set('Read', [3], { asyncStorage: true });
  await cache.remove('Read');
  expect([await cache.get('Read'), await cache.get('ReadToo')]).toEqual([null, true]);
});
