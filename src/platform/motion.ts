import { createContext, useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { isWeb } from './platformName';

let reduced = false;
const readers = new Set<() => void>();

function tell(isReduced: boolean) {
  reduced = isReduced;
  for (const reader of readers) reader();
}
// This runs with the first reader, who has drawn before the answer comes.
void AccessibilityInfo.isReduceMotionEnabled().then((isReduced) => isReduced && tell(true));
AccessibilityInfo.addEventListener('reduceMotionChanged', tell);

function follow(reader: () => void) {
  readers.add(reader);
  return () => void readers.delete(reader);
}

/** Whether the phone asks for less motion: what else would slide then only fades. */
export const useReducedMotion = (): boolean => useSyncExternalStore(follow, () => reduced);

/** False inside a screen that is covered or a tab that doesn't show. What moves or ticks there stands still. */
export const InSight = createContext(true);

/** Phones animate beside the script; a browser has no such thread. */
export const animatesNatively = !isWeb;
