import { StyleSheet, View } from 'react-native';
import { Circle, Svg } from '@/platform/svg';
import { tones } from '@/ui/tokens/look';

interface Props {
  /** Where the rings come from, in points of the surface that they lie on; `x` also as a share of its width ("80%"). */
  x: number | string;
  y: number;
  count?: number;
  ground?: 'red' | 'white';
}

/** The one ornament: the echo of a ball, behind the content of its parent and cut off at its edges. */
export function Rings({ x, y, count = 9, ground = 'red' }: Props) {
  return (
    <View style={styles.ground}>
      <Svg
        width="100%"
        height="100%"
        fill="none"
        stroke={ground === 'red' ? tones.white : tones.primary}
        strokeOpacity={0.13}
        strokeWidth={1.25}
      >
        {Array.from({ length: count }, (_, ring) => 30 + ring * 26).map((radius) => (
          <Circle key={radius} cx={x} cy={y} r={radius} />
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ ground: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' } });
