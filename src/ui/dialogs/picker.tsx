import { useRef } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Press } from '@/ui/controls/Press';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { openDialog } from './dialogStack';
import { Wheel } from './Wheel';

interface HeaderButton {
  text?: string;
  style?: StyleProp<TextStyle>;
}

interface PickerOptions {
  list: readonly string[];
  defaultValue?: string;
  ok?: HeaderButton;
  cancel?: HeaderButton;
  onSelected?: (value: string | undefined) => void;
}

/** A wheel of texts. Answers the chosen one, the first when the wheel was never turned; undefined for "取消". */
export function showPicker(options: PickerOptions): Promise<string | undefined> {
  return openDialog<string | undefined>({
    slot: 'sheet',
    place: 'foot',
    duration: 200,
    otherwise: undefined,
    onTapOutside: 'close',
    render: (answer) => (
      <PickerPanel
        {...options}
        onSelected={(value) => answer(value) && options.onSelected?.(value)}
        onCancel={() => answer(undefined)}
      />
    ),
  });
}

type PanelProps = PickerOptions & Required<Pick<PickerOptions, 'onSelected'>> & { onCancel: () => unknown };

function PickerPanel({ list, defaultValue, ok, cancel, onSelected, onCancel }: PanelProps) {
  const { bottom } = useSafeAreaInsets();
  const start = Math.max(list.indexOf(defaultValue ?? ''), 0);
  const chosen = useRef(start);
  return (
    <View style={[styles.panel, { paddingBottom: bottom }]}>
      <View style={styles.header}>
        <Press hitSlop={12} onPress={onCancel}>
          <Txt size={15} style={cancel?.style}>
            {cancel?.text ?? '取消'}
          </Txt>
        </Press>
        <Press hitSlop={12} onPress={() => onSelected(list[chosen.current])}>
          <Txt size={15} tone="primary" style={ok?.style}>
            {ok?.text ?? '确定'}
          </Txt>
        </Press>
      </View>
      <Wheel
        texts={list}
        start={start}
        height={155}
        onTurn={(place) => {
          chosen.current = place;
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: surfaces.card },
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
