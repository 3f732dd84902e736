import type { ReactNode } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewport } from '@/platform/viewport';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { CardTitle, SheetCard } from './DialogCard';
import { openDialog } from './dialogStack';

interface ActionSheetOptions<Item> {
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
    <SheetCard style={{ height: height / 2 }}>
      <CardTitle plain text={title} size={18} onClose={onClose} style={styles.header} textStyle={styles.title} />
      <FlatList
        data={actions}
        contentContainerStyle={{ paddingHorizontal: space.regular, paddingBottom: bottom }}
        renderItem={({ item }) => (
          <Press feedback="tint" style={styles.row} onPress={() => onSelected(item)}>
            {renderItem(item)}
          </Press>
        )}
      />
    </SheetCard>
  );
}

const styles = StyleSheet.create({
  header: { height: 44 },
  title: { fontWeight: '600', letterSpacing: 1.5 },
  row: {
    height: 44,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
});
