import { FlatList, ScrollView, StyleSheet, View } from 'react-native';
import type { DrawHistoryRow, DrawRow } from '@/lottery/engine/drawTypes';
import { hasZodiacs } from '@/lottery/engine/markSix';
import { Txt } from '@/ui/text/Txt';
import { surfaces, tones } from '@/ui/tokens/look';
import { historyItemWidth, howToRenderHistoryItem } from './drawNumbers';

interface Column {
  head: string;
  /** Missing where the drawing of the numbers has the figure at its end. */
  cell?: (draw: DrawRow) => number | string | undefined;
  width?: number;
  /** Takes what is left of the width. */
  fills?: true;
}

const sum: Column = { head: '和值', cell: (draw) => draw.sum };
const span: Column = { head: '跨度', cell: (draw) => draw.span };
const sizeAndParity: Column[] = [
  { head: '大小', cell: ({ size }) => size && (size === 'big' ? '大' : '小') },
  { head: '单双', cell: ({ single }) => single && (single === 'odd' ? '单' : '双') },
];
const SHAPES = ['', '豹子', '组三', '组六'];
const wuXing: Column = { head: '五行', cell: (draw) => draw.wx };
const special: Column[] = [
  { head: '特头', cell: (draw) => `头${draw.speHead ?? ''}` },
  { head: '特尾', cell: (draw) => `尾${draw.speEnd ?? ''}` },
];
const winners: Column = { head: '中奖组', cell: (draw) => draw.win, width: 160, fills: true };
const onlySum: Column = { ...sum, fills: true };

/** What a category's draws are read for, beside their numbers. */
const columnsOf: Record<number, Column[]> = {
  1: [sum, ...sizeAndParity, { head: '牛牛', cell: (draw) => draw.douNiu }],
  2: [{ head: '和值' }, { head: '大小' }, { head: '单双' }],
  3: [sum, span],
  4: [sum, span, { head: '形态', cell: ({ shape }) => SHAPES[Number(shape)] }],
  5: [{ head: '冠亚和', cell: (draw) => draw.gySum }, ...sizeAndParity],
  6: sizeAndParity,
  8: [wuXing, ...special],
  9: [winners],
  10: [winners],
  11: [onlySum],
  12: [onlySum],
};

interface Props {
  categoryId: number;
  lotteryId: number | string;
  history: readonly DrawHistoryRow[];
}

/** The last draws as a table, which scrolls sideways where the phone is too narrow for it. */
export function DrawHistory({ categoryId, lotteryId, history }: Props) {
  const showsZodiacs = categoryId === 8 && hasZodiacs(lotteryId);
  const columns = (columnsOf[categoryId] ?? []).filter((column) => column !== wuXing || showsZodiacs);
  const drawNumbers = howToRenderHistoryItem(categoryId);
  const drawn = historyItemWidth(categoryId, history[0]?.winning.length ?? 0);
  const figures = columns.filter(({ cell }) => !cell).length * COLUMN_WIDTH;
  // Zodiacs stand below the balls.
  const height = showsZodiacs ? 46 : 35;

  const row = ({ item, index }: { item: DrawHistoryRow; index: number }) => (
    <View style={[styles.row, { height }, index % 2 === 1 && styles.shaded]}>
      <Txt size={12} figures style={[styles.issue, styles.pale]}>
        {item.no}期
      </Txt>
      <View style={styles.line}>
        <View style={[styles.mark, index === 0 && styles.newest]} />
      </View>
      <View style={{ width: drawn }}>{drawNumbers(item.winning, item.newNumberForm)}</View>
      {columns.map(({ head, cell, width = COLUMN_WIDTH, fills }, place) =>
        cell ? (
          <Txt
            key={head}
            size={12}
            figures
            center
            lines={1}
            style={[styles.pale, { width }, fills ? styles.fills : place === 0 && styles.first]}
          >
            {cell(item.newNumberForm) ?? ''}
          </Txt>
        ) : null,
      )}
    </View>
  );

  return (
    <View style={styles.table}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.wide}>
        <View style={styles.wide}>
          <View style={[styles.row, styles.shaded, styles.head]}>
            <Txt size={12} tone="muted" style={styles.issueHead}>
              期次
            </Txt>
            <Txt size={12} tone="muted" center style={{ width: drawn - figures }}>
              开奖号码
            </Txt>
            {columns.map(({ head, cell, width = COLUMN_WIDTH, fills }, place) => (
              <Txt
                key={head}
                size={12}
                tone="muted"
                center
                style={[{ width }, fills ? styles.fills : cell && place === 0 && styles.first]}
              >
                {head}
              </Txt>
            ))}
          </View>
          <FlatList
            data={history}
            renderItem={row}
            keyExtractor={({ newNumberForm }) => newNumberForm.issueNo}
            getItemLayout={(_, index) => ({ length: height, offset: height * index, index })}
            initialNumToRender={6}
            nestedScrollEnabled
            style={styles.rows}
          />
        </View>
      </ScrollView>
    </View>
  );
}

const COLUMN_WIDTH = 42;

const styles = StyleSheet.create({
  table: { zIndex: 1, backgroundColor: surfaces.card, boxShadow: '0 3px 6px rgba(0, 0, 0, .08)' },
  wide: { minWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'center', paddingRight: 4 },
  shaded: { backgroundColor: '#f2f5f8' },
  head: { height: 30 },
  issueHead: { width: 82, paddingLeft: 22 },
  rows: { maxHeight: 210 },
  issue: { width: 73, paddingLeft: 15 },
  pale: { color: '#8f9ab5' },
  first: { marginLeft: 15 },
  fills: { flexGrow: 1 },
  line: {
    width: 9,
    height: '100%',
    justifyContent: 'center',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: surfaces.line,
  },
  mark: { width: 6, height: 6, marginLeft: -3, borderRadius: 3, backgroundColor: '#cfd3dc' },
  newest: { backgroundColor: tones.primary },
});
