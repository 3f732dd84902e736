import { type ReactNode, useState } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { InlinePicture } from '@/platform/InlinePicture';
import { useReducedMotion } from '@/platform/motion';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { useShown } from '@/ui/screen/useShown';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { DELETE_KEY } from './emojiCodes';
import { EMOTIONS_ZHCN } from './emojiLabels';
import { EMOTIONS_DATA } from './emojiPictures';

const HEIGHT = 200;
const PER_PAGE = 20;

const codes = Object.keys(EMOTIONS_ZHCN);
const pages = Array.from({ length: codes.length / PER_PAGE }, (_, page) => [
  ...codes.slice(page * PER_PAGE, (page + 1) * PER_PAGE),
  DELETE_KEY,
]);

interface Props {
  show: boolean;
  areaType: 'EMOJI' | 'MORE';
  /** With a code, or with `DELETE_KEY`. */
  onSelected: (value: string) => void;
  /** What it holds in place of the emoji. */
  expandView: () => ReactNode;
}

/** The area below the input, which unfolds. */
export function EmojiPanel({ show, areaType, onSelected, expandView }: Props) {
  const [isDrawn, setDrawn] = useState(show);
  const unfolded = useShown(show, useReducedMotion() ? 0 : 200, { onEnd: setDrawn, resizes: true });
  if (show && !isDrawn) setDrawn(true);

  if (!isDrawn) return null;
  return (
    <Animated.View style={[styles.panel, { height: Animated.multiply(unfolded, HEIGHT), opacity: unfolded }]}>
      <View style={styles.content}>{areaType === 'EMOJI' ? <EmojiPages onPress={onSelected} /> : expandView()}</View>
    </Animated.View>
  );
}

function EmojiPages({ onPress }: { onPress: (value: string) => void }) {
  const { width } = useViewport();
  const [page, setPage] = useState(0);
  // A page's pictures are loaded when it begins to show.
  const [reached, setReached] = useState(0);
  const follow = (x: number) => {
    setPage(Math.round(x / width));
    setReached((before) => Math.max(before, Math.ceil(x / width)));
  };

  return (
    <>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.x)}
      >
        {pages.map((cells, place) => (
          <View key={cells[0]} style={{ width }}>
            {place <= reached ? <EmojiGrid dataSource={cells} onPress={onPress} /> : null}
          </View>
        ))}
      </ScrollView>
      <View style={styles.dots}>
        {pages.map((cells, place) => (
          <View key={cells[0]} style={[styles.dot, place === page && styles.chosenDot]} />
        ))}
      </View>
    </>
  );
}

function EmojiGrid({ dataSource, onPress }: { dataSource: string[]; onPress: (value: string) => void }) {
  return (
    <View style={styles.grid}>
      {dataSource.map((value) => (
        <Press key={value} label={EMOTIONS_ZHCN[value] ?? '删除'} style={styles.cell} onPress={() => onPress(value)}>
          {value === DELETE_KEY ? (
            <Icon name="delete" size={28} color={tones.quiet} />
          ) : (
            <InlinePicture source={EMOTIONS_DATA[value]} style={styles.emoji} />
          )}
        </Press>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { overflow: 'hidden' },
  content: { height: HEIGHT, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surfaces.line },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: space.regular },
  // A hair less than a seventh, or rounding sends the last of a row to the next.
  cell: { width: '14.28%', height: 50, alignItems: 'center', justifyContent: 'center' },
  emoji: { width: 35, height: 35 },
  dots: { position: 'absolute', bottom: 12, alignSelf: 'center', flexDirection: 'row', gap: 8, pointerEvents: 'none' },
  dot: { width: 7, height: 7, borderRadius: 4, backgroundColor: '#f5f5f5' },
  chosenDot: { backgroundColor: '#BBBBBB' },
});
