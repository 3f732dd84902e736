import { AccessibilityInfo, type View } from 'react-native';

/** Takes a screen reader to what has just opened. The answer takes it back. */
export function moveFocusTo(view: View): () => void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => undefined;
}

/** For what lies under something else: neither keyboard nor screen reader get to it. */
export const outOfReach = (isOut: boolean) => ({ 'aria-hidden': isOut });
