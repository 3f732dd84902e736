import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';
import { isWeb } from './platformName';

let reduced = false;
void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => {
  reduced = isReduced;
});

/** Whether the phone asks for less motion: what else would slide then only fades. */
export function useReducedMotion(): boolean {
  const [isReduced, setReduced] = useState(reduced);
  useEffect(() => {
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', (now) => {
      reduced = now;
      setReduced(now);
    });
    return () => subscription?.remove();
  }, []);
  return isReduced;
}

/** Phones animate beside the script; a browser has no such thread. */
export const animatesNatively = !isWeb;
