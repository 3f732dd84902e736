import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

/** Keeps the chosen tab of a row that scrolls sideways in its middle. `strip` is for the row's `ScrollView`. */
export function useChosenInView<Key>(chosen: Key) {
  const ref = useRef<ScrollView>(null);
  const places = useRef(new Map<Key, { x: number; width: number }>());
  const stripWidth = useRef(0);

  const show = (animated = false) => {
    const place = places.current.get(chosen);
    if (!place || stripWidth.current === 0) return;
    ref.current?.scrollTo({ x: Math.max(0, place.x + place.width / 2 - stripWidth.current / 2), animated });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another tab moves the strip
  useEffect(() => show(true), [chosen]);

  return {
    strip: {
      ref,
      onLayout({ nativeEvent }: LayoutChangeEvent) {
        stripWidth.current = nativeEvent.layout.width;
        show();
      },
    },
    onTabLayout: (key: Key) => (event: LayoutChangeEvent) => {
      places.current.set(key, event.nativeEvent.layout);
      if (key === chosen) show();
    },
  };
}
