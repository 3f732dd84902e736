import { reaction } from 'mobx';
import { sha1 } from '@/app/lib/digests';
import { DAY_MS } from '@/app/lib/serverTime';
import { getStorageItem, setStorageItem, storage } from '@/app/net/storage';
import { auth } from '@/app/session/auth';

// A player's whole balance goes into a game with him. A mark on the phone says so until it is back, for the client may
// be killed or lose its session in between.

const A_MONTH = 30 * DAY_MS;

const keyOf = (player: string) => `@IN_GAME:${sha1(player)}`;

export const setGameMark = (player: string) => setStorageItem(keyOf(player), true, A_MONTH);
export const removeGameMark = (player: string) => storage.remove(keyOf(player)).catch(() => undefined);

/**
 * Tells of everybody who comes, by a start or a login, and has left money in a game. Returns a function that ends the
 * watch.
 */
export const onMarkedPlayer = (listener: (player: string) => void) =>
  reaction(
    () => auth.user.userName,
    async (player) => {
      if (player && (await getStorageItem(keyOf(player), false))) listener(player);
    },
    { fireImmediately: true },
  );
