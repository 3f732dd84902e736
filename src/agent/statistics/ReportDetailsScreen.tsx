import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { SignedIn } from '@/app/session/SignedIn';
import { type Column, Table } from '@/ui/lists/Table';
import { Screen } from '@/ui/screen/Screen';
import type { MemberStatisticsRow } from '../records';
import { agentStores } from '../stores';

const TITLE = '报表';

export const ReportDetailsScreen = () => (
  <SignedIn title={TITLE}>
    <ReportDetails />
  </SignedIn>
);

const ReportDetails = observer(function ReportDetails() {
  const { agentFormDetail } = useStores(agentStores);
  const { detailList } = agentFormDetail;
  const { startDate, endDate } = useParams('ReportDetails');
  useLayoutEffect(
    () => void agentFormDetail.getStaticInfoList({ startDate, endDate }),
    [agentFormDetail, startDate, endDate],
  );

  const group = (name: string, product: 'sports' | 'entertainment'): Column<MemberStatisticsRow>[] => [
    { title: `${name}\n投注`, cell: (row) => agentFormDetail.rowOf(row, product)?.bet },
    { title: `${name}\n派彩`, cell: (row) => agentFormDetail.rowOf(row, product)?.profit },
    { title: `${name}\n返水`, cell: (row) => agentFormDetail.rowOf(row, product)?.betRebate },
  ];
  const columns: Column<MemberStatisticsRow>[] = [
    { title: '账户', cell: (row) => row.userName, lines: 2 },
    { title: '充值', cell: (row) => row.recharge },
    { title: '提现', cell: (row) => row.withdraw },
    { title: '余额', cell: (row) => row.balance },
    { title: '数字彩票\n投注', cell: (row) => row.bet },
    { title: '数字彩票\n派彩', cell: (row) => row.profit },
    { title: '数字彩票\n佣金', cell: (row) => row.agentRebate },
    ...group('体育彩票', 'sports'),
    ...group('电子游艺', 'entertainment'),
  ];

  return (
    <Screen title={TITLE} scroll={false} state={detailList.inPlace} onRetry={detailList.refresh}>
      <Table columns={columns} list={detailList} unitWidth={90} />
    </Screen>
  );
});
