/*
 * Shows the home store's notices as a marquee that opens the notice page when pressed. The state
 * of the load decides between three looks: an empty bar, nothing, or the running line.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { MarqueeText } from '@/ui/text/MarqueeText';
import { space, surfaces, tones } from '@/ui/tokens/look';

/** The notices in one running line. Its place is kept until they have come. */
export const NoticeBar = observer(function NoticeBar() {
  const { notifications, MarqueeMessege, loads } = useStores().home;
  // The empty bar has the same style, and so the same 44 points, as the full one; the blocks below
  // don't jump when the text comes.
  if (loads.notifications === 'waiting') return <View style={styles.bar} />;
  // Reached after a failed load as well, since the list is then still empty: the bar goes, and
  // comes back as a blank when the load is tried again.
  if (notifications.length === 0) return null;
  return (
    <Press label={`公告：${MarqueeMessege}`} feedback="tint" style={styles.bar} onPress={() => navigate('Notice')}>
      <Icon name="volume-2" size={16} color={tones.primary} />
      <MarqueeText text={MarqueeMessege} />
      <Icon name="chevron-right" size={14} color={surfaces.arrow} line={2} />
    </Press>
  );
});

const styles = StyleSheet.create({
  bar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
});
