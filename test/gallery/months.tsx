import { useEffect, useState } from 'react';
import { type MonthRecords, PagedList } from '@/app/lib/pagedList';
import { MonthList } from '@/ui/lists/MonthList';
import { RecordRow } from '@/ui/lists/Row';
import { Screen } from '@/ui/screen/Screen';

const load = async (_query: unknown, page: number) => ({
  rows: [{ date: `2026-${13 - page}`, records: ['充值', '投注', '派奖'] }],
  isLast: page === 3,
});

export default function Months() {
  const [list] = useState(() => new PagedList<MonthRecords<string>>(load));
  useEffect(() => void list.open(), [list]);
  return (
    <Screen title="收益明細" scroll={false}>
      <MonthList
        list={list}
        endText="沒有更多了…亲!"
        renderRow={(title) => <RecordRow title={title} note="12月26日 16:05" sum="100.00" />}
      />
    </Screen>
  );
}
