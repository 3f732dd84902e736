import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { sumOf } from '@/app/lib/money';
import type { Figure } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { SignedIn } from '@/app/session/SignedIn';
import { OutlineButton } from '@/ui/controls/buttons';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Row } from '@/ui/lists/Row';
import { type Column, Table } from '@/ui/lists/Table';
import { FailedView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { space, surfaces } from '@/ui/tokens/look';
import type { ProductStatistics, TeamStatistics } from '../records';
import { NOT_YET } from '../shared/FigureCell';
import { agentStores } from '../stores';
import { lastSevenDays } from './statisticsStores';

const TITLE = '报表';

type ProductRow = ProductStatistics & { name: string };

const COLUMNS: Column<ProductRow>[] = [
  { title: '', cell: (row) => row.name },
  { title: '有效投注', cell: (row) => row.bet },
  { title: '派彩', cell: (row) => row.bonus },
  { title: '派彩盈亏', cell: (row) => row.profit },
];

function productRows({ digital, sports, entertainment }: TeamStatistics['betStatisticsInfo'] = {}): ProductRow[] {
  const rows = [
    { ...digital, name: '数字彩票' },
    { ...sports, name: '体育彩票' },
    { ...entertainment, name: '电子游艺' },
  ];
  const total = (field: keyof ProductStatistics) => sumOf(rows.map((row) => row[field])).toFixed();
  return [...rows, { name: '总计', bet: total('bet'), bonus: total('bonus'), profit: total('profit') }];
}

export const ReportFormScreen = () => (
  <SignedIn title={TITLE}>
    <ReportForm />
  </SignedIn>
);

const ReportForm = observer(function ReportForm() {
  const { agentForm } = useStores(agentStores);
  const { range, AgentForm: figures, hasFailed } = agentForm;

  useLayoutEffect(() => {
    const stop = reaction(
      () => agentForm.range,
      (days) => agentForm.getAgentForm(days),
    );
    agentForm.setRange(lastSevenDays());
    return stop;
  }, [agentForm]);

  const line = (label: string, value?: Figure) => ({ label, value: figures ? (value ?? '') : NOT_YET });

  return (
    <Screen title={TITLE}>
      <Row title="日期" value={`${range.startDate} - ${range.endDate}`} onPress={() => navigate('AgentDatepicker')} />
      <DetailLines
        style={styles.block}
        lines={[
          line('充值: ', figures?.recharge),
          line('提现: ', figures?.withdraw),
          line('账户余额: ', figures?.balance),
        ]}
      />
      {figures ? (
        <>
          <DetailLines
            style={styles.block}
            lines={[
              line('首充: ', figures.firstRecharge),
              line('有效会员: ', figures.registerUserCount),
              line('实际盈亏: ', figures.teamProfit),
              line('代理佣金: ', `${figures.agentRebate ?? ''}(只含数字彩佣金)`),
            ]}
          />
          <Table columns={COLUMNS} rows={productRows(figures.betStatisticsInfo)} style={styles.table} />
          <View style={styles.details}>
            <OutlineButton text="详情报表" onPress={() => navigate('ReportDetails', range)} />
          </View>
        </>
      ) : hasFailed ? (
        <FailedView onRetry={() => agentForm.getAgentForm(range)} />
      ) : null}
    </Screen>
  );
});

const styles = StyleSheet.create({
  block: {
    marginTop: space.small,
    paddingVertical: space.tiny,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  table: { marginTop: space.small },
  details: { width: '50%', alignSelf: 'center', marginVertical: space.medium },
});
