import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { useReturn } from '@/app/navigation/useReturn';
import { Countdown } from '@/sports/shared/countdown';

/**
 * The countdown of a screen with prices. It rests while the screen is covered, and renews at once when that ends. Only a
 * renewal that the player has asked for may fail with a word.
 */
export function useRenewal(eventType: string, renew: (isAsked?: boolean) => unknown): Countdown {
  const times = eventType === 'inPlayNow' ? 10 : 120;
  const newest = useRef(times);
  newest.current = times;
  const [countdown] = useState(() => new Countdown(() => newest.current, renew));

  useReturn(() => void renew());
  useFocusEffect(
    // biome-ignore lint/correctness/useExhaustiveDependencies: another length begins a new count
    useCallback(() => {
      countdown.startRefresh();
      return countdown.pauseRefresh;
    }, [countdown, times]),
  );
  return countdown;
}
