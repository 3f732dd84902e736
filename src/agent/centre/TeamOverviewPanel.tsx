/*
 * Shows six sums of the agent's team for a chosen period, and opens a split by product for three
 * of them. The figures live in the agentCenter store, while the chosen period is local state, so
 * each request has to be sent together with the change of period. A press on a tile with details
 * makes the store raise detailModalVisible, and an effect here turns that flag into a dialog.
 * Leaving the panel makes the store forget the team's figures.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useNewDay } from '@/app/navigation/useNewDay';
import { tellRefusal } from '@/app/session/tellRefusal';
import { OutlineButton } from '@/ui/controls/buttons';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import type { Option } from '@/ui/controls/option';
import { CardHead, DialogCard } from '@/ui/dialogs/DialogCard';
import { showScreenDialog } from '@/ui/dialogs/screenDialog';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Tag } from '@/ui/text/Tag';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { FigureCell, NOT_YET } from '../shared/FigureCell';
import { daysOf, type Preset } from '../shared/periods';
import { SectionHead } from '../shared/SectionHead';
import { agentStores } from '../stores';
import type { CategoryDetail } from './categoryDetail';

const PERIODS: Option<Preset>[] = [
  { key: 0, title: '昨日' },
  { key: 1, title: '7天' },
  { key: 2, title: '30天' },
];

export const TeamOverviewPanel = observer(function TeamOverviewPanel() {
  const { agentCenter } = useStores(agentStores);
  const { situation, hasSituation, types, detailModalVisible, detailData } = agentCenter;
  const [period, setPeriod] = useState<Preset>(0);

  useEffect(() => {
    // The pages behind the tiles read the agent's mode from it.
    void agentCenter.getAgentReport();
    // Asked without days, which matches the initial period 0.
    void agentCenter.getTeamProfile().then(tellRefusal);
    // React calls this as a bare function when the panel goes, so the store's method has to be
    // bound to its store.
    return agentCenter.forgetTeamProfile;
  }, [agentCenter]);

  // Opens the box when both the flag and its data are there, and lowers the flag once the box has
  // closed. Without that reset a second press on the same tile would change nothing here, and no
  // box would open.
  useEffect(() => {
    if (detailModalVisible && detailData) void showDetailBox(detailData).then(agentCenter.closeDetailModal);
  }, [agentCenter, detailModalVisible, detailData]);

  function choose(chosen: Preset) {
    setPeriod(chosen);
    // Yesterday is the server's own choice.
    void agentCenter.getTeamProfile(chosen === 0 ? undefined : daysOf(chosen)).then(tellRefusal);
  }

  // The same period means other days after midnight. The old sums are dropped first, so the tiles
  // show the placeholder rather than yesterday's figures under today's meaning, and then the
  // period is asked for again.
  useNewDay(() => {
    agentCenter.forgetTeamProfile();
    choose(period);
  });

  // A cell with details can be pressed, the others get no handler. The captions serve as React
  // keys and must stay distinct.
  const cells = [
    { caption: '下级人数(人)', value: situation.lowerCount },
    { caption: '充值(元)', value: situation.recharge },
    { caption: '投注(元)', value: situation.bet, details: types.BET },
    { caption: '派奖(元)', value: situation.bonus, details: types.AWARD },
    { caption: '到账收益(元)', value: situation.income, details: types.INCOME },
    { caption: '注册(人)', value: situation.regCount },
  ];

  return (
    <View style={styles.panel}>
      <SectionHead title="团队概况">
        <View style={styles.periods}>
          <ChoiceGrid look="chip" options={PERIODS} value={period} onChange={choose} />
        </View>
      </SectionHead>
      <View style={styles.grid}>
        {cells.map(({ caption, value, details }) => (
          <FigureCell
            key={caption}
            caption={caption}
            value={hasSituation ? value || 0 : NOT_YET}
            style={styles.cell}
            onPress={details && (() => agentCenter.showCategoryDetails(details))}
          />
        ))}
      </View>
      <OutlineButton text="查看代理报表" style={styles.report} onPress={() => navigate('ProxyStatements')} />
    </View>
  );
});

/**
 * The returned promise is what the effect above waits for before it tells the store that the box
 * is closed.
 */
function showDetailBox({ title, subTitle, subItems }: CategoryDetail) {
  const head = (
    <CardHead style={styles.boxHead}>
      <Txt size={30} tone="white" bold figures center>
        {title}
      </Txt>
      <Tag text={subTitle} tone="notice" style={styles.pill} />
    </CardHead>
  );
  return showScreenDialog({
    label: subTitle,
    onTapOutside: 'close',
    render: () => (
      <DialogCard header={head} style={styles.box} contentStyle={styles.lines}>
        <DetailLines ruled lines={subItems.map(({ key, value }) => ({ label: key, value }))} />
      </DialogCard>
    ),
  });
}

const styles = StyleSheet.create({
  panel: { backgroundColor: surfaces.card },
  periods: { width: 180 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: space.small },
  cell: { width: '33.33%', minHeight: 72 },
  report: { marginHorizontal: space.regular, marginBottom: space.regular },
  box: { width: '85%' },
  boxHead: { gap: space.tiny },
  pill: { alignSelf: 'center' },
  lines: { paddingVertical: space.tiny, paddingHorizontal: space.medium },
});
