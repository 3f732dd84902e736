import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, ScrollView, StyleSheet, View } from 'react-native';
import { outOfReach } from '@/platform/focus';
import { useViewport } from '@/platform/viewport';
import { TabStrip, type TabStripProps } from './TabStrip';

interface Props<Key extends string | number> extends TabStripProps<Key> {
  /** Draws a tab's page. It is called when the page is first seen; the page then stays. */
  page: (key: Key) => ReactNode;
  /** Tabs of your own under the pages, or null for none, in place of the strip above them. */
  foot?: ReactNode;
}

/** Tabs whose pages lie side by side: a tap or a swipe goes from one to the next. Fills the rest of its parent. */
export function SwipeTabs<Key extends string | number>({ page, foot, ...strip }: Props<Key>) {
  const { tabs, value, onChange } = strip;
  const [width, setWidth] = useState(useViewport().width);
  const [seen, setSeen] = useState<ReadonlySet<Key>>(new Set([value]));
  const pager = useRef<ScrollView>(null);
  const place = tabs.findIndex(({ key }) => key === value);
  const [start] = useState({ x: place * width, y: 0 });
  /** Where the finger or the last tap has left the pages, and how wide they were then. */
  const shown = useRef({ place, width });

  const see = (keys: (Key | undefined)[]) => {
    const fresh = keys.filter((key) => key !== undefined && !seen.has(key)) as Key[];
    if (fresh.length > 0) setSeen(new Set([...seen, ...fresh]));
  };
  if (!seen.has(value)) see([value]);

  useLayoutEffect(() => {
    if (shown.current.place === place && shown.current.width === width) return;
    shown.current = { place, width };
    pager.current?.scrollTo({ x: place * width, animated: false });
  }, [place, width]);

  const follow = ({ contentOffset, layoutMeasurement }: NativeScrollEvent) => {
    // A card that covers the pages moves them too, and so does a window that changes: neither chooses a tab.
    if (Math.abs(layoutMeasurement.width - width) > 1) return;
    const exact = contentOffset.x / width;
    see([tabs[Math.floor(exact + 0.02)]?.key, tabs[Math.ceil(exact - 0.02)]?.key]);
    const nearest = Math.round(exact);
    const tab = tabs[nearest];
    if (nearest === shown.current.place || !tab) return;
    shown.current.place = nearest;
    onChange(tab.key);
  };

  return (
    <View style={styles.fill}>
      {foot === undefined ? <TabStrip {...strip} /> : null}
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        keyboardShouldPersistTaps="handled"
        style={styles.fill}
        showsHorizontalScrollIndicator={false}
        contentOffset={start}
        scrollEventThrottle={16}
        onScroll={(event) => follow(event.nativeEvent)}
        onLayout={(event) => {
          const measured = event.nativeEvent.layout.width;
          // Under another card a browser measures nothing: to scroll by that would choose the first tab.
          if (measured === 0) return;
          if (measured !== width) setWidth(measured);
          else pager.current?.scrollTo({ x: place * width, animated: false });
        }}
      >
        {tabs.map(({ key }) => (
          <View
            key={key}
            role="tabpanel"
            {...outOfReach(key !== value)}
            // For browsers that don't know `inert` yet.
            aria-hidden={key !== value}
            style={[styles.page, { width }]}
          >
            {seen.has(key) ? page(key) : null}
          </View>
        ))}
      </ScrollView>
      {foot}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 }, page: { height: '100%' } });
