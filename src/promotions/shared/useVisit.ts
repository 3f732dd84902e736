import { useLayoutEffect, useRef } from 'react';
import { sessionNumber } from '@/app/lib/userBound';
import { useReturn } from '@/app/navigation/useReturn';

/**
 * Loads what a screen shows of its user: before it is first seen, and again when he comes back to it from a login,
 * since the stores were emptied with his session. The answer is for a screen that sends him off to play: it is then
 * loaded again too, since its entry in the member centre leads back to the card that is still open.
 */
export function useVisit(load: () => unknown) {
  const session = useRef<number | undefined>(sessionNumber());
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a visit
  useLayoutEffect(() => void load(), []);
  useReturn(() => {
    if (session.current !== sessionNumber()) load();
    session.current = sessionNumber();
    return undefined;
  });
  return () => {
    session.current = undefined;
  };
}
