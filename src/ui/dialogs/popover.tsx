import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { HEADER_CONTENT } from '@/ui/tokens/deviceMetrics';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { openDialog } from './dialogStack';

interface PopoverItem {
  text: string;
  icon?: IconName;
  onPress?: () => void;
}

interface PopoverOptions<Item extends PopoverItem> {
  actions?: readonly Item[];
  /** Draws the item's icon and text when missing. */
  renderItem?: (item: Item) => ReactNode;
  onSelected?: (item: Item) => void;
  tapOutSideToClose?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The menu under the right end of the page header. Answers the item; undefined when it is closed without one. */
export function showPopover<Item extends PopoverItem>(options: PopoverOptions<Item>): Promise<Item | undefined> {
  const { actions = [], renderItem = asIconAndText, onSelected, tapOutSideToClose = true, style } = options;
  return openDialog<Item | undefined>({
    slot: 'sheet',
    label: '菜单',
    duration: 100,
    otherwise: undefined,
    onTapOutside: tapOutSideToClose ? 'close' : undefined,
    ignoresKeys: true,
    render: (answer) => (
      <Menu style={style}>
        {actions.map((item, place) => (
          <Press
            key={item.text}
            feedback="tint"
            style={[styles.row, place > 0 && styles.divided]}
            onPress={() => {
              if (!answer(item)) return;
              item.onPress?.();
              onSelected?.(item);
            }}
          >
            {renderItem(item)}
          </Press>
        ))}
      </Menu>
    ),
  });
}

const asIconAndText = ({ icon, text }: PopoverItem) => (
  <View style={[styles.item, !icon && styles.alone]}>
    {icon ? <Icon name={icon} size={20} color={tones.muted} /> : null}
    <Txt size={15} lines={1} style={styles.text}>
      {text}
    </Txt>
  </View>
);

function Menu({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  const { height } = useViewport();
  const belowHeader = top + HEADER_CONTENT;
  return (
    <View style={[styles.menu, { top: belowHeader, maxHeight: height - belowHeader - space.medium }, style]}>
      <View style={styles.arrow} />
      <ScrollView style={styles.list} bounces={false}>
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  menu: { position: 'absolute', right: 5, width: 126 },
  arrow: {
    alignSelf: 'flex-end',
    marginRight: 12,
    borderWidth: 7,
    borderTopWidth: 0,
    borderColor: 'transparent',
    borderBottomColor: surfaces.card,
  },
  list: { flexGrow: 0, flexShrink: 1, borderRadius: corners.field, backgroundColor: surfaces.card },
  row: { height: 40, justifyContent: 'center' },
  divided: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: surfaces.line },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: space.regular, paddingRight: space.tiny },
  alone: { justifyContent: 'center', paddingLeft: space.tiny },
  text: { flexShrink: 1 },
});
