/*
 * Shows a signed-in player his missions, with group tabs, status chips and a period sheet above a
 * paged list of cards. Each filter control hands its choice to the myMission store, which reloads
 * the list; this code keeps no copy of the filters. Claiming runs the other way: a card's press
 * goes through claimReward to the store, and the outcome comes back as a toast or a dialog.
 * Missions loads on a visit and resets the store when it unmounts, while MissionListView holds
 * what concerns the rows alone: the open description and the claim in progress.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MY_MISSION } from '@/app/lib/appConstants';
import { useStores } from '@/app/lib/stores';
import { watchTop } from '@/app/navigation/navigation';
import { useVisit } from '@/app/navigation/useVisit';
import { UPDATE_MISSION_REWARD_ERRORCODE } from '@/app/net/failures';
import { SignedIn } from '@/app/session/SignedIn';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { TabStrip } from '@/ui/controls/TabStrip';
import { confirmModalHolder } from '@/ui/dialogs/confirmModal';
import { showChoices } from '@/ui/dialogs/sheet';
import { showToast } from '@/ui/dialogs/toast';
import { PagedListView } from '@/ui/lists/PagedListView';
import { Gradient } from '@/ui/pictures/Gradient';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { Colors } from '@/ui/tokens/palette';
import { promotionStores } from '../stores';
import { MissionCard, rewardText } from './MissionCard';
import { type MissionEntry, missionClaims } from './myMissionStore';

/**
 * A name's place in the mapping becomes its key, and that key is what the store sends as period or
 * status. ['A ', 'B'] gives { key: 0, title: 'A' } and { key: 1, title: 'B' }, so reordering the
 * names would change the filter that is asked for.
 */
const optionsOf = (names: readonly string[]) => names.map((title, key) => ({ key, title: title.trim() }));
const statuses = optionsOf(MY_MISSION.MISSION_STATUS_NAME_MAPPING);
const periods = optionsOf(MY_MISSION.MISSION_PERIOD_NAME_MAPPING);

export const MyMissionScreen = () => (
  <SignedIn title="我的任务">
    <Missions />
  </SignedIn>
);

const Missions = observer(function Missions() {
  const { myMission } = useStores(promotionStores);
  useVisit(() => Promise.all([myMission.updateMissionList(), myMission.updateMissionGroup()]));
  // The effect returns endVisit itself as its cleanup, so it runs on unmount and not on mount. It
  // can be passed bare because the store binds its methods.
  useEffect(() => myMission.endVisit, [myMission]);

  async function choosePeriod() {
    const period = await showChoices({ title: '选择查询周期类型', options: periods, value: myMission.selectedPeriod });
    // Compared with undefined and not by truthiness, because 0 is the key of the first period and
    // a valid choice.
    if (period !== undefined) myMission.updateSelectedPeriod(period);
  }

  const header = (
    <View>
      <Gradient from={Colors.dustyOrange} to={Colors.cherryRed} />
      <PageHeader
        isAlphaZero
        headerTitle="我的任务"
        headerRight={() => <HeaderIcon icon="funnel" label="筛选" onPress={choosePeriod} />}
      />
    </View>
  );
  return (
    <Screen header={header} scroll={false}>
      <TabStrip
        tabs={myMission.missionGroup.map(({ mgName = '' }, key) => ({ key, title: mgName }))}
        value={myMission.selectedMissionGroupIndex}
        onChange={myMission.updateSelectedMissionGroupIndex}
      />
      <View style={styles.chips}>
        <ChoiceGrid
          look="chip"
          columns={statuses.length}
          options={statuses}
          value={myMission.selectStatusKey}
          onChange={myMission.updateSelectStatusKey}
        />
      </View>
      <MissionListView />
    </Screen>
  );
});

const MissionListView = observer(function MissionListView() {
  const { missionList, updateMissionList, updateMissionReward } = useStores(promotionStores).myMission;
  const [claiming, setClaiming] = useState<number>();
  // One description is open at a time, and closes when the rows change.
  const [opened, setOpened] = useState<{ muId: number; among: MissionEntry[] }>();
  // The rows are compared by identity: once the list holds another array, the remembered muId no
  // longer counts, even if that mission is still among them. No effect is needed to reset the
  // state.
  const openId = opened?.among === missionList.rows ? opened.muId : undefined;
  const loadAnew = () => updateMissionList({ force: true });

  async function claimReward(mission: MissionEntry) {
    // One claim at a time, whichever card is pressed. Returning here also keeps the spinner on the
    // card whose claim is still out.
    if (missionClaims.isOut) return;
    // Taken before the wait, so that isOnTop can tell afterwards whether the player is still on
    // the screen where he pressed.
    const isOnTop = watchTop();
    setClaiming(mission.muId);
    const result = await updateMissionReward(mission);
    setClaiming(undefined);
    // Just the OVERTIME refusal gets the dialog, and then only while this screen is on top.
    // Success is told by a toast wherever the player has gone meanwhile.
    const hasLapsed = result.status === 'failed' && result.error.errorcode === UPDATE_MISSION_REWARD_ERRORCODE.OVERTIME;
    if (result.status === 'sent') showToast(`任务已完成，获得${rewardText(mission)}元,\n 奖励已发放至帐户中`);
    else if (hasLapsed && isOnTop()) {
      // The dialog says it; a toast would lie over its words.
      result.error.propagate = false;
      offerRefresh(loadAnew);
    }
  }

  // Goes to every card, whereas claiming singles out one. All three changing values are joined
  // into extraData, as they are not part of the rows themselves.
  const isBusy = missionClaims.isOut;
  return (
    <PagedListView
      list={missionList}
      rowKey={({ muId }) => muId}
      extraData={`${openId} ${claiming} ${isBusy}`}
      contentStyle={styles.list}
      onRefresh={loadAnew}
      renderRow={(item) => (
        <MissionCard
          item={item}
          isOpen={item.muId === openId}
          isClaiming={item.muId === claiming}
          isBusy={isBusy}
          onPress={() => claimReward(item)}
          onToggleContent={(open) => setOpened(open ? { muId: item.muId, among: missionList.rows } : undefined)}
        />
      )}
    />
  );
});

function offerRefresh(refresh: () => unknown) {
  confirmModalHolder.showModal({
    confirmContent: (
      <Txt size={15} center>
        任务已过期，请刷新页面
      </Txt>
    ),
    contentOutter: true,
    leftButtonText: '刷新',
    rightButtonText: '',
    // Closes the dialog before the forced reload starts. A press on the backdrop closes it too,
    // but leaves the list as it is.
    onLeftButtonPress: () => {
      confirmModalHolder.hideModal();
      refresh();
    },
    onBackdropPress: confirmModalHolder.hideModal,
  });
}

const styles = StyleSheet.create({
  chips: { paddingVertical: 8, paddingHorizontal: space.small, backgroundColor: surfaces.card },
  list: { paddingTop: space.tiny },
});
