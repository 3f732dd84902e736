import type { ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewport } from '@/platform/viewport';
import { Icon } from '../Icon';
import { corners, space, surfaces } from '../look';
import { Press } from '../Press';
import { Txt } from '../Txt';
import { openDialog } from './dialogStack';

export interface ActionSheetOptions<Item> {
  title: string;
  actions: readonly Item[];
  onSelected?: (item: Item) => void;
  /** Draws the item itself as a text when missing. */
  renderItem?: (item: Item) => ReactNode;
}

/** One of many, in a list half the window high. Undefined when it is closed without a choice. */
export async function showActionSheet<Item>(options: ActionSheetOptions<Item>): Promise<Item | undefined> {
  const { title, actions, onSelected, renderItem = asText } = options;
  return openDialog<Item | undefined>({
    slot: 'sheet',
    place: 'foot',
    label: title,
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => (
      <ActionList
        title={title}
        actions={actions}
        renderItem={renderItem}
        onSelected={(item) => answer(item) && onSelected?.(item)}
        onClose={() => answer(undefined)}
      />
    ),
  });
}

const asText = (item: unknown) => (
  <Txt size={16} tone="muted" lines={1}>
    {String(item)}
  </Txt>
);

interface ActionListProps<Item> extends Required<ActionSheetOptions<Item>> {
  onClose: () => unknown;
}

function ActionList<Item>({ title, actions, renderItem, onSelected, onClose }: ActionListProps<Item>) {
  const { height } = useViewport();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.panel, { height: height / 2 }]}>
      <View style={styles.header}>
        <Txt size={18} bold lines={1} role="heading" style={styles.title}>
          {title}
        </Txt>
        <Press label="关闭" style={styles.close} onPress={onClose}>
          <Icon name="fontPhysical|icon-large-del" size={16} color="#9b9b9b" />
        </Press>
      </View>
      <FlatList
        data={actions}
        contentContainerStyle={{ paddingHorizontal: space.regular, paddingBottom: bottom }}
        renderItem={({ item }) => (
          <Press feedback="tint" style={styles.row} onPress={() => onSelected(item)}>
            {renderItem(item)}
          </Press>
        )}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    overflow: 'hidden',
    borderTopLeftRadius: corners.card,
    borderTopRightRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  header: { height: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 44 },
  title: { letterSpacing: 1.5 },
  close: { position: 'absolute', right: 0, width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  row: {
    height: 44,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
});
