import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Animated, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import { openOrders } from '@/app/session/orderList';
import { useReducedMotion } from '@/platform/motion';
import { useViewport } from '@/platform/viewport';
import { type OrderType, sports } from '@/sports/shared/sportsStore';
import { TextButton } from '@/ui/controls/buttons';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import { Press } from '@/ui/controls/Press';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Spinner } from '@/ui/screen/Spinner';
import { slide, useShown } from '@/ui/screen/useShown';
import { Txt } from '@/ui/text/Txt';
import { HEADER_CONTENT } from '@/ui/tokens/deviceMetrics';
import { space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import type { SportVisit } from './sportVisit';

/** Opens something over a shade that begins below the header. `close` is true the first time. */
function showUnderHeader(label: string, render: (close: () => boolean) => ReactNode) {
  void openDialog<void>({
    slot: 'sheet',
    label,
    dim: 0,
    otherwise: undefined,
    onTapOutside: 'close',
    ignoresKeys: true,
    render: (close) => <UnderHeader>{render(close)}</UnderHeader>,
  });
}

function UnderHeader({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.underHeader, { top: top + HEADER_CONTENT }]}>
      <View style={styles.shade} />
      {children}
    </View>
  );
}

export function showEventTypes(visit: SportVisit) {
  if (visit.eventTypes.length === 0 && visit.eventTypesState !== 'loading') void visit.fetchEventsTypes();
  showUnderHeader('盘口', (close) => <ToolPopup visit={visit} close={close} />);
}

const ToolPopup = observer(function ToolPopup({ visit, close }: { visit: SportVisit; close: () => boolean }) {
  const { eventTypes, eventTypesState } = visit;
  const choose = (key: string) => {
    const chosen = eventTypes.find(({ typeEngName }) => typeEngName === key);
    if (chosen && close()) visit.chooseEventType(chosen);
  };
  const options = eventTypes.map(({ typeEngName, typeName = '', eventNum = '' }) => ({
    key: typeEngName,
    title: `${typeName} ${eventNum}`,
  }));
  return (
    <View style={styles.eventTypes}>
      {options.length > 0 ? (
        <ChoiceGrid look="outline" options={options} value={visit.selectedNavTile.typeEngName} onChange={choose} />
      ) : (
        <View style={styles.noEventTypes}>
          {eventTypesState === 'loading' ? (
            <Spinner row size={14} word="加载中..." />
          ) : (
            <TextButton text="加载失败，点击重试" size={13} tone="muted" onPress={visit.fetchEventsTypes} />
          )}
        </View>
      )}
    </View>
  );
});

interface MenuEntry {
  text: string;
  icon: IconName;
  isInForce?: boolean;
  run: () => void;
}

export function showSideDrawer({ sport, selectedNavTile }: SportVisit) {
  const order = (text: string, icon: IconName, orderType: OrderType): MenuEntry => ({
    text,
    icon,
    isInForce: sports.orderType === orderType,
    run: () => sports.changeOrderType(orderType),
  });
  const entries: MenuEntry[] = [
    order('按时间排序', 'clock', 'time_asc'),
    order('按联盟排序', 'shield', 'match_desc'),
    {
      text: '筛选联赛',
      icon: 'funnel',
      run: () => navigate('League', { ...sport, eventType: selectedNavTile.typeEngName }),
    },
    { text: '体育规则', icon: 'clipboard-list', run: () => navigate('SportPlayRule', { ballType: sport }) },
  ];
  if (auth.isLogin) entries.push({ text: '我的注单', icon: 'receipt-text', run: () => openOrders('sports') });

  showUnderHeader('菜单', (close) => (
    <SideDrawer>
      {entries.map(({ text, icon, isInForce, run }) => (
        <Press key={text} chosen={isInForce} feedback="tint" style={styles.entry} onPress={() => close() && run()}>
          <Icon name={icon} size={18} color={isInForce ? tones.primary : tones.main} />
          <Txt tone={isInForce ? 'primary' : 'main'}>{text}</Txt>
        </Press>
      ))}
    </SideDrawer>
  ));
}

function SideDrawer({ children }: { children: ReactNode }) {
  const width = useViewport().width / 2;
  const isReduced = useReducedMotion();
  const translateX = slide(useShown(true, 500), isReduced ? 0 : width);
  return (
    <Animated.View style={[styles.drawer, { width, transform: [{ translateX }] }]}>
      <ScrollView>{children}</ScrollView>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  underHeader: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.5)', pointerEvents: 'none' },
  eventTypes: { paddingVertical: space.regular, paddingHorizontal: space.small, backgroundColor: surfaces.card },
  noEventTypes: { height: 35, alignItems: 'center', justifyContent: 'center' },
  drawer: { flex: 1, alignSelf: 'flex-end', backgroundColor: surfaces.card },
  entry: {
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
});
