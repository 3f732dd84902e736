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

/** For a box of keys that are clicked: Enter would press the last one again. The Tab key still gets to them. */
export const unfocusedByClicks = {
  onMouseDown(event: MouseEvent) {
    event.preventDefault();
    if (document.activeElement instanceof HTMLElement) document.activeElement.blur();
  },
};

/** Of a mark within a field: the Tab key goes on to the next field, and leaves the mark to fingers and mouse. */
export const passedByTab = { tabIndex: -1 } as const;

/** For what lies under something else: neither keyboard nor screen reader get to it. */
export const outOfReach = (isOut: boolean) => ({ inert: isOut });
