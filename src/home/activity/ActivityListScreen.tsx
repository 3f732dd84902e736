/*
 * Loads the whole activity list when the screen appears and draws one card for each row the store
 * lets through. Loading, failure and emptiness are told by the list's own state, which Screen
 * turns into what is shown. A press on a card passes only the activity's id to the detail screen,
 * which fetches the rest itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { homeStores } from '@/home/stores';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { CachedCdnImage } from '@/ui/pictures/images';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import type { Activity } from '../records';
import { periodOf } from './period';

/** The activities that have started. */
export const ActivityListScreen = observer(function ActivityListScreen() {
  const { list } = useStores(homeStores).activity;
  // The list belongs to the store and outlives the screen, so each new visit has to ask for it
  // afresh.
  useEffect(() => void list.refresh(), [list]);

  return (
    <Screen
      title="优惠活动"
      state={list.inPlace}
      onRetry={list.refresh}
      empty={<EmptyView text="暂无优惠活动" />}
      style={styles.list}
    >
      {list.rows.map((activity) => (
        <ActivityCard key={activity.activityId} activity={activity} />
      ))}
    </Screen>
  );
});

/**
 * An ended activity stays in the list but can't be opened: the press is disabled, and a
 * translucent layer with a stamp lies over the card in place of a disabled style. The picture's
 * box follows the window: at a width of 375 it is 335 wide and 375 * 300 / 750 = 150 high, and
 * "contain" fits the whole picture into it.
 */
function ActivityCard({ activity }: { activity: Activity }) {
  const { activityId, activityName, activityMobileListImage, end } = activity;
  const { width } = useViewport();
  // "YES" and "yes" both count as ended. Any other value, or none at all, leaves the activity
  // open.
  const isOver = end?.toLowerCase() === 'yes';
  return (
    <Press
      style={styles.card}
      disabled={isOver}
      disabledStyle={null}
      onPress={() => navigate('ActivityDetail', { activityId })}
    >
      <Txt size={15} bold lines={2}>
        {activityName}
      </Txt>
      <CachedCdnImage
        source={{ uri: activityMobileListImage }}
        resizeMode="contain"
        style={{ width: width - 40, height: (width * 300) / 750 }}
      />
      <View style={styles.foot}>
        <Txt size={13} tone="muted" figures lines={1} style={styles.period}>
          {periodOf(activity)}
        </Txt>
        <Txt size={12} tone="muted">
          查看详情
        </Txt>
        <Icon name="chevron-right" size={14} color={surfaces.arrow} line={2} />
      </View>
      {isOver ? (
        <View style={styles.over}>
          <View style={styles.stamp}>
            <Txt size={24} tone="white" bold>
              已结束
            </Txt>
          </View>
        </View>
      ) : null}
    </Press>
  );
}

/**
 * The layer of an ended card fills it to the edges, so the card's overflow has to stay hidden for
 * the rounded corners to cut it too. The stamp is a circle because its radius, 55, is half of its
 * side.
 */
const styles = StyleSheet.create({
  list: { padding: space.small, gap: space.small },
  card: {
    padding: space.small,
    gap: space.small,
    overflow: 'hidden',
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  foot: { flexDirection: 'row', alignItems: 'center' },
  period: { flex: 1 },
  over: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, .4)',
  },
  stamp: {
    width: 110,
    height: 110,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: tones.white,
    borderRadius: 55,
    transform: [{ rotate: '-15deg' }],
  },
});
