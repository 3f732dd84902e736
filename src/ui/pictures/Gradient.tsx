import { useId } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { isWeb } from '@/platform/platformName';
import { Defs, LinearGradient, Rect, Stop, Svg } from '@/platform/svg';

interface Props {
  /** At the bottom left corner. */
  from: string;
  /** At the top right corner. */
  to: string;
}

/** Fills its parent, behind what is drawn after it. The parent rounds it off with `overflow: 'hidden'`. */
export function Gradient({ from, to }: Props) {
  const id = useId();
  // One element in place of six, which tells on a keypad.
  const painted = { backgroundImage: `linear-gradient(to top right, ${from}, ${to})` } as ViewStyle;
  if (isWeb) return <View style={[styles.fill, painted]} />;
  return (
    <View style={styles.fill}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1={0} y1={1} x2={1} y2={0}>
            <Stop offset={0} stopColor={from} />
            <Stop offset={1} stopColor={to} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
