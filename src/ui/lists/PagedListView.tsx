import { FlashList } from '@shopify/flash-list';
import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PagedList } from '@/app/lib/pagedList';
import { TextButton } from '@/ui/controls/buttons';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { LoadingView, Spinner } from '@/ui/screen/Spinner';
import { Refreshable } from './Refreshable';

interface Props<Row, Query> {
  list: PagedList<Row, Query>;
  /** Those of the list's rows that show; all when missing. */
  rows?: readonly Row[];
  rowKey: (row: Row) => string | number;
  /** A row that changes by itself, such as one with a price or a clock, is an `observer` of its own. */
  renderRow: (row: Row, index: number) => ReactElement | null;
  /** Scrolls away with the rows. */
  header?: ReactElement;
  empty?: ReactElement;
  /** Of what surrounds the rows. */
  contentStyle?: StyleProp<ViewStyle>;
  /** Whatever else the rows are drawn from. */
  extraData?: unknown;
  /** Rows side by side. */
  columns?: number;
  /** What pulling down does; the list's own refresh when missing. */
  onRefresh?: () => unknown;
}

/** Draws a `PagedList`: first load, empty, failed, more to come, and pulling down. Its owner opens the list. */
export const PagedListView = observer(function PagedListView<Row, Query>({
  list,
  rows = list.rows,
  rowKey,
  renderRow,
  header,
  empty,
  contentStyle,
  extraData,
  columns,
  onRefresh = list.refresh,
}: Props<Row, Query>) {
  const { bottom } = useSafeAreaInsets();

  return (
    <Refreshable onRefresh={onRefresh}>
      {(refreshControl) => (
        <FlashList
          data={rows}
          numColumns={columns}
          extraData={extraData}
          keyExtractor={(row) => String(rowKey(row))}
          renderItem={({ item, index }) => renderRow(item, index)}
          refreshControl={refreshControl}
          ListHeaderComponent={header}
          ListEmptyComponent={<NoRows list={list} empty={empty} />}
          ListFooterComponent={<More list={list} />}
          contentContainerStyle={StyleSheet.flatten([{ paddingBottom: bottom }, contentStyle])}
          // After a failure only a tap asks again: a list that doesn't fill the screen is always at its end.
          onEndReached={() => (list.moreFailed ? undefined : list.loadMore())}
          onEndReachedThreshold={0.5}
        />
      )}
    </Refreshable>
  );
});

/** What stands in the place of a list's rows while there are none: on their way, failed or empty. */
export const NoRows = observer(function NoRows<Row, Query>({
  list,
  empty = <EmptyView />,
}: Pick<Props<Row, Query>, 'list' | 'empty'>) {
  if (list.state === 'failed') return <FailedView onRetry={list.refresh} />;
  return list.state === 'success' ? empty : <LoadingView />;
});

const More = observer(function More<Row, Query>({ list }: { list: PagedList<Row, Query> }) {
  if (!list.loadingMore && !list.moreFailed) return null;
  return (
    <View style={styles.more}>
      {list.loadingMore ? (
        <Spinner row size={14} word="加载中..." />
      ) : (
        <TextButton text="加载失败，点击重试" size={13} tone="muted" onPress={list.loadMore} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({ more: { height: 50, alignItems: 'center', justifyContent: 'center' } });
