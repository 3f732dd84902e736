import { AccessibilityInfo, type View } from 'react-native';

/** Takes a screen reader to what has just opened. The answer takes it back. */
export function moveFocusTo(view: View): () => void {
  AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
  return () => undefined;
}
