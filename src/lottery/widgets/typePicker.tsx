/*
 * Opens a grid of options in a sheet dialog and gives the outcome back as a promise. The dialog's
 * own answer callback serves as the grid's onChange, so the key chosen there becomes the promise's
 * value, while a tap outside yields the `otherwise` value. Nothing is kept here between two
 * openings: options and current value come in with each call.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewport } from '@/platform/viewport';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import type { Option } from '@/ui/controls/option';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { HEADER_CONTENT } from '@/ui/tokens/deviceMetrics';
import { space, surfaces } from '@/ui/tokens/look';

interface Props<Key extends string | number> {
  options: readonly Option<Key>[];
  value: Key | undefined;
}

/**
 * Drops a panel below the header to choose one of a list, three to a row. Answers the key; undefined when it is closed
 * without a choice.
 */
export function showTypePicker<Key extends string | number>(choices: Props<Key>): Promise<Key | undefined> {
  return openDialog<Key | undefined>({
    slot: 'sheet',
    label: '选择',
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => <TypePicker {...choices} onChange={answer} />,
  });
}

function TypePicker<Key extends string | number>(choices: Props<Key> & { onChange: (key: Key) => unknown }) {
  const { top } = useSafeAreaInsets();
  const { height } = useViewport();
  // The panel hangs from this edge and takes at most 80% of what lies below it. With belowHeader
  // at 100 in a viewport 800 high, maxHeight is 560; a longer grid scrolls inside.
  const belowHeader = top + HEADER_CONTENT;
  return (
    <ScrollView
      style={[styles.panel, { top: belowHeader, maxHeight: (height - belowHeader) * 0.8 }]}
      contentContainerStyle={styles.content}
    >
      <ChoiceGrid look="outline" {...choices} />
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  panel: { position: 'absolute', left: 0, right: 0, backgroundColor: surfaces.card },
  content: { padding: space.regular },
});
