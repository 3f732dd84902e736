/*
 * Runs a PagedList on a made-up loader to show waiting, failing, retrying and the end of a list.
 * The view draws the rows from the list object, which the page opens once it is mounted.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/app/lib/pagedList';
import { PagedListView } from '@/ui/lists/PagedListView';
import { RecordRow } from '@/ui/lists/Row';
import { Screen } from '@/ui/screen/Screen';

interface Booking {
  id: number;
  sum: string;
}

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Every third page fails once. */
const failed = new Set<number>();
/**
 * Page 3 throws the first time and is noted in `failed`, so the retry gets its rows. Page 5 is the
 * last.
 */
const load = async (_query: string, page: number) => {
  await wait(600);
  if (page % 3 === 0 && !failed.has(page)) {
    failed.add(page);
    throw new Error('no luck');
  }
  // Ids stay unique because a page has fewer than 100 rows: page 2 gives 200 to 214.
  const rows: Booking[] = Array.from({ length: 15 }, (_, place) => ({
    id: page * 100 + place,
    sum: `-${page * 10}.00`,
  }));
  return { rows, isLast: page === 5 };
};

export default function Lists() {
  // Made in the initializer, so renders share one list; a new one each time would lose the loaded
  // rows.
  const [list] = useState(() => new PagedList<Booking, string>(load));
  useEffect(() => void list.open('all'), [list]);
  return (
    <Screen title="账户明细" scroll={false}>
      <PagedListView
        list={list}
        rowKey={(row) => row.id}
        header={<View style={{ height: 10 }} />}
        renderRow={(row) => <RecordRow title={`投注 ${row.id}`} note="12月26日 16:05" sum={row.sum} state="成功" />}
      />
    </Screen>
  );
}
