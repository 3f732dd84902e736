import { createContext, memo, type ReactNode, use } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';
import type { MatchList } from '../list/matchList';
import type { SportSchedule } from '../records';
import type { Offer } from './outcomes';

/** The list in which a row stands. */
export const ListContext = createContext<MatchList | undefined>(undefined);
export const useList = () => use(ListContext) as MatchList;

export interface MatchProps {
  matchName?: string;
  schedule: SportSchedule;
}

export const RULE = '#E9E9E9';
export const ORANGE = '#FF8500';
/** Of lines and labels beside a price. */
export const PALE = '#A3A3A3';

/** Where a cell stands in its line: its share of the width, and whether it is the first, which has no rule before it. */
export type Column = StyleProp<ViewStyle>;

/** Columns as wide as their weights say. Shares, not flex: lines with different numbers of cells keep in step. */
export function columnsOf<const Weights extends number[]>(...weights: Weights) {
  const total = weights.reduce((sum, weight) => sum + weight, 0);
  const columns = weights.map((weight, place) => columnOf(weight / total, place === 0));
  return columns as { [Place in keyof Weights]: Column };
}

const knownColumns = new Map<string, ViewStyle>();

/** Made once: a style that is new at every drawing is worked out anew for every cell, and redraws what hasn't changed. */
function columnOf(share: number, isFirst: boolean): ViewStyle {
  const key = `${share} ${isFirst}`;
  const column =
    knownColumns.get(key) ??
    StyleSheet.create({
      column: { width: `${share * 100}%`, borderLeftWidth: isFirst ? 0 : 1, borderLeftColor: RULE },
    }).column;
  knownColumns.set(key, column);
  return column;
}

/** The grid of one game. The blue edge says that another game of the same match begins. */
export const Grid = ({ isFurther, children }: { isFurther?: boolean; children: ReactNode }) => (
  <View style={isFurther && styles.further}>{children}</View>
);

interface GridsProps extends MatchProps {
  head: ReactNode;
  children: (offer: Offer) => ReactNode;
}

/** A match with the same grid for each of its games. */
export const Grids = ({ matchName, schedule, head, children }: GridsProps) => (
  <View style={gridStyles.match}>
    {head}
    {schedule.games?.map((game, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a grid keeps nothing, and a recycled row reuses it
      <Grid key={place} isFurther={place > 0}>
        {children({ matchName, schedule, game })}
      </Grid>
    ))}
  </View>
);

/** A line of cells, 40 high. */
export const Line = ({ children }: { children: ReactNode }) => <View style={styles.line}>{children}</View>;

/** Cells side by side of which some reach over several lines. */
export const Band = ({ children }: { children: ReactNode }) => <View style={styles.band}>{children}</View>;

// What is the same in every match is a `memo`: a recycled row redraws its names and prices alone.

/** A cell that names what stands beside it. In a `Band` it is `tall`. */
export const Label = memo(function Label({ column, text, tall }: { column: Column; text?: string; tall?: boolean }) {
  return (
    <View style={[gridStyles.cell, column, tall && gridStyles.tall]}>
      <Txt size={12} tone="muted" center lines={tall ? 4 : 2} maxFontSizeMultiplier={1}>
        {text}
      </Txt>
    </View>
  );
});

const allPlayType = () => showToast('暂未开放,敬请期待!');

interface AllPlayTypesProps {
  style?: Column;
  /** On two lines, for a narrow cell. */
  stacked?: boolean;
  red?: boolean;
}

export const AllPlayTypes = memo(function AllPlayTypes({ style, stacked, red }: AllPlayTypesProps) {
  const color = red ? tones.primary : PALE;
  return (
    <Press label="所有玩法" feedback="tint" style={[gridStyles.cell, styles.all, style]} onPress={allPlayType}>
      <Txt size={stacked ? 12 : 13} maxFontSizeMultiplier={1} style={{ color }}>
        {stacked ? '所有\n玩法' : '所有玩法'}
      </Txt>
      <Icon name="chevron-right" size={stacked ? 10 : 14} color={color} />
    </Press>
  );
});

export const gridStyles = StyleSheet.create({
  match: { backgroundColor: surfaces.card },
  cell: { alignItems: 'center', justifyContent: 'center' },
  tall: { borderTopWidth: 1, borderTopColor: RULE },
  whole: { width: '100%' },
});

const styles = StyleSheet.create({
  further: { borderTopWidth: 1, borderTopColor: tones.progress },
  line: { height: 40, flexDirection: 'row', borderTopWidth: 1, borderTopColor: RULE },
  band: { flexDirection: 'row' },
  all: { flexDirection: 'row' },
});
