import type { FlashListRef } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import { type ReactElement, type Ref, useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PagedList } from '@/app/lib/pagedList';
import { noUprightBar } from '@/platform/uprightBar';
import { OutlineButton, TextButton } from '@/ui/controls/buttons';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { endRoom } from '@/ui/screen/endRoom';
import { LoadingView, Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { RecycledList } from './RecycledList';
import { Refreshable } from './Refreshable';

/** How a `PagedList` is getting on, whatever its rows are. */
type Paging = Pick<PagedList<unknown>, 'state' | 'isComplete' | 'loadingMore' | 'moreFailed' | 'loadMore'> & {
  refresh(): Promise<unknown>;
};

export interface ListParts {
  /** Scrolls away with the rows. */
  header?: ReactElement;
  empty?: ReactElement;
  failed?: ReactElement;
  /** Under the rows once no page remains. */
  endText?: string;
  /** Of what surrounds the rows. */
  contentStyle?: StyleProp<ViewStyle>;
  /** Whatever else the rows are drawn from. */
  extraData?: unknown;
  /** Its rows need all of its width: no bar beside them. */
  fullWidth?: boolean;
  /** New rows come in above and must be seen. Otherwise the rows in view keep their place. */
  newestFirst?: boolean;
  /** What pulling down does; the list's own refresh when missing. */
  onRefresh?: () => unknown;
  /** What coming near the end does; the list's next page when missing. */
  onEnd?: () => void;
}

interface RowsProps<Row> extends ListParts {
  rowKey: (row: Row, index: number) => string | number;
  /** Where rows are drawn in several ways: each is recycled among its like. */
  rowKind?: (row: Row) => string;
  /** A row that changes by itself, such as one with a price or a clock, is an `observer` of its own. */
  renderRow: (row: Row, index: number) => ReactElement | null;
  /** Rows side by side. */
  columns?: number;
}

interface Props<Row, Query> extends RowsProps<Row> {
  list: PagedList<Row, Query>;
  /** Those of the list's rows that show; all when missing. While they don't fill the screen, a button loads more. */
  rows?: readonly Row[];
}

/** Draws a `PagedList`: first load, empty, failed, more to come, and pulling down. Its owner opens the list. */
export const PagedListView = observer(function PagedListView<Row, Query>(props: Props<Row, Query>) {
  const { list, rows = list.rows } = props;
  return <PagedRows {...props} rows={rows} isFiltered={rows.length < list.rows.length} />;
});

interface PagedRowsProps<Row> extends RowsProps<Row> {
  list: Paging;
  rows: readonly Row[];
  /** Some of what was loaded doesn't show. */
  isFiltered?: boolean;
  /** For an index beside the rows: what scrolls them, and the first of those that show. */
  scroller?: Ref<FlashListRef<Row>>;
  onTopRow?: (row: Row) => void;
}

/** The same for rows that are made from the list's own, such as groups laid out flat. */
export const PagedRows = observer(function PagedRows<Row>(props: PagedRowsProps<Row>) {
  const { list, rows, rowKey, rowKind, renderRow, isFiltered, onRefresh = list.refresh, onEnd = list.loadMore } = props;
  const { header, empty, failed, endText, contentStyle, extraData, columns, newestFirst, scroller, onTopRow } = props;
  const { bottom } = useSafeAreaInsets();
  const isScrolled = useRef(false);
  const mayHoldMore = Boolean(isFiltered) && list.state === 'success' && !list.isComplete;

  // A list that doesn't fill the screen is always at its end: after a failure only a tap asks again, and a filter that
  // lets little through doesn't run through all pages by itself.
  const reachEnd = () => (list.moreFailed || (isFiltered && !isScrolled.current) ? undefined : onEnd());

  return (
    <Refreshable onRefresh={onRefresh}>
      {(refreshControl) => (
        <RecycledList
          ref={scroller}
          data={rows}
          onViewableItemsChanged={onTopRow && (({ viewableItems: [top] }) => top && onTopRow(top.item))}
          numColumns={columns}
          extraData={extraData}
          {...(props.fullWidth && noUprightBar)}
          keyExtractor={(row, index) => String(rowKey(row, index))}
          getItemType={rowKind}
          maintainVisibleContentPosition={newestFirst ? { disabled: true } : undefined}
          renderItem={({ item, index }) => renderRow(item, index)}
          refreshControl={refreshControl}
          ListHeaderComponent={header}
          ListEmptyComponent={mayHoldMore ? null : <NoRows list={list} empty={empty} failed={failed} />}
          ListFooterComponent={<More list={list} offers={mayHoldMore} endText={rows.length > 0 ? endText : ''} />}
          contentContainerStyle={StyleSheet.flatten([contentStyle, endRoom(bottom, contentStyle)])}
          onScroll={({ nativeEvent }) => {
            isScrolled.current = nativeEvent.contentOffset.y > 0;
          }}
          onEndReached={reachEnd}
          onEndReachedThreshold={0.5}
        />
      )}
    </Refreshable>
  );
});

/** What stands in the place of a list's rows while there are none: on their way, failed or empty. */
export const NoRows = observer(function NoRows({
  list,
  empty = <EmptyView />,
  failed = <FailedView onRetry={list.refresh} />,
}: { list: Paging } & Pick<ListParts, 'empty' | 'failed'>) {
  if (list.state === 'failed') return failed;
  return list.state === 'success' ? empty : <LoadingView />;
});

const More = observer(function More({ list, offers, endText }: { list: Paging; offers: boolean; endText?: string }) {
  const foot = (content: ReactElement) => <View style={styles.more}>{content}</View>;
  if (list.loadingMore) return foot(<Spinner row size={14} word="加载中..." />);
  if (list.moreFailed)
    return foot(<TextButton text="加载失败，点击重试" size={13} tone="muted" onPress={list.loadMore} />);
  if (offers) return foot(<OutlineButton quiet text="继续加载" size={14} onPress={list.loadMore} />);
  if (!list.isComplete || !endText) return null;
  return foot(
    <Txt size={13} tone="muted">
      {endText}
    </Txt>,
  );
});

const styles = StyleSheet.create({ more: { height: 60, alignItems: 'center', justifyContent: 'center' } });
