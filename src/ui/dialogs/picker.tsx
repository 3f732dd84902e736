import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { Option } from '@/ui/controls/option';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import { SheetCard } from './DialogCard';
import { openDialog } from './dialogStack';
import { Wheel } from './Wheel';

/** Five choices are in view. */
export const WHEEL_HEIGHT = 220;

interface HeaderButton {
  text?: string;
  style?: StyleProp<TextStyle>;
}

interface Header {
  title?: string;
  ok?: HeaderButton;
  cancel?: HeaderButton;
}

interface PickerOptions<Key extends string | number> extends Header {
  /** A plain text is its own key. */
  list: readonly (Option<Key> | Key)[];
  /** The key that the wheel starts on; the first when there is none such. */
  defaultValue?: Key;
  onSelected?: (value: Key | undefined) => void;
}

/** A wheel of choices, which stay as they were when it opened. Answers the chosen key; undefined for "取消". */
export function showPicker<Key extends string | number>(options: PickerOptions<Key>): Promise<Key | undefined> {
  const { list, defaultValue, onSelected, ...header } = options;
  const keys = list.map((choice) => (typeof choice === 'object' ? choice.key : choice));
  const texts = list.map((choice) => (typeof choice === 'object' ? choice.title : String(choice)));
  const start = Math.max(keys.indexOf(defaultValue as Key), 0);
  let chosen = keys[start];

  return openWheels<Key>(header.title, (answer) => (
    <WheelPanel {...header} onCancel={() => answer(undefined)} onConfirm={() => answer(chosen) && onSelected?.(chosen)}>
      <Wheel
        texts={texts}
        start={start}
        height={WHEEL_HEIGHT}
        onTurn={(place) => {
          chosen = keys[place];
        }}
      />
    </WheelPanel>
  ));
}

/** The dialog of every `WheelPanel`. */
export function openWheels<T>(label: string | undefined, render: (answer: (value?: T) => boolean) => ReactNode) {
  return openDialog<T | undefined>({
    slot: 'picker',
    place: 'foot',
    label,
    duration: 200,
    otherwise: undefined,
    onTapOutside: 'close',
    render,
  });
}

interface PanelProps extends Header {
  onConfirm: () => unknown;
  onCancel: () => unknown;
  children: ReactNode;
}

/** "取消", a title and "确定" over one wheel or several. */
export function WheelPanel({ title, ok, cancel, onConfirm, onCancel, children }: PanelProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <SheetCard style={{ paddingBottom: bottom }}>
      <View style={styles.header}>
        <Press style={styles.button} onPress={onCancel}>
          <Txt size={15} style={cancel?.style}>
            {cancel?.text ?? '取消'}
          </Txt>
        </Press>
        <Txt size={16} bold center lines={1} style={styles.title}>
          {title}
        </Txt>
        <Press style={styles.button} onPress={onConfirm}>
          <Txt size={15} tone="primary" style={ok?.style}>
            {ok?.text ?? '确定'}
          </Txt>
        </Press>
      </View>
      {children}
    </SheetCard>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  title: { flex: 1 },
  button: { height: TOUCH_TARGET, justifyContent: 'center', paddingHorizontal: space.regular },
});
