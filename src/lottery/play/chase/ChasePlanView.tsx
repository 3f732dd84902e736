import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { StepButton } from '@/ui/controls/StepButton';
import { RecycledList } from '@/ui/lists/RecycledList';
import { FailedView } from '@/ui/screen/EmptyView';
import { LoadingView } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { NumberBox } from '../shared/NumberBox';
import { type ChasePlan, type ChaseSetting, readCount } from './chasePlan';

/** A step must not take the taps that are meant for the box beside it. */
const STEP_REACH = { top: 7, bottom: 7, left: 4, right: 0 };

const readNumber = (text: string) => readCount(text) ?? 0;

/** How a plan is made, and what it comes to issue by issue. */
export const ChasePlanView = observer(function ChasePlanView({
  plan,
  lotteryId,
}: {
  plan: ChasePlan;
  lotteryId: number;
}) {
  const { state, init } = useStores(lotteryStores).digitalBetSettings;
  return (
    <View style={styles.fill}>
      <View style={styles.settings}>
        <View style={styles.line}>
          <Setting plan={plan} setting="period" before="追号" after="期数" />
          <Setting plan={plan} setting="startMultiple" before="起始" after="倍数" />
        </View>
        {plan.type === 'advanced' ? (
          <View style={styles.line}>
            <Setting plan={plan} setting="interval" before="每隔" after="期" />
            <Setting plan={plan} setting="intervalMultiple" before="倍数*" />
          </View>
        ) : null}
      </View>
      <View style={[styles.row, styles.head]}>
        {['期数', '倍数', '金额', '预计开奖时间'].map((title, place) => (
          <Txt key={title} size={12} tone="muted" center style={columns[place]}>
            {title}
          </Txt>
        ))}
      </View>
      {state === 'loading' ? <LoadingView /> : null}
      {state === 'failed' ? <FailedView onRetry={() => init(lotteryId)} /> : null}
      {state === 'success' ? (
        <RecycledList
          data={plan.planList.slice()}
          renderItem={({ item, index }) => <PlanRow key={item.issueNo} plan={plan} index={index} />}
          keyboardShouldPersistTaps="handled"
        />
      ) : null}
    </View>
  );
});

interface SettingProps {
  plan: ChasePlan;
  setting: ChaseSetting;
  before: string;
  after?: string;
}

const Setting = observer(function Setting({ plan, setting, before, after = '' }: SettingProps) {
  return (
    <View style={styles.setting}>
      <Txt>{before}</Txt>
      <NumberBox
        label={`${before}${after}`}
        value={plan[setting]}
        read={readNumber}
        onType={(text) => plan.typeSetting(setting, text)}
      />
      <Txt>{after}</Txt>
    </View>
  );
});

const PlanRow = observer(function PlanRow({ plan, index }: { plan: ChasePlan; index: number }) {
  const { digitalBetSettings, lottery } = useStores(lotteryStores);
  const row = plan.planList[index];
  const issue = digitalBetSettings.todayIssueList[index];
  if (!row || !issue) return null;
  const { issueNo, multiple } = row;
  const no = issueNo.slice(-4);
  const count = Number(multiple);
  const sum = fixed(lottery.betting.total.times(count));
  const end = dayjs.unix(issue.endTime);
  return (
    <View style={[styles.row, index % 2 === 1 && styles.shaded]}>
      <Txt size={13} figures center maxFontSizeMultiplier={1} style={columns[0]}>
        {no}
      </Txt>
      <View style={[styles.multiple, columns[1]]}>
        <StepButton
          hitSlop={STEP_REACH}
          icon="minus"
          label={`${no}期减一倍`}
          onPress={() => (count > 1 ? plan.updatePlanList(index, count - 1) : undefined)}
        />
        <NumberBox
          label={`${no}期倍数`}
          value={multiple}
          read={readNumber}
          onType={(text) => plan.typeMultiple(index, text)}
          style={styles.count}
        />
        <StepButton
          hitSlop={STEP_REACH}
          icon="plus"
          label={`${no}期加一倍`}
          onPress={() => plan.updatePlanList(index, count + 1)}
        />
      </View>
      <Txt size={sum.length > 9 ? 12 : 13} tone="primary" figures center style={columns[2]}>
        {sum}
      </Txt>
      <Txt size={12} tone="muted" figures center style={columns[3]}>
        {end.format('YYYY-MM-DD')}
        {'\n'}
        {end.format('HH:mm:ss')}
      </Txt>
    </View>
  );
});

const styles = StyleSheet.create({
  fill: { flex: 1 },
  settings: { gap: space.small, paddingVertical: space.small, backgroundColor: surfaces.card },
  line: { flexDirection: 'row' },
  setting: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.tiny },
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  head: { minHeight: 34, backgroundColor: surfaces.page },
  shaded: { backgroundColor: '#fafafc' },
  multiple: { flexDirection: 'row', justifyContent: 'center' },
  count: { width: 42, marginHorizontal: -1, borderRadius: 0 },
  no: { width: 34, textAlign: 'left' },
  times: { width: 100 },
  sum: { flex: 1, minWidth: 0, textAlign: 'right' },
  end: { width: 80, textAlign: 'right' },
});

const columns = [styles.no, styles.times, styles.sum, styles.end];
