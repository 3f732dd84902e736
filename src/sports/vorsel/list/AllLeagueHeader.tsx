import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { openOrders } from '@/app/session/orderList';
import { RefreshCountdown } from '@/sports/shared/RefreshCountdown';
import { Press } from '@/ui/controls/Press';
import { useChosenInView } from '@/ui/controls/useChosenInView';
import { showPopover } from '@/ui/dialogs/popover';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import { vorselStores } from '../stores';
import { deepGreen } from '../widgets/colours';
import { useRenewal } from '../widgets/useRenewal';
import type { AllLeagueVisit } from './allLeagueVisit';

interface Props {
  visit: AllLeagueVisit;
  onBack: () => void;
}

/** The event types with their counts, the countdown and the menu. */
export const AllLeagueHeader = observer(function AllLeagueHeader({ visit, onBack }: Props) {
  const { fetch } = useStores(vorselStores).vorselSports;
  const { eventType } = fetch;
  const countdown = useRenewal(eventType, visit.renew);
  const { strip, onTabLayout } = useChosenInView(eventType);

  const showMenu = () =>
    showPopover({
      style: styles.menu,
      actions: [
        { text: '按联盟排序', icon: 'trophy', onPress: () => visit.sortBy('ma') },
        { text: '按时间排序', icon: 'clock', onPress: () => visit.sortBy('ta') },
        { text: '筛选联赛', icon: 'funnel', onPress: () => navigate('LeagueFilter') },
        {
          text: '体育规则',
          icon: 'file-text',
          onPress: () => navigate('SportPlayRule', { ballType: fetch.updatedSportType }),
        },
        { text: '我的注单', icon: 'clipboard-list', onPress: () => openOrders('sports', { stays: true }) },
      ],
    });

  const tabs = (
    <ScrollView
      {...strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.tabs}
    >
      {visit.matchCount.map((tab) => {
        const isChosen = tab.typeEngName === eventType;
        const tone = isChosen ? 'done' : 'white';
        return (
          <Press
            key={tab.typeEngName}
            label={tab.typeName}
            chosen={isChosen}
            hitSlop={0}
            style={[styles.tab, isChosen && styles.chosen]}
            onLayout={onTabLayout(tab.typeEngName)}
            onPress={() => visit.tabOnPress(tab)}
          >
            <Txt size={12} tone={tone} figures>
              {tab.all ?? 0}
            </Txt>
            <Txt size={13} tone={tone} bold={isChosen}>
              {tab.typeName}
            </Txt>
            {isChosen ? <View style={styles.underline} /> : null}
          </Press>
        );
      })}
    </ScrollView>
  );

  return (
    <PageHeader
      backgroundColor={deepGreen}
      onPressBack={onBack}
      headerCenter={() => tabs}
      rightWidth={84}
      headerRight={() => (
        <>
          <RefreshCountdown countdown={countdown} />
          <HeaderIcon icon="menu" label="菜单" packed onPress={showMenu} />
        </>
      )}
    />
  );
});

const styles = StyleSheet.create({
  menu: { width: 140 },
  // It takes all that the two ends don't need.
  strip: { width: '100%', alignSelf: 'stretch' },
  tabs: { flexGrow: 1, alignItems: 'flex-end' },
  tab: {
    flexGrow: 1,
    height: TOUCH_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.tiny,
    borderTopLeftRadius: corners.card,
    borderTopRightRadius: corners.card,
  },
  chosen: { backgroundColor: surfaces.card },
  underline: { position: 'absolute', right: 8, bottom: 0, left: 8, height: 1.3, backgroundColor: deepGreen },
});
