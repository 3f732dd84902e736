import type { IconNode } from 'lucide';
import { createElement, memo } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Circle, Ellipse, Line, Path, Polygon, Polyline, Rect, Svg } from '@/platform/svg';
import { tones } from '@/ui/tokens/look';
import { glyphNames, type PlainIconName } from './glyphNames';
import { lineIcons } from './lineIcons';
import { ownIcons } from './ownIcons';

export type IconName = PlainIconName | keyof typeof glyphNames;

interface Props {
  name: IconName;
  size?: number;
  color?: string;
  /** Thickness on screen. The family's own when missing: 1.75, and 1.5 on small icons. */
  line?: number;
  /** The chosen form of a tab: a heavier line and a pale filling. */
  chosen?: boolean;
  /** Filled with its colour. */
  solid?: boolean;
  style?: StyleProp<ViewStyle>;
}

const drawings: Record<PlainIconName, IconNode> = { ...lineIcons, ...ownIcons };
const shapes = {
  circle: Circle,
  ellipse: Ellipse,
  line: Line,
  path: Path,
  polygon: Polygon,
  polyline: Polyline,
  rect: Rect,
} as Record<string, typeof Path>;

const isGlyph = (name: IconName): name is keyof typeof glyphNames => name in glyphNames;

/** Every small picture of the client, drawn from one family of lines on every platform. */
export const Icon = memo(function Icon({ name, size = 24, color = tones.main, line, chosen, solid, style }: Props) {
  const nodes = drawings[isGlyph(name) ? glyphNames[name] : name];
  const thickness = line ?? (chosen ? 2 : size >= 22 ? 1.75 : 1.5);

  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      color={color}
      stroke={color}
      strokeWidth={(thickness * 24) / size}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill={chosen || solid ? color : 'none'}
      fillOpacity={chosen ? 0.14 : undefined}
      style={style}
    >
      {nodes.map(([shape, attributes], place) => createElement(shapes[shape] ?? Path, { ...attributes, key: place }))}
    </Svg>
  );
});
