import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { sessionNumber } from '@/app/lib/userBound';
import { useNewDay } from './useNewDay';
import { useReturn } from './useReturn';

/**
 * Runs `load` when the user comes back to a screen from a login: the stores were emptied with his session. Returns a
 * function: once that is called, `load` also runs on his next return without a login.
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
 * Loads what a screen shows of its user: before it is first seen, and again after a login and on another day, where
 * `loadNewDay` may keep what he has chosen. Returns a function for a screen that sends him off to play: it calls that
 * first, and `load` runs again when he comes back. Its entry in the member centre leads to the card that is still open,
 * not to a new one.
 */
export function useVisit(load: () => unknown, loadNewDay = load) {
  const navigation = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once a visit
  useLayoutEffect(() => {
    if (navigation.isFocused()) return void load();
    // After a login the screen is mounted anew below other cards: what it loaded now would be old when it shows.
    const stop = navigation.addListener('focus', () => {
      stop();
      load();
    });
    return stop;
  }, []);
  useNewDay(loadNewDay);
  return useNewSession(load);
}
