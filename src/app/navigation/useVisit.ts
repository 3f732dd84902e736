import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { sessionNumber } from '@/app/lib/userBound';
import { useReturn } from './useReturn';

/**
 * Runs when the user comes back to a screen from a login: the stores were emptied with his session. After the answer
 * has been called, it runs on his next return in any case.
 */
export function useNewSession(load: () => unknown) {
  const session = useRef<number | undefined>(sessionNumber());
  useReturn(() => {
    if (session.current !== sessionNumber()) load();
    session.current = sessionNumber();
    return undefined;
  });
  return () => {
    session.current = undefined;
  };
}

/**
 * Loads what a screen shows of its user: before it is first seen, and again after a login. The answer is for a screen
 * that sends him off to play: it is then loaded again too, since its entry in the member centre leads back to the card
 * that is still open.
 */
export function useVisit(load: () => unknown) {
  const navigation = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a visit
  useLayoutEffect(() => {
    if (navigation.isFocused()) return void load();
    // A login has made it anew under other cards: what it loaded now would be old when it shows.
    const stop = navigation.addListener('focus', () => {
      stop();
      load();
    });
    return stop;
  }, []);
  return useNewSession(load);
}
