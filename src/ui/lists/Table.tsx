import { observer } from 'mobx-react-lite';
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { PagedList } from '@/app/lib/pagedList';
import { noUprightBar } from '@/platform/uprightBar';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET, type Tone, tones } from '@/ui/tokens/look';
import { FoldArrow } from './Fold';
import { PagedListView } from './PagedListView';
import { sharesOf } from './sharesOf';

export interface Column<Row> {
  title: string;
  /** A text, a number or an element of your own. */
  cell: (row: Row) => ReactNode;
  /** Its share of the width; 1 when missing. */
  weight?: number;
  align?: 'left' | 'center' | 'right';
  /** For names: cuts off after so many lines. Sums are never cut, and widen their column rather than wrap. */
  lines?: number;
  /** Puts a question mark behind the title; a tap on them runs this. */
  onHelp?: () => unknown;
}

type Fitted<Row> = Column<Row> & { width: number };

/** Of a digit in a cell, with a little to spare. */
const DIGIT = 7;
const CELL_PADDING = 2;
/** What figures must leave to a weight of 1, or the table scrolls sideways. */
const NARROWEST = 36;
/** Beside the columns of rows that open. */
const ARROW = 22;

/** A column with the room that its longest figure needs, or its longest login name on all its lines. */
function withLeast<Row>(column: Column<Row>, rows: readonly Row[]) {
  const { cell, lines, align = 'center' } = column;
  const unbroken = lines ? /^\w+$/ : /^[-+]?[\d,.]+%?$/;
  const lengthOf = (value: ReactNode) =>
    typeof value !== 'object' && unbroken.test(String(value)) ? Math.ceil(String(value).length / (lines ?? 1)) : 0;
  const longest = rows.reduce((most, row) => Math.max(most, lengthOf(cell(row))), 0);
  return { ...column, minWidth: longest * DIGIT + CELL_PADDING + (align === 'center' ? CELL_PADDING : space.regular) };
}

interface RowProps<Row> {
  /** What is false among them is left out. */
  columns: readonly (Column<Row> | false)[];
  onPressRow?: (row: Row) => unknown;
  /** What stands under the open row. */
  detail?: (row: Row) => ReactNode;
  /** The row that stands out. */
  isMarked?: (row: Row) => boolean;
}

interface Props<Row, Query> extends RowProps<Row> {
  /** Rows at hand: the table is as high as they are, and they scroll under the head where the room is less. */
  rows?: readonly Row[];
  /** In place of `rows`, opened by its owner: the table fills its parent and loads page after page. */
  list?: PagedList<Row, Query>;
  /** The row's place when missing, which won't do for rows that open. */
  rowKey?: (row: Row) => string | number;
  /** The key of the open row. */
  openKey?: string | number;
  /** Under the head while there are no rows. */
  empty?: ReactElement;
  /** In its place when the first page of `list` has failed. */
  failed?: ReactElement;
  /** The least width of a weight of 1: what doesn't fit then scrolls sideways. */
  unitWidth?: number;
  style?: StyleProp<ViewStyle>;
}

/** Rows in weighted columns under a head that stays. */
export const Table = observer(function Table<Row, Query>(props: Props<Row, Query>) {
  const { rows = [], list, rowKey, openKey, empty, failed, unitWidth, style, onPressRow, detail, isMarked } = props;
  const { width } = useViewport();
  const shown = props.columns.filter((column) => column !== false).map((one) => withLeast(one, list?.rows ?? rows));
  const unit = unitWidth ?? NARROWEST;
  const opens = Boolean(detail && onPressRow);
  const besides = opens ? ARROW : 0;
  const leastWidth = shown.reduce((sum, { weight = 1, minWidth }) => sum + Math.max(weight * unit, minWidth), besides);
  const widths = sharesOf(Math.max(width, leastWidth) - besides, shown);
  const columns = shown.map((column, place) => ({ ...column, width: widths[place] ?? 0 }));
  const keyOf = (row: Row, place: number) => rowKey?.(row) ?? place;
  const renderRow = (row: Row, place: number) => (
    <TableRow
      key={list ? undefined : keyOf(row, place)}
      {...{ row, columns, onPressRow, detail, isMarked }}
      isShaded={place % 2 === 1}
      isOpen={keyOf(row, place) === openKey}
    />
  );

  const table = (
    <>
      <View role="row" style={[styles.row, styles.head]}>
        {columns.map((column, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: titles may be empty or alike
          <HeadCell key={place} {...column} />
        ))}
        {opens ? <View style={styles.arrow} /> : null}
      </View>
      {list ? (
        <PagedListView
          list={list}
          fullWidth
          rowKey={keyOf}
          renderRow={renderRow}
          empty={empty}
          failed={failed}
          extraData={[openKey, ...widths].join()}
        />
      ) : (
        <ScrollView {...noUprightBar} style={styles.fitting} alwaysBounceVertical={false} nestedScrollEnabled>
          {rows.length > 0 ? rows.map(renderRow) : empty}
        </ScrollView>
      )}
    </>
  );

  const room = list ? styles.fill : styles.fitting;
  return (
    <View role="table" style={[styles.table, room, style]}>
      {unitWidth || leastWidth > width ? (
        <ScrollView
          horizontal
          bounces={false}
          style={room}
          contentContainerStyle={[styles.wide, { width: leastWidth }]}
        >
          <View style={styles.fill}>{table}</View>
        </ScrollView>
      ) : (
        table
      )}
    </View>
  );
});

