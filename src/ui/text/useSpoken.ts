import { useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Has a screen reader say what has come up. Browsers do so by themselves for the role "alert", phones don't. */
export function useSpoken(text: string | undefined) {
  useEffect(() => {
    if (text) AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
