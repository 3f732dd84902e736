import { use, useEffect } from 'react';
import { AccessibilityInfo } from 'react-native';
import { InSight } from '@/platform/motion';

/** Has a screen reader say what has come up. Browsers do so by themselves for the role "alert", phones don't. */
export function useSpoken(text: string | undefined) {
  // The form below may have come by the same error.
  const isInSight = use(InSight);
  useEffect(() => {
    if (text && isInSight) AccessibilityInfo.announceForAccessibility(text);
  }, [text, isInSight]);
}
