import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Ball } from '@/lottery/widgets/Ball';
import { Txt } from '@/ui/text/Txt';
import { surfaces } from '@/ui/tokens/look';
import type { Cell, Inked } from './charts/chart';
import { ballSizeIn } from './geometry';

export const CHART_INK = '#9198AB';
const PART_WIDTH = 22;

/** How the cells of one column are set; it is worked out once for all its rows. */
export interface CellLook {
  width: number;
  text: StyleProp<TextStyle>;
}

/** Text of a chart keeps its size, whatever the phone's: the columns have no room for more. */
const FIXED = { allowFontScaling: false } as const;

const inkOf = ({ color, bold }: Inked) => [color ? { color } : null, bold && styles.bold];

/** A function, and of bare `Text`: a chart has up to 4,000 cells, and every component more would be felt. */
export function drawCell(cell: Cell, { width, text }: CellLook, key: number) {
  if (typeof cell === 'string' || 'text' in cell) {
    const isPlain = typeof cell === 'string';
    return (
      <Text key={key} {...FIXED} style={isPlain ? text : [text, inkOf(cell)]}>
        {isPlain ? cell : cell.text}
      </Text>
    );
  }
  if ('runs' in cell) {
    const isTight = cell.runs.map((run) => run.text).join('').length * 5.5 > width;
    return (
      <Text key={key} {...FIXED} style={[text, styles.runs]}>
        {cell.runs.map((run, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a run is its place
          <Text key={place} style={inkOf(run)}>
            {isTight ? run.text.trim() : run.text}
          </Text>
        ))}
      </Text>
    );
  }
  return (
    <View key={key} style={[styles.box, 'sign' in cell && !cell.signBeside && styles.stacked, { width }]}>
      {'parts' in cell ? (
        <Parts parts={cell.parts} width={width} text={text} />
      ) : 'ball' in cell ? (
        <Hit number={cell.ball} times={cell.times} size={ballSizeIn(width)} />
      ) : (
        <>
          <Ball number={cell.number} color={cell.color ?? surfaces.arrow} size={23} />
          {cell.sign ? (
            <Txt size={12} tone="muted" {...FIXED} style={cell.signBeside && styles.beside}>
              {cell.sign}
            </Txt>
          ) : null}
        </>
      )}
    </View>
  );
}

function Parts({ parts, width, text }: CellLook & { parts: Inked[] }) {
  const each = Math.min(PART_WIDTH, (width - 8) / parts.length);
  const size = { width: each, fontSize: Math.min(14, Math.floor(each * 0.66)) };
  return parts.map((part, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the same number may be drawn twice
    <Text key={place} {...FIXED} style={[text, size, inkOf(part)]}>
      {part.text}
    </Text>
  ));
}

const Hit = ({ number, times = 1, size }: { number: string; times?: number; size: number }) => (
  <>
    <Ball number={number} size={size} fontSize={size * 0.6} />
    {times > 1 ? (
      <View style={styles.badge}>
        <Ball number={String(times)} color="#2388F5" size={12} fontSize={10} />
      </View>
    ) : null}
  </>
);

const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  stacked: { flexDirection: 'column' },
  beside: { marginLeft: 4 },
  bold: { fontWeight: '600' },
  runs: { fontSize: 12 },
  badge: { position: 'absolute', top: 0, right: 0 },
});
