import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import type { MonthRecords, PagedList } from '@/app/lib/pagedList';
import { timeText } from '@/app/lib/timeText';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { type ListParts, PagedRows } from './PagedListView';

interface Props<Entry, Query> extends ListParts {
  list: PagedList<MonthRecords<Entry>, Query>;
  /** As a rule a `RecordRow`. */
  renderRow: (record: Entry) => ReactElement | null;
}

type Line<Entry> = { key: string; month: string } | { key: string; record: Entry };

/** Records under the heads of their months, in the groups that the server sends. Its owner opens the list. */
export const MonthList = observer(function MonthList<Entry, Query>({ list, renderRow, ...parts }: Props<Entry, Query>) {
  // Records have no id, and pages only ever add to the end.
  const lines = list.rows.flatMap(({ date, records }, group): Line<Entry>[] => [
    { key: `${group}`, month: timeText(date, 'YYYY年MM月') },
    ...(Array.isArray(records) ? records : []).map((record, place) => ({ key: `${group}.${place}`, record })),
  ]);

  return (
    <PagedRows
      {...parts}
      list={list}
      rows={lines}
      rowKey={(line) => line.key}
      rowKind={(line) => ('month' in line ? 'month' : 'record')}
      renderRow={(line) => ('month' in line ? <MonthHead text={line.month} /> : renderRow(line.record))}
    />
  );
});

export const MonthHead = ({ text }: { text: string }) => (
  <View style={styles.head}>
    <Txt size={13} tone="muted" role="heading">
      {text}
    </Txt>
  </View>
);

const styles = StyleSheet.create({ head: { height: 34, justifyContent: 'center', paddingHorizontal: space.regular } });
