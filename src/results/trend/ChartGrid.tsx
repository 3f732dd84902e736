import { memo, useDeferredValue, useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { noUprightBar } from '@/platform/uprightBar';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { type CellLook, CHART_INK, drawCell } from './ChartCell';
import { CHART_LINE, ChartHead } from './ChartHead';
import type { Cell, Chart } from './charts/chart';
import { ROW_HEIGHT, segmentsOf, total, widthsOf } from './geometry';

/** More than a phone shows at once. The others follow when these are on screen. */
const FIRST_ROWS = 30;

interface Props {
  chart: Chart;
  /** The width that it has; a chart that needs more scrolls sideways. */
  room: number;
}

/** Draws any chart: a head that stays, striped rows with the lines between their hits, and statistics under them. */
export const ChartGrid = memo(function ChartGrid({ chart, room }: Props) {
  const { columns, rows, rowHeight = ROW_HEIGHT, headHeight = ROW_HEIGHT, statistics, note } = chart;
  const widths = useMemo(() => widthsOf(columns, room), [columns, room]);
  const looks = useMemo(() => looksOf(chart, widths, rowHeight, room), [chart, widths, rowHeight, room]);
  const shown = useDeferredValue(rows.length, FIRST_ROWS);
  const width = total(widths);

  const grid = (
    <View role="table" style={[styles.grid, { width }]}>
      <ChartHead columns={columns} widths={widths} height={headHeight} />
      <ScrollView {...noUprightBar} style={styles.fitting} nestedScrollEnabled>
        <View style={{ height: rows.length * rowHeight }}>
          {rows.slice(0, shown).map((cells, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a row is its place
            <Row key={place} cells={cells} looks={looks} height={rowHeight} isShaded={place % 2 === 1} />
          ))}
          <Rules widths={widths} />
          {chart.joinsHits ? <Polyline chart={chart} widths={widths} /> : null}
        </View>
        {note ? (
          <Txt size={12} tone="muted" style={styles.note}>
            {note}
          </Txt>
        ) : null}
      </ScrollView>
      {statistics ? (
        <Statistics
          rows={statistics}
          hasStaircase={chart.hasStaircase}
          looks={looksOf(chart, widths, ROW_HEIGHT, room)}
        />
      ) : null}
    </View>
  );

  return width > room + 1 ? (
    <ScrollView horizontal nestedScrollEnabled bounces={false}>
      {grid}
    </ScrollView>
  ) : (
    grid
  );
});

const looksOf = ({ columns }: Chart, widths: number[], lineHeight: number, room: number): CellLook[] =>
  widths.map((width, place) => {
    const fontSize = room < 350 || width < 25 ? 12 : 14;
    return { width, text: [styles.text, columns[place]?.alignsLeft && styles.left, { width, lineHeight, fontSize }] };
  });

interface RowProps {
  cells: Cell[];
  looks: CellLook[];
  height: number;
  isShaded: boolean;
}

const Row = memo(function Row({ cells, looks, height, isShaded }: RowProps) {
  return (
    <View role="row" style={[styles.row, isShaded && styles.shaded, { height }]}>
      {looks.map((look, place) => drawCell(cells[place] ?? '', look, place))}
    </View>
  );
});

/** The hairlines between the columns, through all rows at once. */
const Rules = ({ widths }: { widths: number[] }) => (
  <View style={[styles.layer, styles.row]}>
    {widths.map((width, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a column is its place
      <View key={place} style={[styles.rule, { width }]} />
    ))}
  </View>
);

/** Thin views, turned. One drawing of this size would be a bitmap too large for Android. */
const Polyline = ({ chart, widths }: { chart: Chart; widths: number[] }) => (
  <View testID="polyline" style={styles.layer}>
    {segmentsOf(chart, widths).map(({ x, y, length, angle }) => (
      <View
        key={y}
        style={[
          styles.segment,
          { left: x - length / 2, top: y - 0.5, width: length, transform: [{ rotate: `${angle}rad` }] },
        ]}
      />
    ))}
  </View>
);

/** A line leads from each row's label to its total, and from there up to the total's column. */
function Staircase({ widths, steps }: { widths: number[]; steps: number }) {
  const first = widths.length - steps;
  const left = total(widths.slice(0, first));
  return (
    <View style={styles.layer}>
      {Array.from({ length: steps }, (_, step) => {
        const size = { width: total(widths.slice(first, first + step + 1)), height: (step + 1) * ROW_HEIGHT };
        return <View key={size.height} style={[styles.step, { left }, size]} />;
      })}
    </View>
  );
}

interface StatisticsProps {
  rows: NonNullable<Chart['statistics']>;
  hasStaircase?: boolean;
  looks: CellLook[];
}

function Statistics({ rows, hasStaircase, looks }: StatisticsProps) {
  const first = looks.length - (rows[0]?.cells.length ?? 0);
  const labelWidth = total(looks.slice(0, first).map(({ width }) => width));
  const figures = looks.slice(first);
  const widths = [labelWidth, ...figures.map(({ width }) => width)];
  return (
    <ScrollView
      {...noUprightBar}
      style={[styles.statistics, { height: Math.min(4, rows.length) * ROW_HEIGHT }]}
      nestedScrollEnabled
    >
      {rows.map(({ label, cells }) => (
        <View key={label} role="row" style={[styles.row, styles.statRow]}>
          <Txt size={12} tone="muted" center allowFontScaling={false} style={{ width: labelWidth }}>
            {label}
          </Txt>
          {figures.map((look, place) => drawCell(cells[place] ?? '', look, place))}
        </View>
      ))}
      <Rules widths={hasStaircase ? widths.slice(0, -rows.length) : widths} />
      {hasStaircase ? <Staircase widths={widths} steps={rows.length} /> : null}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  grid: { maxHeight: '100%', backgroundColor: surfaces.card },
  fitting: { flexGrow: 0, flexShrink: 1 },
  row: { flexDirection: 'row' },
  shaded: { backgroundColor: '#F8F8F8' },
  text: { color: CHART_INK, textAlign: 'center', fontVariant: ['tabular-nums'], includeFontPadding: false },
  left: { paddingLeft: 6, textAlign: 'left' },
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  rule: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: CHART_LINE },
  step: { position: 'absolute', top: 0, borderRightWidth: 1, borderBottomWidth: 1, borderColor: CHART_LINE },
  segment: { position: 'absolute', height: 1, backgroundColor: tones.primary },
  note: { padding: space.regular },
  statistics: { flexGrow: 0, flexShrink: 0, backgroundColor: '#EDFFD1' },
  statRow: { height: ROW_HEIGHT, alignItems: 'center' },
});
