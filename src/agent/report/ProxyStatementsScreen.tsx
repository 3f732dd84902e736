/*
 * Shows the agent's report for a period: earnings and stakes in the red header, then head counts
 * and sums in two grids. Outside rebate mode the header also carries the wage expected for the
 * running period, which is loaded separately. The report belongs to the shared agentCenter store
 * and outlives this screen, so the screen remembers which report object is out of date and shows
 * placeholders until another one replaces it. The filter panel and the change of day both fetch
 * again through onConfirm.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isEmptyReply } from '@/app/lib/asRecord';
import type { Figure } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { useLoad } from '@/app/lib/useLoad';
import { navigate } from '@/app/navigation/navigation';
import { useNewDay } from '@/app/navigation/useNewDay';
import { SignedIn } from '@/app/session/SignedIn';
import { tellRefusal } from '@/app/session/tellRefusal';
import { Press } from '@/ui/controls/Press';
import { RefreshSpinner } from '@/ui/controls/RefreshSpinner';
import { Icon } from '@/ui/pictures/Icon';
import { Rings } from '@/ui/pictures/Rings';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { NoticeStrip } from '@/ui/text/Hint';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import type { AgentReportSummary } from '../records';
import { FigureCell, NOT_YET } from '../shared/FigureCell';
import { FilterIcon, showFilterPanel } from '../shared/filterPanel';
import { daysOf, PeriodChoice } from '../shared/periods';
import { agentStores } from '../stores';

const TITLE = '代理报表';

/**
 * Tying the field to AgentReportSummary lets the compiler catch a misspelt name. The field is also
 * the React key, so it may occur once in a list.
 */
type Cell = [caption: string, field: keyof AgentReportSummary];

const PEOPLE: Cell[] = [
  ['团队人数(人)', 'teamPeople'],
  ['投注人数(人)', 'betPeople'],
  ['下级充值人数(人)', 'rechargePeople'],
  ['注册人数(人)', 'regPeople'],
];
const SUMS: Cell[] = [
  ['团队余额(元)', 'teamBalance'],
  ['充值金额(元)', 'rechargeAmount'],
  ['中奖金额(元)', 'bonusAmount'],
  ['团队盈利(元)', 'teamIncome'],
  ['团队返水(元)', 'teamRebate'],
  ['提现金额(元)', 'withdrawAmount'],
  ['活动礼金(元)', 'discountAmount'],
];

export const ProxyStatementsScreen = () => (
  <SignedIn title={TITLE}>
    <ProxyStatements />
  </SignedIn>
);

