import { useLayoutEffect, useRef } from 'react';
import { sessionNumber } from '@/app/lib/userBound';
import { useReturn } from '@/app/navigation/useReturn';

/**
 * Loads what a screen shows of its user: before it is first seen, and again when he comes back to it from a login,
 * since the stores were emptied with his session.
 */
export function useVisit(load: () => unknown) {
  const session = useRef(sessionNumber());
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a visit
  useLayoutEffect(() => void load(), []);
  useReturn(() => {
    if (session.current !== sessionNumber()) load();
    session.current = sessionNumber();
    return undefined;
  });
}
