import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Entry } from '@/ui/fields/Entry';
import { corners, surfaces, tones } from '@/ui/tokens/look';

interface Props {
  /** What a screen reader calls it. */
  label: string;
  value: number | '';
  onType: (text: string) => void;
  /** The number that a typed text stands for. */
  read: (text: string) => number;
  /** The number as it shows while nobody types. */
  text?: string;
  decimal?: boolean;
  style?: StyleProp<TextStyle>;
}

/**
 * A box for a number in the middle of other things. The typed text stays as it is for as long as it stands for the
 * number that is kept; so what shows is always what counts.
 */
export function NumberBox({ label, value, onType, read, text = `${value}`, decimal, style }: Props) {
  const [focused, setFocused] = useState(false);
  const [typed, setTyped] = useState<string>();
  const shown = typed === undefined ? text : read(typed) === Number(value) ? typed : `${value}`;
  return (
    <Entry
      aria-label={label}
      inputMode={decimal ? 'decimal' : 'numeric'}
      returnKeyType="done"
      selectTextOnFocus
      maxFontSizeMultiplier={1}
      value={shown}
      // The text stays selected only while it doesn't change: the first digit has to replace it.
      onFocus={() => setFocused(true)}
      onBlur={() => {
        setFocused(false);
        setTyped(undefined);
      }}
      onChangeText={(next) => {
        setTyped(next);
        onType(next);
      }}
      style={[styles.box, shown.length > 4 && styles.long, focused && styles.focused, style]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    width: 50,
    height: 30,
    textAlign: 'center',
    fontSize: 16,
    color: tones.primary,
    fontVariant: ['tabular-nums'],
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
    backgroundColor: surfaces.card,
  },
  long: { fontSize: 12 },
  focused: { borderColor: tones.cancel },
});
