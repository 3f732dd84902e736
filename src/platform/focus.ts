import { AccessibilityInfo, Keyboard, type View } from 'react-native';

/**
 * Takes a screen reader to what has just opened, and puts the keyboard away, which would lie over it. In a browser it
 * returns a function that gives the focus back; here that does nothing.
 */
export function moveFocusTo(view: View): () => void {
  Keyboard.dismiss();
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => undefined;
}

// For a browser on a desktop, see there. A phone has neither clicks nor a Tab key.
export const unfocusedByClicks = {};
export const passedByTab = {};

/**
 * For what lies under something else: neither keyboard nor screen reader get to it. The view is never flattened away:
 * else each change would take all its content out of the native tree and put it back.
 */
export const outOfReach = (isOut: boolean) => ({ 'aria-hidden': isOut, collapsable: false });
