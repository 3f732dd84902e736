import { useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Option } from '@/ui/controls/option';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { openDialog } from './dialogStack';
import { Wheel } from './Wheel';

interface HeaderButton {
  text?: string;
  style?: StyleProp<TextStyle>;
}

interface PickerOptions<Key extends string | number> {
  title?: string;
  /** A plain text is its own key. */
  list: readonly (Option<Key> | Key)[];
  /** The key that the wheel starts on; the first when there is none such. */
  defaultValue?: Key;
  ok?: HeaderButton;
  cancel?: HeaderButton;
  onSelected?: (value: Key | undefined) => void;
}

/** A wheel of choices, which stay as they were when it opened. Answers the chosen key; undefined for "取消". */
export function showPicker<Key extends string | number>(options: PickerOptions<Key>): Promise<Key | undefined> {
  const choices = options.list.map((one) => (typeof one === 'object' ? { ...one } : { key: one, title: String(one) }));
  return openDialog<Key | undefined>({
    label: options.title,
    slot: 'sheet',
    place: 'foot',
    duration: 200,
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => (
      <PickerPanel
        {...options}
        choices={choices}
        onSelected={(value) => answer(value) && options.onSelected?.(value)}
        onCancel={() => answer(undefined)}
      />
    ),
  });
}

interface PanelProps<Key extends string | number> extends PickerOptions<Key> {
  choices: Option<Key>[];
  onSelected: (value: Key | undefined) => void;
  onCancel: () => unknown;
}

function PickerPanel<Key extends string | number>(props: PanelProps<Key>) {
  const { title, choices, defaultValue, ok, cancel, onSelected, onCancel } = props;
  const { bottom } = useSafeAreaInsets();
  const start = Math.max(
    choices.findIndex(({ key }) => key === defaultValue),
    0,
  );
  const chosen = useRef(start);
  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      <View style={styles.header}>
        <Press hitSlop={12} onPress={onCancel}>
          <Txt size={15} style={cancel?.style}>
            {cancel?.text ?? '取消'}
          </Txt>
        </Press>
        {title ? (
          <Txt size={16} bold center lines={1} role="heading" style={styles.title}>
            {title}
          </Txt>
        ) : null}
        <Press hitSlop={12} onPress={() => onSelected(choices[chosen.current]?.key)}>
          <Txt size={15} tone="primary" style={ok?.style}>
            {ok?.text ?? '确定'}
          </Txt>
        </Press>
      </View>
      <Wheel
        texts={choices.map((choice) => choice.title)}
        start={start}
        height={220}
        onTurn={(place) => {
          chosen.current = place;
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: surfaces.card },
  title: { flex: 1, marginHorizontal: space.regular },
  header: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
});
