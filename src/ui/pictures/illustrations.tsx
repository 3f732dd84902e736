/*
 * Draws small SVG pictures picked by name. A table gives each name its line drawing, the key of a
 * sign and the point where the sign's ring is centred. `Illustration` looks the entry up and
 * paints back to front: ground shadow, drawing, then ring. The names a caller may pass are derived
 * from the table's keys.
 */
import type { ReactNode } from 'react';
import { Circle, Ellipse, G, Path, Rect, Svg } from '@/platform/svg';
import { tones } from '@/ui/tokens/look';

/**
 * Stroke of the drawings, and fill of the dot in `offline`, which would be hollow without it
 * because the root sets no fill.
 */
const object = '#b4bbca';
/**
 * Hides the lines painted earlier, so the order of the shapes matters: in `cards` the front card
 * must follow the path behind it.
 */
const paper = '#fff';

const sheet = (
  <>
    <Rect x={34} y={8} width={52} height={68} rx={6} fill={paper} />
    <Path d="M44 24h32M44 36h32M44 48h18" />
  </>
);

/** Each is one grey object and one red ring with a sign. */
const drawings = {
  empty: { drawn: sheet, sign: 'minus', at: [82, 62] },
  failed: { drawn: sheet, sign: 'alert', at: [82, 62] },
  offline: {
    drawn: (
      <>
        <Path d="M24.5 28.500a50.2 50.2 0 0 1 71 0M35 39a35.4 35.4 0 0 1 50 0M45.5 49.500a20.5 20.5 0 0 1 29 0" />
        <Circle cx={60} cy={63.5} r={3.6} fill={object} />
      </>
    ),
    sign: 'alert',
    at: [84, 58],
  },
  guest: {
    drawn: (
      <>
        <Circle cx={60} cy={27} r={15} fill={paper} />
        <Path d="M30 76c0-17 13-28 30-28s30 11 30 28z" fill={paper} />
      </>
    ),
    sign: 'plus',
    at: [86, 62],
  },
  cards: {
    drawn: (
      <>
        <Path d="M40 10h52a6 6 0 0 1 6 6v34" />
        <Rect x={22} y={18} width={66} height={44} rx={6} fill={paper} />
        <Path d="M22 31h66M31 50h14" />
      </>
    ),
    sign: 'plus',
    at: [88, 58],
  },
  wallet: {
    drawn: (
      <>
        <Path d="M34 22l44-10a5 5 0 0 1 6 5v9" />
        <Rect x={24} y={22} width={68} height={48} rx={6} fill={paper} />
        <Path d="M92 38H76a7 7 0 0 0 0 14h16" />
      </>
    ),
    sign: 'plus',
    at: [88, 66],
  },
} satisfies Record<string, { drawn: ReactNode; sign: keyof typeof signs; at: [number, number] }>;

/**
 * Drawn around 0,0, because the group is moved to `at`. The lower stroke of `alert` is .01 long
 * and shows as a dot only through the round line caps.
 */
const signs = {
  minus: 'M-4.5 0h9',
  plus: 'M-4.5 0h9M0-4.500v9',
  alert: 'M0-5v5.500M0 4.800v.01',
};

export type IllustrationName = keyof typeof drawings;

/** A picture for a place where there is nothing else to show, 120 × 96. */
export function Illustration({ name }: { name: IllustrationName }) {
  // For `empty`, `at` is 82,62: with radius 11 the ring spans 71 to 93 across and overlaps the
  // sheet, whose right edge is at 86.
  const { drawn, sign, at } = drawings[name];
  return (
    <Svg width={120} height={96} viewBox="0 0 120 96" fill="none" strokeWidth={1.75} strokeLinecap="round">
      <Ellipse cx={60} cy={82} rx={40} ry={4} fill="#eceef4" />
      <G stroke={object} strokeLinejoin="round">
        {drawn}
      </G>
      <G stroke={tones.primary} transform={`translate(${at[0]} ${at[1]})`}>
        <Circle r={11} fill={paper} />
        <Path d={signs[sign as keyof typeof signs]} strokeWidth={2} />
      </G>
    </Svg>
  );
}
