import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/app/navigation/navigation';
import { TABS, type TabName } from '@/app/navigation/routes';
import { isIOS } from '@/platform/platformName';
import { Press } from '@/ui/controls/Press';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { tColors } from '@/ui/tokens/theme';

const tabs: Record<TabName, { label: string; icon: IconName }> = {
  Home: { label: '首页', icon: 'house' },
  Result: { label: '开奖', icon: 'trophy' },
  Lobby: { label: '购彩大厅', icon: 'balls' },
  Order: { label: '注单', icon: 'receipt-text' },
  Member: { label: '我的', icon: 'user-round' },
};

const STRIP = isIOS ? 47 : 52;
const BUTTON = 47;
const RISE = 21;

/** The five tabs. The lobby's round button stands out above the strip; the room beside it belongs to the screen. */
export function MainTabBar({ focused }: { focused: TabName }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { height: STRIP + RISE + bottom }]} role="tablist">
      <View style={styles.lobbyRing} />
      <View style={[styles.strip, { height: STRIP + bottom }]} />
      <View style={styles.lobbyDisc} />
      {TABS.map((name) => {
        const isFocused = name === focused;
        const color = isFocused ? tColors.tabActiveTintColor : tColors.tabInactiveTintColor;
        const { label, icon } = tabs[name];
        return (
          <Press
            key={name}
            role="tab"
            label={label}
            aria-selected={isFocused}
            feedback="none"
            style={[styles.tab, name === 'Lobby' && styles.lobby]}
            onPress={() => navigate(name)}
          >
            {name === 'Lobby' ? (
              <View style={[styles.lobbyIcon, isFocused && styles.lobbyIconFocused]}>
                <Icon name={icon} size={26} color={isFocused ? '#fff' : color} />
              </View>
            ) : (
              <Icon name={icon} size={22} color={color} chosen={isFocused} />
            )}
            <Txt size={14} center lines={1} style={{ color }}>
              {label}
            </Txt>
          </Press>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginTop: -RISE, pointerEvents: 'box-none' },
  strip: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: tColors.tabBg,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: tColors.tabBorder,
    pointerEvents: 'none',
  },
  // The ring lies under the strip, so that its line shows only above it; the disc hides the strip's line.
  lobbyRing: {
    position: 'absolute',
    top: 0,
    left: '50%',
    width: BUTTON,
    height: BUTTON,
    marginLeft: -BUTTON / 2,
    borderRadius: BUTTON / 2,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: tColors.tabBorder,
    backgroundColor: tColors.tabBg,
    pointerEvents: 'none',
  },
  lobbyDisc: {
    position: 'absolute',
    top: 1,
    left: '50%',
    width: BUTTON - 2,
    height: BUTTON - 2,
    marginLeft: -BUTTON / 2 + 1,
    borderRadius: BUTTON / 2,
    backgroundColor: tColors.tabBg,
    pointerEvents: 'none',
  },
  tab: { flex: 1, height: STRIP - 1, marginTop: RISE + 1, alignItems: 'center', justifyContent: 'center', gap: 1 },
  lobby: { height: STRIP + RISE, marginTop: 0, justifyContent: 'flex-end', paddingBottom: 4 },
  lobbyIcon: {
    width: 39,
    height: 39,
    marginBottom: 4,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
  },
  lobbyIconFocused: { backgroundColor: tColors.primary },
});
