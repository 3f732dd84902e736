import { useIsFocused } from '@react-navigation/native';
import { Children, type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Poll } from '@/app/lib/poll';
import { outOfReach } from '@/platform/focus';
import { useReducedMotion } from '@/platform/motion';
import { tones } from '@/ui/tokens/look';

interface Props {
  width: number;
  /** From one turn to the next, in ms. */
  interval?: number;
  onPage?: (page: number) => void;
  children: ReactNode[];
}

/** Pages as wide as the screen. They turn by themselves, unless a finger holds them or the phone asks for less motion. */
export function Carousel({ width, interval = 2000, onPage, children }: Props) {
  const count = Children.count(children);
  const isFocused = useIsFocused();
  const isStill = useReducedMotion();
  const turns = isFocused && !isStill && count > 1;
  const [page, setPage] = useState(0);
  const pager = useRef<ScrollView>(null);
  const place = useRef(0);
  const isHeld = useRef(false);

  useEffect(() => {
    if (!turns) return;
    const turn = () => {
      if (!isHeld.current) pager.current?.scrollTo({ x: (place.current + 1) * width });
      return true;
    };
    const turning = new Poll(turn, interval, interval);
    return () => turning.stop();
  }, [turns, width, interval]);

  function follow(x: number) {
    // Behind the last page the first one stands again: from there it goes on at the start.
    if (x > count * width - 1) pager.current?.scrollTo({ x: 0, animated: false });
    place.current = Math.round(x / width) % count;
    setPage(place.current);
    onPage?.(place.current);
  }

  if (count < 2) return children;
  return (
    <View>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
        onTouchStart={() => {
          isHeld.current = true;
        }}
        onTouchEnd={() => {
          isHeld.current = false;
        }}
        onTouchCancel={() => {
          isHeld.current = false;
        }}
      >
        {children}
        <View {...outOfReach(true)}>{children[0]}</View>
      </ScrollView>
      <View style={styles.dots}>
        {Children.map(children, (_, place) => (
          <View style={[styles.dot, place === page && styles.chosen]} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dots: {
    position: 'absolute',
    bottom: 8,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 5,
    pointerEvents: 'none',
  },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: tones.primary, opacity: 0.35 },
  chosen: { width: 14, opacity: 1 },
});
