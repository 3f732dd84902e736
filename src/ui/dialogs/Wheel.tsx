import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Control } from '@/ui/controls/doubleTap';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { surfaces } from '@/ui/tokens/look';

interface WheelProps {
  texts: readonly string[];
  /** The place that it starts on. */
  start: number;
  height: number;
  onTurn: (place: number) => void;
}

const ROW = 44;

/** A list that is turned until the wanted text stands between the two lines. */
export function Wheel({ texts, start, height, onTurn }: WheelProps) {
  const scroll = useRef<ScrollView>(null);
  const [startOffset] = useState({ x: 0, y: start * ROW });
  const [shown, setShown] = useState(start);
  const [rows] = useState<Control>(() => ({ shownAt: performance.now() }));
  const edge = (height - ROW) / 2;
  const at = (offset: number) => Math.min(Math.max(Math.round(offset / ROW), 0), texts.length - 1);
  const turn = (place: number) => {
    setShown(place);
    onTurn(place);
  };

  return (
    <View style={{ height }}>
      <View style={[styles.lines, { top: edge }]} />
      <ScrollView
        ref={scroll}
        style={styles.wheel}
        contentContainerStyle={{ paddingVertical: edge }}
        contentOffset={startOffset}
        onLayout={() => scroll.current?.scrollTo({ y: shown * ROW, animated: false })}
        snapToInterval={ROW}
        decelerationRate="fast"
        showsVerticalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) => turn(at(nativeEvent.contentOffset.y))}
        onMomentumScrollEnd={({ nativeEvent }) => turn(at(nativeEvent.contentOffset.y))}
      >
        {texts.map((text, place) => (
          <Press
            // biome-ignore lint/suspicious/noArrayIndexKey: two choices may read alike
            key={place}
            control={rows}
            feedback="none"
            chosen={place === shown}
            style={styles.row}
            onPress={() => {
              turn(place);
              // At once: a glide would report the places on its way, and "确定" could take one of them.
              scroll.current?.scrollTo({ y: place * ROW, animated: false });
            }}
          >
            <Txt size={16} tone={place === shown ? 'main' : 'faint'} bold={place === shown} center lines={1}>
              {text}
            </Txt>
          </Press>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  // Browsers know no snapToInterval, but their own snapping.
  wheel: { scrollSnapType: 'y mandatory' } as ViewStyle,
  row: { height: ROW, justifyContent: 'center', scrollSnapAlign: 'center' } as ViewStyle,
  lines: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: ROW,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: surfaces.line,
  },
});