const ProxyStatements = observer(function ProxyStatements() {
  const { agentCenter } = useStores(agentStores);
  const { report, isRebateMode } = agentCenter;
  // Made once by the lazy initialiser, so the chosen period survives redraws.
  const [choice] = useState(() => new PeriodChoice({ keepsPreset: true }));
  // A report of other days, chosen on an earlier visit, must not pass for yesterday's.
  const [leftOver, setLeftOver] = useState(agentCenter.hasYesterday() ? undefined : report);
  // Compared by identity, not by content: a report fetched again counts as new even when its
  // figures are the same. With no left-over, a report that is not empty is shown at once.
  const hasFigures = report !== leftOver && !isEmptyReply(report);
  const { state, retry } = useLoad(agentCenter.needUndatedReport);
  useEffect(() => void agentCenter.getCurWageDetail(), [agentCenter]);
  // There are three cases. An undated report is loaded again by retry, a preset is turned into its
  // new days by onConfirm, and days picked by hand return early and keep their figures.
  useNewDay(() => {
    const isUndated = agentCenter.reportDay !== '';
    // Days that were picked by hand stay the same ones.
    if (!isUndated && choice.timeIndex === null) return;
    // From here on the tiles show the placeholder, until the store holds a different report
    // object.
    setLeftOver(report);
    void (isUndated ? retry() : onConfirm());
  });

  async function onConfirm() {
    const result = await agentCenter.getAgentReport(daysOf(choice.period));
    tellRefusal(result);
    // Tells the filter panel whether the new report has come.
    return result.ok;
  }
  const filter = () => <FilterIcon onPress={() => showFilterPanel({ choice, onConfirm, ignoresKeys: true })} />;

  // Without valid figures a tile gets the placeholder. A field that is absent from a valid report
  // is passed on as undefined.
  const figure = (field: keyof AgentReportSummary) => (hasFigures ? report[field] : NOT_YET);
  const cells = (list: Cell[], onRed = false) =>
    list.map(([caption, field]) => (
      <FigureCell
        key={field}
        caption={caption}
        value={figure(field)}
        onRed={onRed}
        wide
        style={onRed ? styles.half : styles.cell}
      />
    ));
  // An agent earns by rebate or by wage, so the first red tile changes both its caption and its
  // field with the mode.
  const earnings: Cell = isRebateMode ? ['代理返佣(元)', 'rebateAmount'] : ['到账工资(元)', 'agentWage'];

  const header = (
    <>
      <View style={styles.top}>
        <Rings x="88%" y={40} />
        <PageHeader headerTitle={TITLE} isAlphaZero headerRight={filter} />
        {isRebateMode ? null : (
          <ExpectedWage
            amount={agentCenter.wageAmount ?? figure('wageAmount')}
            hasDetails={Number(report.wageSwitch) === 0}
            onRefresh={agentCenter.getCurWageDetail}
          />
        )}
        <View style={styles.earnings}>{cells([earnings, ['投注金额(元)', 'betAmount']], true)}</View>
      </View>
      <NoticeStrip text="代理中心数据,每天凌晨2:00-3:00更新一次" />
    </>
  );

  // A failed load takes over the page only when there are no figures to keep. While loading, the
  // grids stay up with placeholders.
  return (
    <Screen header={header} state={!hasFigures && state === 'failed' ? state : undefined} onRetry={retry}>
      <View style={styles.grid}>{cells(PEOPLE)}</View>
      <View style={styles.grid}>{cells(SUMS)}</View>
    </Screen>
  );
});

interface ExpectedWageProps {
  amount: Figure | undefined;
  /**
   * True when wageSwitch converts to 0, whether it comes as 0 or "0". A missing value becomes NaN,
   * so the link stays off until the report is there.
   */
  hasDetails: boolean;
  onRefresh: () => unknown;
}

/**
 * The amount prefers the separately loaded wage and falls back to the one in the report. The press
 * area is widened on three sides but not below, where the refresh control sits.
 */
const ExpectedWage = ({ amount, hasDetails, onRefresh }: ExpectedWageProps) => (
  <View style={styles.wage}>
    <Press
      hitSlop={{ top: 20, left: 10, right: 20 }}
      disabled={!hasDetails}
      disabledStyle={null}
      style={styles.line}
      onPress={() => navigate('AgentSalaryDetails')}
    >
      <Txt size={13} tone="white">
        本期预计工资(数字彩)
      </Txt>
      {hasDetails ? <Icon name="chevron-right" size={16} color={tones.white} /> : null}
    </Press>
    <View style={[styles.line, styles.amount]}>
      <Txt size={28} tone="white" bold figures>
        {amount}
      </Txt>
      <RefreshSpinner initSpin label="刷新工资" color={tones.white} onSpin={onRefresh} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  top: { backgroundColor: tones.primary },
  wage: { height: 94, alignItems: 'center', justifyContent: 'center', gap: space.small },
  line: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  amount: { gap: space.small },
  earnings: { flexDirection: 'row', paddingBottom: space.small },
  half: { width: '50%', minHeight: 70 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginBottom: space.small, backgroundColor: surfaces.card },
  cell: {
    width: '50%',
    borderRightWidth: StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: surfaces.line,
  },
});
