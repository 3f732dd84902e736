import { useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { animatesNatively } from '@/platform/motion';

interface Options {
  /** Told when it has come or gone. It has to stay the same function, or the movement begins anew. */
  onEnd?: (isShown: boolean) => unknown;
  /** It drives a size, which only the script can animate. */
  resizes?: boolean;
}

/** For what comes and goes: a value that begins at 0, and runs to 1 while `isShown` and back to 0 while not. */
export function useShown(isShown: boolean, duration: number, { onEnd, resizes }: Options = {}): Animated.Value {
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const useNativeDriver = animatesNatively && !resizes;
    const movement = Animated.timing(shown, { toValue: isShown ? 1 : 0, duration, useNativeDriver });
    movement.start(({ finished }) => finished && onEnd?.(isShown));
    return () => movement.stop();
  }, [shown, isShown, duration, onEnd, resizes]);
  return shown;
}

/** How far from its place it still is: `distance` while it is gone, 0 when it has come. */
export const slide = (shown: Animated.Value, distance: number) =>
  shown.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
