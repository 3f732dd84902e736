import { runInAction } from 'mobx';

/**
 * What belongs to one user. The session has a number: it rises whenever somebody else may be using the client from
 * here on (a login, trial or registration, a logout, a lost session). Everything registered here is then emptied, and
 * replies to requests of an older number are dropped by the request pipeline. A renewed token changes nothing.
 */
let number = 1;
const resets = new Set<() => void>();

/**
 * Registers how a store forgets its user. Returns a function that unregisters it, for what doesn't live as long as the
 * client.
 */
export function userBound(reset: () => void): () => void {
  resets.add(reset);
  return () => resets.delete(reset);
}

export function sessionNumber(): number {
  return number;
}

export function changeUser(): void {
  number += 1;
  runInAction(() => {
    for (const reset of resets) reset();
  });
}
