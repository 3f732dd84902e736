import { type Outcome, outcomeOf } from './outcome';
import { sessionNumber } from './userBound';

/**
 * Wraps the load of something that belongs to the user: a call while one is under way returns the same promise.
 * After a change of user it loads anew.
 */
export function sharedLoad<Args extends unknown[]>(load: (...args: Args) => Promise<void>) {
  let running: Promise<Outcome> | undefined;
  let session = sessionNumber();
  return (...args: Args): Promise<Outcome> => {
    if (running && session === sessionNumber()) return running;
    session = sessionNumber();
    const mine = outcomeOf(() => load(...args)).finally(() => {
      if (running === mine) running = undefined;
    });
    running = mine;
    return mine;
  };
}
