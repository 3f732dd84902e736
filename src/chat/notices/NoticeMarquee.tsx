import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import type { HallConfig } from '../records';
import { chatStores } from '../stores';
import { HallMarquee } from './HallMarquee';
import { useOnlineCount } from './useOnlineCount';

/** A hall's announcements in one running line, behind the number of those online. Without any there is no bar. */
export const NoticeMarquee = observer(function NoticeMarquee({ hall }: { hall: HallConfig }) {
  const { announceList, getHallNoticeList } = useStores(chatStores).InteractiveMsg;
  const online = useOnlineCount(hall);
  useEffect(() => void getHallNoticeList(hall.id), [getHallNoticeList, hall.id]);

  if (announceList.length === 0) return null;
  return (
    <View style={styles.bar}>
      {online === undefined ? null : <OnlineUserCounter count={online} />}
      <Icon name="volume-2" size={16} color={tones.primary} />
      <HallMarquee text={announceList.join('  ')} speedX={0.8} />
    </View>
  );
});

const OnlineUserCounter = ({ count }: { count: number }) => (
  <View accessible aria-label={`${count}人在线`} style={styles.online}>
    <Icon name="users-round" size={16} color={tones.primary} />
    <Txt size={13} tone="primary" figures>
      {count}
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.noticeStrip,
  },
  online: { flexDirection: 'row', alignItems: 'center', gap: 3 },
});
