import type { ComponentProps, Ref } from 'react';
import { type StyleProp, StyleSheet, type TextInput, type TextInputProps, View, type ViewStyle } from 'react-native';
import { passedByTab } from '@/platform/focus';
import { SmallButton } from '../controls/buttons';
import { Press } from '../controls/Press';
import { Icon } from '../pictures/Icon';
import { corners, space, surfaces } from '../tokens/look';
import { Entry } from './Entry';

const HEIGHT = 36;

interface Props extends Pick<TextInputProps, 'placeholder' | 'maxLength' | 'autoFocus'> {
  /** What a screen reader calls it, where the placeholder won't do. */
  label?: string;
  value: string;
  onChange: (text: string) => void;
  /** The keyboard's search key. */
  onSearch?: () => unknown;
  /** Runs when the mark has emptied it. */
  onClear?: () => void;
  /** For a ground that isn't white itself. */
  white?: boolean;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<TextInput>;
}

/** Where words to search for are typed. It fills the rest of a row; while it holds text a mark empties it. */
export function SearchBox({ label, value, onChange, onSearch, onClear, white, style, ...input }: Props) {
  const clear = () => {
    onChange('');
    onClear?.();
  };

  return (
    <View style={[styles.box, white && styles.white, style]}>
      <Icon name="search" size={16} color={surfaces.fieldMark} />
      <Entry
        {...input}
        aria-label={label ?? input.placeholder}
        enterKeyHint="search"
        value={value}
        onChangeText={onChange}
        onSubmitEditing={() => onSearch?.()}
        style={styles.entry}
      />
      {value ? (
        <Press {...passedByTab} label="清除" style={styles.clear} onPress={clear}>
          <Icon name="circle-x" size={16} color={surfaces.fieldMark} />
        </Press>
      ) : null}
    </View>
  );
}

/** A `SmallButton` as high as the box beside it. */
export const SearchButton = (button: Omit<ComponentProps<typeof SmallButton>, 'style'>) => (
  <SmallButton {...button} style={styles.button} />
);

const styles = StyleSheet.create({
  box: {
    flex: 1,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.small,
    borderRadius: corners.field,
    backgroundColor: surfaces.page,
  },
  white: { backgroundColor: surfaces.card },
  entry: { flex: 1, minWidth: 0, height: '100%', marginLeft: space.tiny, fontSize: 14 },
  button: { height: HEIGHT, minWidth: 60, paddingHorizontal: space.small, borderRadius: corners.field },
  clear: { width: 32, height: HEIGHT, alignItems: 'center', justifyContent: 'center' },
});
