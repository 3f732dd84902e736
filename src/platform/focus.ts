import { AccessibilityInfo, type View } from 'react-native';

/** Takes a screen reader to what has just opened. The answer takes it back. */
export function moveFocusTo(view: View): () => void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => undefined;
}

/**
 * For what lies under something else: neither keyboard nor screen reader get to it. The view is never flattened away:
 * else each change would take all its content out of the native tree and put it back.
 */
export const outOfReach = (isOut: boolean) => ({ 'aria-hidden': isOut, collapsable: false });
