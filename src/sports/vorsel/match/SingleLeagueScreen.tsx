/*
 * Shows a single match: background, teams, header, filter bar and markets, with a popup to change
 * to another match. Opening and closing the screen opens and closes the match in the shared
 * `singleLeague` store, which the parts read for themselves. On iOS one scroll view carries
 * spacer, bar and markets, and its position drives the collapse of the header. Elsewhere only the
 * markets scroll, so the header never collapses.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useLayoutEffect, useState } from 'react';
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  StyleSheet,
  View,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { openOrders } from '@/app/session/orderList';
import { outOfReach } from '@/platform/focus';
import { isIOS } from '@/platform/platformName';
import { useViewport } from '@/platform/viewport';
import { RefreshCountdown } from '@/sports/shared/RefreshCountdown';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { HEADER_CONTENT } from '@/ui/tokens/deviceMetrics';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { WithSlip } from '../slip/WithSlip';
import { vorselStores } from '../stores';
import { FILTER_BAR } from '../widgets/filters';
import { useRenewal } from '../widgets/useRenewal';
import { AllMatchesPopup } from './AllMatchesPopup';
import { MatchTeamsHeader, orDash, TEAM_BLOCK } from './MatchTeamsHeader';
import { OddsFilterBar } from './OddsFilterBar';
import { OddsGroupList } from './OddsGroupList';
import { VideoBackground } from './VideoBackground';

/** The background shows beside the filter bar's round corners. */
const UNDER_CORNERS = 20;

/** One match with all its markets. On iOS its teams rise into the header as the markets are scrolled. */
export const SingleLeagueScreen = observer(function SingleLeagueScreen() {
  const query = useParams('SingleLeague');
  const { singleLeague, fetch } = useStores(vorselStores).vorselSports;
  const { top, bottom } = useSafeAreaInsets();
  const { height } = useViewport();
  const [isPopupListVisible, setPopupListVisible] = useState(false);
  const closePopup = useCallback(() => setPopupListVisible(false), []);
  // Held in state so that the same value lasts for the life of the screen. Setting it moves the
  // header without a render.
  const [offset] = useState(() => new Animated.Value(0));
  const [isCollapsed, setCollapsed] = useState(false);

  // A layout effect, so the match is opened before the first paint and not after it. `close` is
  // passed as the cleanup without its object, so the store has to keep it bound.
  useLayoutEffect(() => {
    void singleLeague.open(query);
    return singleLeague.close;
  }, [singleLeague, query]);

  // The new match opens in the same screen and the route's params stay as they are. The effect
  // above therefore doesn't run again, and the header keeps the `eventType` the screen was opened
  // with.
  function changeMatch(scheduleId: number) {
    void singleLeague.open(fetch.matchQuery(scheduleId));
    closePopup();
  }

  // `offset` changes with every event, but the flag only when 10 is crossed: at 10 the header is
  // still whole, at 11 it is collapsed. React skips the render when the flag stays the same.
  function follow({ nativeEvent: { contentOffset } }: NativeSyntheticEvent<NativeScrollEvent>) {
    offset.setValue(contentOffset.y);
    setCollapsed(contentOffset.y > 10);
  }

  const headerHeight = top + HEADER_CONTENT;
  // Leaves the room in which the absolutely placed teams are seen. On iOS it scrolls away and lets
  // the bar move up to the header.
  const spacer = <View style={styles.spacer} />;
  const bar = <OddsFilterBar showsTimer={isCollapsed} />;
  // On iOS even a short or empty list fills the height below header and bar. Otherwise there would
  // be too little content to scroll the teams away.
  const markets = (
    <View
      style={[
        styles.markets,
        { paddingBottom: bottom + space.large },
        isIOS && { minHeight: height - headerHeight - FILTER_BAR },
      ]}
    >
      <OddsGroupList />
    </View>
  );

  // `stickyHeaderIndices` counts children, so the bar has to remain the second one, after the
  // spacer. Snapping to 0 or `TEAM_BLOCK` keeps the header from resting half risen, and
  // `snapToEnd={false}` leaves the markets beyond to scroll freely. In the other branch the key
  // holds odds type and stage, so a new choice mounts a new scroll view that starts at the top.
  return (
    <WithSlip>
      <View style={styles.page} {...outOfReach(isPopupListVisible)}>
        <VideoBackground height={headerHeight + TEAM_BLOCK + UNDER_CORNERS} />
        <MatchTeamsHeader top={headerHeight} offset={offset} isCollapsed={isCollapsed} />
        <MatchHeader eventType={query.eventType} isCollapsed={isCollapsed} onTitle={() => setPopupListVisible(true)} />
        {isIOS ? (
          <ScrollView
            stickyHeaderIndices={[1]}
            snapToOffsets={[0, TEAM_BLOCK]}
            snapToEnd={false}
            bounces={false}
            scrollEventThrottle={16}
            onScroll={follow}
          >
            {spacer}
            {bar}
            {markets}
          </ScrollView>
        ) : (
          <>
            {spacer}
            {bar}
            <ScrollView key={singleLeague.selectedOddTypeKey + singleLeague.selectedStageKey}>{markets}</ScrollView>
          </>
        )}
      </View>
      {isPopupListVisible ? <AllMatchesPopup onChoose={changeMatch} onClose={closePopup} /> : null}
    </WithSlip>
  );
});

/**
 * `eventType` goes to the renewal, and `onTitle` opens the popup from the match's name.
 */
interface HeaderProps {
  eventType: string;
  isCollapsed: boolean;
  onTitle: () => void;
}

const MatchHeader = observer(function MatchHeader({ eventType, isCollapsed, onTitle }: HeaderProps) {
  const { singleLeague } = useStores(vorselStores).vorselSports;
  // Before the match has loaded there is no data, and the empty object leaves the name blank and
  // both scores undefined.
  const { matchName = '', homeScore, guestScore } = singleLeague.matchData ?? {};
  // Called before the collapsed return, both because hooks must run in every render and because
  // the renewal then stays in place while its countdown is out of sight.
  const countdown = useRenewal(eventType, singleLeague.renew);

  // The collapsed title takes over the score that fades out below, for example `2 : 0`, or `- : -`
  // while the scores are missing. The way to the popup, the countdown and the orders button come
  // back when the page is scrolled up.
  if (isCollapsed) return <PageHeader isAlphaZero headerTitle={`${orDash(homeScore)} : ${orDash(guestScore)}`} />;
  return (
    <PageHeader
      isAlphaZero
      rightWidth={80}
      headerCenter={() => (
        <Press label={`${matchName} 所有比赛`.trim()} style={styles.title} onPress={onTitle}>
          <Txt size={17} bold tone="white" lines={1} style={styles.name}>
            {matchName}
          </Txt>
          <Icon name="chevron-down" size={18} color={tones.white} />
        </Press>
      )}
      headerRight={() => (
        <>
          <RefreshCountdown countdown={countdown} />
          <HeaderIcon
            icon="clipboard-list"
            label="我的注单"
            packed
            onPress={() => openOrders('sports', { stays: true })}
          />
        </>
      )}
    />
  );
});

/**
 * The page and the markets share one surface colour, and the markets need their own because they
 * are drawn over the background picture's lower edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: surfaces.page },
  spacer: { height: TEAM_BLOCK },
  markets: { backgroundColor: surfaces.page },
  title: {
    maxWidth: '50%',
    minWidth: TOUCH_TARGET,
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
  },
  name: { flexShrink: 1 },
});
