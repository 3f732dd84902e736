import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { usePending } from '@/app/lib/usePending';
import { useViewport } from '@/platform/viewport';
import { SmallButton } from '@/ui/controls/buttons';
import { Disc } from '@/ui/pictures/Disc';
import { CachedCdnImage } from '@/ui/pictures/images';
import { Screen } from '@/ui/screen/Screen';
import { MarqueeText, widthOf } from '@/ui/text/MarqueeText';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import type { HallConfig } from '../records';
import { chatStores } from '../stores';
import { enterHall } from './enterHall';

const ICON = 50;
/** What picture, button and edges take of a row. */
const BESIDE_TEXT = 175;

/** The site's chat halls. */
export const ChatLobbyScreen = observer(function ChatLobbyScreen() {
  const { auth, InteractiveMsg } = useStores(chatStores);
  const { hallConfigs, getHallConfig } = InteractiveMsg;
  const [state, setState] = useState<'loading' | 'failed' | 'empty'>('loading');
  const load = useCallback(async () => {
    setState('loading');
    setState((await getHallConfig()).ok ? 'empty' : 'failed');
  }, [getHallConfig]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever logs in from here may have other halls
  useEffect(() => void load(), [load, auth.isLogin && auth.user.userName]);
  const halls = hallConfigs.filter(({ status }) => status === undefined || isOn(status));

  return (
    <Screen title="大厅列表" state={halls.length > 0 ? undefined : state} onRetry={load}>
      {halls.map((hall) => (
        <HallRow key={hall.id} hall={hall} />
      ))}
      <Txt size={13} tone="muted" center style={styles.end}>
        沒有更多了…亲!
      </Txt>
    </Screen>
  );
});

function HallRow({ hall }: { hall: HallConfig }) {
  const { name = ' ---- ', iconUrl } = hall;
  const title = `${hall.title ?? ' ****** '}`;
  const fits = widthOf(title) <= useViewport().width - BESIDE_TEXT;
  const [enter, isEntering] = usePending(() => enterHall(hall));
  return (
    <View style={styles.row}>
      <CachedCdnImage
        source={{ uri: iconUrl }}
        style={styles.icon}
        fallback={<Disc icon="messages-square" color={tones.quiet} size={ICON} />}
      />
      <View style={styles.texts}>
        <Txt size={16} bold lines={1}>
          {name}
        </Txt>
        <View style={styles.title}>{fits ? <Txt lines={1}>{title}</Txt> : <MarqueeText text={title} />}</View>
      </View>
      <SmallButton text="进入" label={`进入${name}`} loading={isEntering} onPress={enter} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: space.regular,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  icon: { width: ICON, height: ICON, borderRadius: ICON / 2 },
  texts: { flex: 1, gap: 3 },
  title: { height: 20, opacity: 0.75 },
  end: { padding: space.medium },
});
