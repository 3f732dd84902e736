import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { type DateOptions, showDatePicker } from '@/ui/dialogs/datePicker';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';

interface Props extends DateOptions {
  /** Also what it shows while it is empty. */
  title: string;
  onChange: (value: string) => unknown;
  onOpen?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A box with a date that opens the wheels. A row or a field of your own calls `showDatePicker` itself. */
export function DatePicker({ onChange, onOpen, style, ...options }: Props) {
  const { title, value } = options;
  const pick = async () => {
    onOpen?.();
    const picked = await showDatePicker(options);
    if (picked) onChange(picked);
  };
  return (
    <Press label={value ? `${title} ${value}` : title} style={[styles.box, style]} onPress={pick}>
      <Txt tone={value ? 'main' : 'faint'} figures center lines={1}>
        {value || title}
      </Txt>
    </Press>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: space.tiny,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.field,
    backgroundColor: surfaces.card,
  },
});
