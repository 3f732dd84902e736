import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { PullToRefreshProps } from './PullToRefresh';

/** How far down the mark comes, and how far it must have come to refresh. */
const REST = 50;
const FARTHEST = 80;

const isScrolledDown = (from: EventTarget | null, area: HTMLElement) => {
  for (let element = from as HTMLElement | null; element && element !== area; element = element.parentElement) {
    if (element.scrollTop > 0) return true;
  }
  return false;
};

export function PullToRefresh({ refreshing, onRefresh, mark, children }: PullToRefreshProps) {
  const area = useRef<View>(null);
  const sign = useRef<View>(null);
  const refresh = useRef(onRefresh);
  refresh.current = onRefresh;

  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    const show = (distance: number) => {
      const { style } = sign.current as unknown as HTMLElement;
      style.transform = `translateY(${distance}px)`;
      style.opacity = String(Math.min(1, distance / REST));
      // Only transparent, it would go on turning.
      style.display = distance > 0 ? 'flex' : 'none';
    };
    show(refreshing ? REST : 0);

    let start: Touch | undefined;
    let pulled = 0;
    const onStart = ({ touches, target }: TouchEvent) => {
      start = touches.length === 1 && !refreshing && !isScrolledDown(target, element) ? touches[0] : undefined;
      pulled = 0;
    };
    const onMove = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!start || !touch) return;
      const down = touch.clientY - start.clientY;
      const isOther = pulled === 0 && (down < 0 || Math.abs(touch.clientX - start.clientX) > down);
      if (isOther) {
        start = undefined;
        return;
      }
      // The browser would reload the whole page.
      if (event.cancelable) event.preventDefault();
      pulled = Math.min(FARTHEST, Math.max(0, down / 2));
      show(pulled);
    };
    const onEnd = () => {
      if (!start) return;
      start = undefined;
      if (pulled >= REST) refresh.current();
      show(0);
    };

    element.addEventListener('touchstart', onStart, { passive: true });
    element.addEventListener('touchmove', onMove, { passive: false });
    element.addEventListener('touchend', onEnd);
    element.addEventListener('touchcancel', onEnd);
    return () => {
      element.removeEventListener('touchstart', onStart);
      element.removeEventListener('touchmove', onMove);
      element.removeEventListener('touchend', onEnd);
      element.removeEventListener('touchcancel', onEnd);
    };
  }, [refreshing]);

  return (
    <View ref={area} style={{ flex: 1 }}>
      {children(undefined)}
      <View
        ref={sign}
        style={{ position: 'absolute', top: -40, alignSelf: 'center', opacity: 0, pointerEvents: 'none' }}
      >
        {mark}
      </View>
    </View>
  );
}
