import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Txt } from '@/ui/text/Txt';

interface Props {
  /** For a screen reader. */
  name: string;
  /** What lies outside 0 to 100 is cut off; what is no number is 0. */
  percent: number;
  color: string;
  /** In its middle: white as far as the bar is filled, dark beyond. */
  label?: string;
  /** Of the track: its height and colour. */
  style: StyleProp<ViewStyle>;
}

export function ProgressBar({ name, percent, color, label, style }: Props) {
  const filled = Math.min(100, Math.max(0, Math.trunc(percent) || 0));
  const text = { size: 12, bold: true, figures: true, center: true, lines: 1 } as const;
  return (
    <View
      role="meter"
      aria-label={name}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={filled}
      style={[styles.track, style]}
    >
      {label ? <Txt {...text}>{label}</Txt> : null}
      <View aria-hidden style={[styles.fill, { width: `${filled}%`, backgroundColor: color }]}>
        {label && filled > 0 ? (
          // As wide as the whole track, so that it lies exactly over the dark one.
          <View style={{ width: `${10_000 / filled}%` }}>
            <Txt {...text} tone="white">
              {label}
            </Txt>
          </View>
        ) : null}
      </View>
    </View>
  );
}

const round = { overflow: 'hidden', justifyContent: 'center', borderRadius: 10 } as const;

const styles = StyleSheet.create({
  track: round,
  fill: { position: 'absolute', top: 0, bottom: 0, left: 0, ...round },
});
