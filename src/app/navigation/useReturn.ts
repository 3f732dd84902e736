import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';

/**
 * Runs `onReturn` each time the screen shows again after another one, not the first time. If that returns a function, it
 * runs when the screen is left again.
 */
export function useReturn(onReturn: () => undefined | (() => void)) {
  const newest = useRef(onReturn);
  newest.current = onReturn;
  const hasLeft = useRef(false);
  useFocusEffect(
    useCallback(() => {
      const leave = hasLeft.current ? newest.current() : undefined;
      return () => {
        hasLeft.current = true;
        leave?.();
      };
    }, []),
  );
}

/** True while the screen shows again after another one. */
export function useIsBack(): boolean {
  const [isBack, setBack] = useState(false);
  useReturn(() => {
    setBack(true);
    return () => setBack(false);
  });
  return isBack;
}
