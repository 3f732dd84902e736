import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useIsBack } from '@/app/navigation/useReturn';
import { homeStores } from '@/home/stores';
import { SmallButton } from '@/ui/controls/buttons';
import { RefreshSpinner } from '@/ui/controls/RefreshSpinner';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';

/** What a player has at the platform; or that the games are played as trials. */
export const PlatformBar = observer(function PlatformBar({ platformId }: { platformId: number }) {
  const { games, auth } = useStores(homeStores);
  if (games.freetry) {
    return (
      <View style={styles.trial}>
        <Txt size={13} tone="notice">
          试玩中
        </Txt>
      </View>
    );
  }
  return auth.isLogin && !auth.isGuest ? <Balance platformId={platformId} /> : null;
});

const Balance = observer(function Balance({ platformId }: { platformId: number }) {
  const { games } = useStores(homeStores);
  const { platformName = '', balance = '-' } = games.platformData ?? {};
  const isBack = useIsBack();
  useEffect(() => void games.refreshBalance(platformId), [games, platformId]);

  return (
    <View style={styles.bar}>
      <Txt tone="muted" lines={1} style={styles.name}>
        {platformName}余额：
      </Txt>
      <Txt bold figures lines={1}>
        {balance}
      </Txt>
      <RefreshSpinner spin={isBack} onSpin={() => games.refreshBalance(platformId)} style={styles.refresh} />
      <SmallButton text="额度转换" outline onPress={() => navigate('Exchange')} />
    </View>
  );
});

const styles = StyleSheet.create({
  trial: { height: 30, alignItems: 'center', justifyContent: 'center', backgroundColor: surfaces.noticeStrip },
  bar: {
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  name: { flexShrink: 1 },
  refresh: { marginLeft: space.small, marginRight: 'auto' },
});
