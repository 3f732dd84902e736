import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useViewport } from '@/platform/viewport';
import { ChoiceGrid } from '@/ui/controls/ChoiceGrid';
import type { Option } from '@/ui/controls/option';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { SheetCard } from './DialogCard';
import { openDialog } from './dialogStack';

interface SheetOptions<T> {
  title: string;
  /** Of the button at its foot; null for none. */
  cancelText?: string | null;
  render: (answer: (value: T) => boolean) => ReactNode;
}

/** A sheet with content of the caller's own. Undefined for "取消", a tap above it and every other way of closing. */
export function showSheet<T>({ title, cancelText = '取消', render }: SheetOptions<T>): Promise<T | undefined> {
  return openDialog<T | undefined>({
    slot: 'sheet',
    place: 'foot',
    label: title,
    dim: 0.2,
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => (
      <Sheet title={title} cancelText={cancelText} onCancel={() => answer(undefined)}>
        {render(answer)}
      </Sheet>
    ),
  });
}

interface ChoicesOptions<Key extends string | number> {
  title: string;
  options: readonly Option<Key>[];
  value?: Key;
}

/** One of a few, three to a row. Answers its key; undefined when it is closed without a choice. */
export function showChoices<Key extends string | number>(choices: ChoicesOptions<Key>): Promise<Key | undefined> {
  const { title, options, value } = choices;
  return showSheet<Key>({
    title,
    render: (answer) => <ChoiceGrid options={options} value={value} onChange={answer} />,
  });
}

interface SheetProps {
  title: string;
  cancelText: string | null;
  onCancel: () => unknown;
  children: ReactNode;
}

function Sheet({ title, cancelText, onCancel, children }: SheetProps) {
  const { height } = useViewport();
  const { bottom } = useSafeAreaInsets();
  return (
    <SheetCard style={[styles.sheet, { maxHeight: height * 0.85 }, cancelText === null && { paddingBottom: bottom }]}>
      <Txt size={15} bold role="heading" style={styles.title}>
        {title}
      </Txt>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {children}
      </ScrollView>
      {cancelText === null ? null : (
        <Press
          label={cancelText}
          feedback="tint"
          style={[styles.cancel, { height: 50 + bottom, paddingBottom: bottom }]}
          onPress={onCancel}
        >
          <Txt style={styles.cancelText}>{cancelText}</Txt>
        </Press>
      )}
    </SheetCard>
  );
}

const styles = StyleSheet.create({
  sheet: { backgroundColor: surfaces.page },
  title: { paddingTop: space.regular, paddingHorizontal: space.regular },
  scroll: { flexGrow: 0, flexShrink: 1 },
  content: { paddingTop: space.regular, paddingHorizontal: space.regular, paddingBottom: space.regular },
  cancel: { alignItems: 'center', justifyContent: 'center', backgroundColor: surfaces.card },
  cancelText: { color: '#000' },
});
