import { useState } from 'react';

/** A task of a screen, and whether it is under way. */
export function usePending<Args extends unknown[], T>(task: (...args: Args) => Promise<T>) {
  const [isPending, setPending] = useState(false);
  async function run(...args: Args): Promise<T> {
    setPending(true);
    try {
      return await task(...args);
    } finally {
      setPending(false);
    }
  }
  return [run, isPending] as const;
}
