import { useEffect, useState } from 'react';
import { PagedList } from '@/app/lib/pagedList';
import { Table } from '@/ui/lists/Table';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';

const numbers = (length: number, first = 1) => Array.from({ length }, (_, place) => first + place);
const games = ['重庆时时彩', '北京PK10', '江苏快3', '广东11选5', '六合彩', 'PC蛋蛋'];

export default function Tables() {
  const [team] = useState(
    () => new PagedList<number>(async (_, page) => ({ rows: numbers(20, page * 100), isLast: page === 3 })),
  );
  const [open, setOpen] = useState<number | undefined>(101);
  useEffect(() => void team.open(), [team]);
  return (
    <Screen title="表格" scroll={false} style={{ gap: 10 }}>
      <Table
        rows={numbers(3)}
        isMarked={(level) => level === 2}
        columns={[
          { title: '有效投注', cell: (level) => level * 10_000 },
          { title: '有效人数', cell: (level) => level * 5 },
          { title: '工资比例', cell: (level) => `${level}%`, onHelp: () => undefined },
        ]}
      />
      <Table
        rows={numbers(12)}
        unitWidth={78}
        style={{ maxHeight: 180 }}
        columns={games.map((title) => ({ title, cell: (level: number) => `0.${level}%` }))}
      />
      <Table
        list={team}
        rowKey={(id) => id}
        openKey={open}
        onPressRow={(id) => setOpen(id === open ? undefined : id)}
        detail={(id) => <Txt size={13}>下级人数: {id}</Txt>}
        columns={[
          { title: '用户名', cell: (id) => `longmembername${id}`, align: 'left', lines: 1 },
          { title: '充值', cell: (id) => `${id ** 3}.00` },
          { title: '提现', cell: () => 0 },
          { title: '团队投注', cell: (id) => `${id ** 4}.50` },
        ]}
      />
    </Screen>
  );
}
