/**
 * Wraps a task so that a second call while it runs does nothing: it resolves to undefined at once. Free again when the
 * task has settled, whatever way.
 */
export function singleFlight<Args extends unknown[], T>(task: (...args: Args) => Promise<T> | T) {
  let running = false;
  return async (...args: Args): Promise<T | undefined> => {
    if (running) return undefined;
    running = true;
    try {
      return await task(...args);
    } finally {
      running = false;
    }
  };
}
