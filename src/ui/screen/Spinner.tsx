import { StyleSheet, View } from 'react-native';
import { Circle, Svg } from '@/platform/svg';
import { Turning } from '@/platform/Turning';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

interface Props {
  size?: number;
  tone?: 'grey' | 'white';
  /** Says what is being waited for: below the ring, or beside it in a row. */
  word?: string;
  row?: boolean;
}

/** Something is on its way. */
export function Spinner({ size = 18, tone = 'grey', word, row }: Props) {
  const color = tone === 'white' ? tones.white : '#85858c';
  return (
    <View role="progressbar" aria-label={word ?? '加载中'} style={[styles.spinner, row && styles.row]}>
      <Turning>
        <Svg width={size} height={size} viewBox="0 0 24 24" fill="none" stroke={color} strokeWidth={2.6}>
          <Circle cx={12} cy={12} r={10.5} strokeOpacity={0.22} />
          <Circle
            cx={12}
            cy={12}
            r={10.5}
            strokeDasharray="16.5 200"
            strokeLinecap="round"
            transform="rotate(-90 12 12)"
          />
        </Svg>
      </Turning>
      {word ? (
        <Txt size={row ? 13 : 14} tone={tone === 'white' ? 'white' : 'muted'}>
          {word}
        </Txt>
      ) : null}
    </View>
  );
}

/** In the middle of what is still coming; it stops no presses. */
export const SpinnerOver = (spinner: Props) => (
  <View style={styles.over}>
    <Spinner {...spinner} />
  </View>
);

/** The wait for a screen's or a list's first content, where that content will start. */
export function LoadingView({ word = '加载中...' }: { word?: string }) {
  return (
    <View style={styles.view}>
      <Spinner size={24} word={word} />
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: { alignItems: 'center', justifyContent: 'center', gap: space.regular },
  row: { flexDirection: 'row', gap: space.small },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  view: { paddingTop: 128, paddingBottom: space.large, alignItems: 'center' },
});
