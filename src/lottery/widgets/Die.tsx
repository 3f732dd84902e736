import { memo } from 'react';
import { View } from 'react-native';
import { Circle, Rect, Svg } from '@/platform/svg';
import { tones } from '@/ui/tokens/look';

/** Where the dots of each face lie on a grid of 22. */
const [near, middle, far] = [6, 11, 16];
const corner = [
  [near, near],
  [far, far],
] as const;
const otherCorner = [
  [far, near],
  [near, far],
] as const;
const centre = [[middle, middle]] as const;
const sides = [
  [near, middle],
  [far, middle],
] as const;
const faces: Record<number, readonly (readonly [number, number])[]> = {
  1: centre,
  2: corner,
  3: [...corner, ...centre],
  4: [...corner, ...otherCorner],
  5: [...corner, ...otherCorner, ...centre],
  6: [...corner, ...otherCorner, ...sides],
};

/** One face of a die; one and four are red. */
export const Die = memo(function Die({ face, size = 22 }: { face: string; size?: number }) {
  const pips = Number(face);
  const color = pips === 1 || pips === 4 ? tones.primary : tones.main;
  return (
    <View role="img" aria-label={face}>
      <Svg width={size} height={size} viewBox="0 0 22 22">
        <Rect x={0.5} y={0.5} width={21} height={21} rx={5} fill={tones.white} stroke="#cfd3dc" />
        {faces[pips]?.map(([x, y]) => (
          <Circle key={`${x}-${y}`} cx={x} cy={y} r={pips === 1 ? 3.4 : 2} fill={color} />
        ))}
      </Svg>
    </View>
  );
});
