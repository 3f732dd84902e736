import type { View } from 'react-native';

/** Takes keyboard and screen reader to what has just opened, unless a field in it has them already. */
export function moveFocusTo(view: View): () => void {
  const element = view as unknown as HTMLElement;
  const before = document.activeElement;
  if (!element.contains(before)) element.focus({ preventScroll: true });
  return () => {
    if (before instanceof HTMLElement && before.isConnected) before.focus({ preventScroll: true });
  };
}

/** For what lies under something else: neither keyboard nor screen reader get to it. */
export const outOfReach = (isOut: boolean) => ({ inert: isOut });