type Shape = Pick<Fitted<unknown>, 'width' | 'align' | 'lines'>;

const sides = { left: 'flex-start', center: 'center', right: 'flex-end' } as const;

function HeadCell({ title, onHelp, width, align }: Shape & Pick<Column<unknown>, 'title' | 'onHelp'>) {
  return (
    <Cell role="columnheader" width={width} align={align} lines={2} tone="muted">
      {onHelp ? (
        <Press label={title} hitSlop={{ top: 12, bottom: 12 }} style={styles.help} onPress={onHelp}>
          <Txt size={12} tone="muted" center style={styles.fitting}>
            {title}
          </Txt>
          <Icon name="circle-question-mark" size={14} color={tones.progress} />
        </Press>
      ) : (
        title
      )}
    </Cell>
  );
}

interface CellProps extends Shape {
  role?: 'cell' | 'columnheader';
  tone: Tone;
  children: ReactNode;
}

function Cell({ role = 'cell', width, align = 'center', lines, tone, children }: CellProps) {
  return (
    <View role={role} style={[styles.cell, { flexBasis: width, justifyContent: sides[align] }]}>
      {typeof children === 'string' || typeof children === 'number' ? (
        <Txt size={12} tone={tone} figures lines={lines} style={[styles.text, styles[align]]}>
          {children}
        </Txt>
      ) : (
        children
      )}
    </View>
  );
}

interface TableRowProps<Row> extends RowProps<Row> {
  row: Row;
  columns: readonly Fitted<Row>[];
  isShaded: boolean;
  isOpen: boolean;
}

const TableRow = observer(function TableRow<Row>(props: TableRowProps<Row>) {
  const { row, columns, isShaded, isOpen, onPressRow, detail } = props;
  const isMarked = props.isMarked?.(row) ?? false;
  const style = [styles.row, isShaded && styles.shaded, isMarked && styles.marked];
  const cells = columns.map(({ cell, width, align, lines }, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
    <Cell key={place} {...{ width, align, lines }} tone={isMarked ? 'primary' : 'main'}>
      {cell(row)}
    </Cell>
  ));

  return (
    <View>
      {onPressRow ? (
        <Press
          feedback="tint"
          aria-expanded={detail ? isOpen : undefined}
          style={[style, styles.pressable]}
          onPress={() => onPressRow(row)}
        >
          {cells}
          {detail ? (
            <View style={styles.arrow}>
              <FoldArrow open={isOpen} size={14} />
            </View>
          ) : null}
        </Press>
      ) : (
        <View role="row" style={style}>
          {cells}
        </View>
      )}
      {isMarked ? <View role="img" aria-label="当前" style={styles.ring} /> : null}
      {isOpen && detail ? <View style={styles.detail}>{detail(row)}</View> : null}
    </View>
  );
});

const ruled = { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: surfaces.line };

const styles = StyleSheet.create({
  table: { backgroundColor: surfaces.card },
  fill: { flex: 1 },
  fitting: { flexGrow: 0, flexShrink: 1 },
  wide: { minWidth: '100%' },
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center', ...ruled },
  head: { backgroundColor: surfaces.coming },
  pressable: { minHeight: TOUCH_TARGET },
  shaded: { backgroundColor: '#fafafc' },
  marked: { backgroundColor: surfaces.iconTint },
  cell: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: space.tiny,
    paddingHorizontal: CELL_PADDING,
  },
  text: { minWidth: 0, flexShrink: 1 },
  left: { paddingLeft: space.regular - CELL_PADDING, textAlign: 'left' },
  center: { textAlign: 'center' },
  right: { paddingRight: space.regular - CELL_PADDING, textAlign: 'right' },
  help: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 2 },
  arrow: { width: ARROW, alignItems: 'flex-start' },
  ring: {
    position: 'absolute',
    top: '50%',
    left: space.small,
    width: 8,
    height: 8,
    marginTop: -4,
    borderWidth: 2,
    borderColor: tones.primary,
    borderRadius: 4,
  },
  detail: { padding: space.regular, backgroundColor: surfaces.page, ...ruled },
});
