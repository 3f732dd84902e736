import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { tones } from '@/ui/tokens/look';

/** What every text is typed into. It corrects nothing, since names, codes and numbers are typed here. */
export function Entry({ style, ...input }: TextInputProps & { ref?: Ref<TextInput> }) {
  return (
    <TextInput
      placeholderTextColor={tones.faint}
      selectionColor={tones.cancel}
      autoCapitalize="none"
      autoCorrect={false}
      spellCheck={false}
      maxFontSizeMultiplier={1.2}
      {...input}
      style={[styles.entry, input.multiline && styles.lines, style]}
    />
  );
}

const styles = StyleSheet.create({
  entry: {
    padding: 0,
    fontSize: 15,
    color: tones.main,
    includeFontPadding: false,
    // A browser's own outline ignores its width.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lines: { lineHeight: 22, textAlignVertical: 'top' },
});
