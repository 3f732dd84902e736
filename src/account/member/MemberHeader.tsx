/*
 * Shows the user on the red top of the member centre, or a greeting with the ways in when nobody
 * is logged in. Its bottom padding and the negative margin of `BalanceCard` come from the same
 * function, which is how the card gets to lie on the red. The VIP badge only reads what
 * `MemberScreen` has requested into the `cashback` store. All parts are observers and redraw by
 * themselves when login, user or level change.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { takeTrial } from '@/account/login/takeTrial';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useViewport } from '@/platform/viewport';
import { promotionStores } from '@/promotions/stores';
import { Avatar } from '@/promotions/vip/Avatar';
import { VIPDisplayLevelButton } from '@/promotions/vip/VIPDisplayLevelButton';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Rings } from '@/ui/pictures/Rings';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { overlap } from './BalanceCard';
import { showBecomeVip } from './becomeVip';
import { rightsOf } from './rights';

/** The red top of the member centre; the card below it lies half on it. */
export const MemberHeader = observer(function MemberHeader() {
  const { auth } = useStores();
  const { top } = useSafeAreaInsets();
  const { width } = useViewport();
  // The inset of the status bar is added to the padding and to the place of the rings, so that
  // both keep their distance from it.
  return (
    <View style={[styles.header, { paddingTop: top, paddingBottom: overlap(auth.isLogin) }]}>
      <Rings x={width - 54} y={top + 38} />
      <View style={styles.line}>
        {auth.isLogin ? <Who /> : <Welcome />}
        <Press label="设置" hitSlop={10} onPress={() => navigate('Settings')}>
          <Icon name="settings" size={25} color={tones.white} />
        </Press>
      </View>
    </View>
  );
});

/**
 * Avatar, names and badge. A guest gets neither nickname nor badge, just the avatar and the
 * account name.
 */
const Who = observer(function Who() {
  const { auth } = useStores();
  const { user, isGuest } = auth;
  // For a guest this does nothing, and the avatar and the account name then give no feedback
  // either, so that they don't look like buttons.
  const edit = (page: 'EditAvatar' | 'EditNickname') => (isGuest ? undefined : navigate(page));
  // The nickname's touch area reaches 12 upwards and the account name's 12 downwards. Neither
  // grows towards the other, so they don't compete for a tap between them.
  return (
    <>
      <Avatar
        avatar={user.userPic}
        style={styles.avatar}
        feedback={isGuest ? 'none' : 'fade'}
        onPress={() => edit('EditAvatar')}
      />
      <View style={styles.names}>
        {isGuest ? null : (
          <View style={styles.nameLine}>
            <Press style={styles.shrink} hitSlop={{ top: 12, bottom: 0 }} onPress={() => edit('EditNickname')}>
              <Txt size={17} bold tone="white" lines={1}>
                {user.nickname || '添加昵称'}
              </Txt>
            </Press>
            <VipBadge />
          </View>
        )}
        <Press
          feedback={isGuest ? 'none' : 'fade'}
          hitSlop={{ top: 0, bottom: 12 }}
          onPress={() => edit('EditNickname')}
        >
          <Txt size={13} tone="white" lines={1}>
            帐号: {user.userName}
          </Txt>
        </Press>
      </View>
    </>
  );
});

const VipBadge = observer(function VipBadge() {
  const { auth, cashback } = useStores(promotionStores);
  const { user, siteConfig } = auth;
  const { hasVip, isAgent } = rightsOf(user, siteConfig);
  const { myVipLevel, vipInfo, vipLevelList } = cashback;
  // Nothing is shown before both the list of levels and the user's own info are there. Otherwise
  // the next line would tell a user who has a level how to become VIP while the answers are still
  // on their way.
  if (!hasVip || vipLevelList.length === 0 || !vipInfo.info) return null;
  // Both answers are in and there is no level: the badge turns into a question that opens an
  // explanation.
  if (!myVipLevel) return <VIPDisplayLevelButton levelName="如何成为VIP?" onPress={showBecomeVip} />;
  // Both conditions have to hold; such a user still sees the name of the level, but a tap on it
  // leads nowhere.
  const isSpecialAgent = user.identity === 'special' && isAgent;
  const open = () => (isSpecialAgent ? undefined : navigate('MyVIP'));
  return <VIPDisplayLevelButton levelName={myVipLevel.gradeName} onPress={open} />;
});

/**
 * While a trial is being requested, its button is marked busy and shows a spinner; the button for
 * login stays usable.
 */
const Welcome = observer(function Welcome() {
  const { auth } = useStores();
  return (
    <View style={styles.welcome}>
      <Txt size={24} tone="white" lines={1}>
        Hello,你好
      </Txt>
      <View style={styles.ways}>
        <Press label="免费试玩" busy={auth.pending4freeTry} style={styles.way} onPress={takeTrial}>
          {auth.pending4freeTry ? <Spinner tone="white" size={16} /> : <Txt tone="white">免费试玩</Txt>}
        </Press>
        <Press style={[styles.way, styles.mainWay]} onPress={() => navigate('Login')}>
          <Txt tone="primary">登录 / 注册</Txt>
        </Press>
      </View>
    </View>
  );
});

/**
 * `minHeight` keeps the line at 100 or more for user and greeting alike. The radius of 15 is half
 * the height of a `way`, which makes its ends round.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: tones.primary },
  line: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: space.regular,
    gap: space.small,
  },
  avatar: { outlineWidth: 2, outlineStyle: 'solid', outlineColor: 'rgba(255, 255, 255, .4)' },
  names: { flex: 1, gap: space.tiny },
  nameLine: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  shrink: { flexShrink: 1 },
  welcome: { flex: 1, gap: space.small },
  ways: { flexDirection: 'row', gap: space.small },
  way: {
    height: 30,
    minWidth: 90,
    paddingHorizontal: space.regular,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: tones.white,
    borderRadius: 15,
  },
  mainWay: { backgroundColor: surfaces.card },
});
