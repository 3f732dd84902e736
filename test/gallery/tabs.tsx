import { useEffect, useState } from 'react';
import { PagedList } from '@/app/lib/pagedList';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { TabStrip } from '@/ui/controls/TabStrip';
import { PagedListView } from '@/ui/lists/PagedListView';
import { Row } from '@/ui/lists/Row';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';

const option = (title: string) => ({ key: title, title });
const areas = ['数字', '体育', '电竞', '电子'].map(option);
const kinds = ['彩票', '体育', '真人', '电子', '棋牌'].map(option);

function Kind({ name }: { name: string }) {
  const [list] = useState(
    () =>
      new PagedList<number>(async (_, page) => ({
        rows: Array.from({ length: 20 }, (_, row) => page * 100 + row),
        isLast: page === 3,
      })),
  );
  useEffect(() => void list.open(), [list]);
  return <PagedListView list={list} rowKey={(row) => row} renderRow={(row) => <Row title={`${name} ${row}`} />} />;
}

export default function Tabs() {
  const [area, setArea] = useState('数字');
  const [kind, setKind] = useState('体育');
  const header = (
    <PageHeader
      headerLeft={null}
      headerCenter={() => (
        <TabStrip look="header" tabs={areas} value={area} onChange={setArea} style={{ width: '100%', flexShrink: 1 }} />
      )}
    />
  );
  return (
    <Screen header={header} scroll={false}>
      <SwipeTabs tabs={kinds} value={kind} onChange={setKind} page={(key) => <Kind name={key} />} />
    </Screen>
  );
}
