import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { closeCard } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { lotteryStores } from '@/lottery/stores';
import { SmallButton } from '@/ui/controls/buttons';
import { SwitchToggle } from '@/ui/controls/choices';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { showToast } from '@/ui/dialogs/toast';
import { Screen } from '@/ui/screen/Screen';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { IssueBar } from '../shared/IssueBar';
import { ChasePlanView } from './ChasePlanView';

const tabs = [
  { key: 'ordinary', title: '普通追号' },
  { key: 'advanced', title: '高级追号' },
] as const;

/** Bets the slip on several issues, each with a multiple of its own. */
export const ChaseScreen = observer(function ChaseScreen() {
  const { lotteryId, navigateKey } = useParams('BetSettings');
  const { digitalBetSettings } = useStores(lotteryStores);
  const { currentIssue, listType, init, reset, updateInit, switchPlanList } = digitalBetSettings;
  const navigation = useNavigation();
  useEffect(() => {
    void init(lotteryId);
    return reset;
  }, [init, reset, lotteryId]);

  async function submit() {
    if ((await digitalBetSettings.submit()) !== 'sent') return;
    showToast('下注成功');
    // With this screen goes the slip that it was opened from.
    if (navigation.isFocused()) closeCard(navigateKey);
  }

  return (
    <Screen
      title={tabs.find(({ key }) => key === listType)?.title}
      scroll={false}
      footer={<ChaseFooter submit={submit} />}
    >
      <IssueBar issue={currentIssue} no={` ${currentIssue?.no.slice(-9) ?? ''} `} onEnd={updateInit} />
      <SwipeTabs
        tabs={tabs}
        value={listType}
        onChange={switchPlanList}
        page={(type) => <ChasePlanView plan={digitalBetSettings.plans[type]} lotteryId={lotteryId} />}
      />
    </Screen>
  );
});

const ChaseFooter = observer(function ChaseFooter({ submit }: { submit: () => Promise<void> }) {
  const { winStop, setWinStop, plan, totalOrderAmount, pending } = useStores(lotteryStores).digitalBetSettings;
  return (
    <>
      <View style={[styles.row, styles.stop]}>
        <Txt>中奖后停止追号</Txt>
        <SwitchToggle label="中奖后停止追号" on={winStop} onChange={setWinStop} />
      </View>
      <View style={[styles.row, styles.bet]}>
        <Txt size={15} figures style={styles.sum}>
          <Mark tone="primary" bold>
            {plan.betRows.length}
          </Mark>{' '}
          期{' '}
          <Mark size={18} tone="primary" bold>
            {fixed(totalOrderAmount)}
          </Mark>{' '}
          元
        </Txt>
        <SmallButton text="投注" loading={pending} onPress={submit} />
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
  },
  stop: { height: 44, borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: surfaces.line },
  bet: { minHeight: 54, gap: space.small },
  sum: { flex: 1 },
});
