import { useCallback, useEffect, useState } from 'react';
import type { Outcome } from './outcome';

interface Load {
  /** Undefined once it has arrived: only then does an empty list mean that there is nothing. */
  state: 'loading' | 'failed' | undefined;
  retry: () => Promise<void>;
}

/** Runs a store's load when the screen opens, and tells how far it is. */
export function useLoad(load: () => Promise<Outcome<unknown>>): Load {
  const [state, setState] = useState<Load['state']>('loading');
  const retry = useCallback(async () => {
    setState('loading');
    setState((await load()).ok ? undefined : 'failed');
  }, [load]);
  useEffect(() => void retry(), [retry]);
  return { state, retry };
}
