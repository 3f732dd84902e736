import { PixelRatio, type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import { isAndroid, isWeb } from '@/platform/platformName';
import { type Tone, tones } from '@/ui/tokens/look';

/** Font sizes with their line heights. 10 is for digits in a badge; nothing to be read is smaller than 12. */
const lineHeights = {
  10: 14,
  12: 17,
  13: 18,
  14: 20,
  15: 21,
  16: 22,
  17: 24,
  18: 25,
  20: 26,
  24: 34,
  28: 34,
  30: 36,
} as const;

export type TextSize = keyof typeof lineHeights;

interface MarkProps extends TextProps {
  size?: TextSize;
  tone?: Tone;
  /** Weight 600: titles and sums. */
  bold?: boolean;
  /** Figures of equal width, for sums, clocks and issue numbers. */
  figures?: boolean;
}

interface TxtProps extends MarkProps {
  center?: boolean;
  /** Cuts off with "…" after so many lines. */
  lines?: number;
}

/** How far letters grow with the phone's font size. */
const MOST = 1.2;

/** A word inside a `Txt` that stands out: what isn't given it takes from the text around it. */
export function Mark({ size, tone, bold, figures, style, ...rest }: MarkProps) {
  const look = [size && sizes[size], tone && colours[tone], bold && styles.bold, figures && styles.figures, style];
  return (
    <Text {...rest} style={[look, rest.allowFontScaling !== false && heldLine(look, rest.maxFontSizeMultiplier)]} />
  );
}

/** Android holds the letters to `most`, but lets their lines grow on. */
function heldLine(look: StyleProp<TextStyle>, most: number | null = MOST): TextStyle | undefined {
  const excess = isAndroid ? PixelRatio.getFontScale() / (most ?? MOST) : 1;
  if (excess <= 1) return undefined;
  const { lineHeight } = StyleSheet.flatten(look);
  return lineHeight ? { lineHeight: lineHeight / excess } : undefined;
}

/**
 * All text of the client. Sits in the middle of its line on Android too, and grows with the phone's font size only as
 * far as the bars and buttons around it can hold it.
 */
export function Txt({ size = 14, tone = 'main', center, lines, style, ...rest }: TxtProps) {
  return (
    <Mark
      size={size}
      tone={tone}
      maxFontSizeMultiplier={MOST}
      numberOfLines={lines}
      {...rest}
      style={[styles.text, isWeb && styles.lowered, center && styles.center, style]}
    />
  );
}

const styles = StyleSheet.create({
  text: { includeFontPadding: false },
  // Browsers round their font measures so that text stands up to a point too high in its line.
  lowered: { top: 0.5 },
  bold: { fontWeight: '600' },
  figures: { fontVariant: ['tabular-nums'] },
  center: { textAlign: 'center' },
});

const entries = Object.entries(lineHeights).map(([size, lineHeight]) => [size, { fontSize: Number(size), lineHeight }]);
const sizes = StyleSheet.create(Object.fromEntries(entries) as Record<TextSize, TextStyle>);
const colours = StyleSheet.create(
  Object.fromEntries(Object.entries(tones).map(([tone, color]) => [tone, { color }])) as Record<Tone, TextStyle>,
);
