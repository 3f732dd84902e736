import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { tones } from '../look';

interface Props {
  /** Where the rings come from, in points of the surface that they lie on. */
  x: number;
  y: number;
  count?: number;
  ground?: 'red' | 'white';
  style?: StyleProp<ViewStyle>;
}

/** The one ornament: the echo of a ball, behind the content of its parent and cut off at its edges. */
export function Rings({ x, y, count = 9, ground = 'red', style }: Props) {
  return (
    <Svg
      style={[StyleSheet.absoluteFill, style]}
      pointerEvents="none"
      fill="none"
      stroke={ground === 'red' ? tones.white : tones.primary}
      strokeOpacity={0.13}
      strokeWidth={1.25}
    >
      {Array.from({ length: count }, (_, ring) => 30 + ring * 26).map((radius) => (
        <Circle key={radius} cx={x} cy={y} r={radius} />
      ))}
    </Svg>
  );
}
