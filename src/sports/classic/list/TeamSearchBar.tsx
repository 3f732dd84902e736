import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Entry } from '@/ui/fields/Entry';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';

interface Props {
  /** What the list is narrowed to. */
  keyword: string;
  onSearch: (text: string) => void;
}

/** Typing searches nothing by itself; emptying the field ends a search. */
export function TeamSearchBar({ keyword, onSearch }: Props) {
  const [text, setText] = useState(keyword);
  const field = useRef<TextInput>(null);
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hiding.remove();
  }, []);

  const change = (typed: string) => {
    setText(typed);
    if (typed === '' && keyword !== '') onSearch('');
  };
  const search = () => {
    field.current?.blur();
    onSearch(text);
  };

  return (
    <>
      <View style={styles.field}>
        <Icon name="search" size={16} color={tones.faint} />
        <Entry
          ref={field}
          aria-label="搜寻队伍名称"
          placeholder="搜寻队伍名称"
          returnKeyType="search"
          value={text}
          style={styles.entry}
          onChangeText={change}
          onSubmitEditing={search}
        />
        {text ? (
          <Press label="清除" hitSlop={{ top: 5, bottom: 5 }} style={styles.clear} onPress={() => change('')}>
            <Icon name="circle-x" size={14} color={surfaces.fieldMark} />
          </Press>
        ) : null}
      </View>
      <Pill text="搜索" filled onPress={search} />
    </>
  );
}

export const Pill = ({ text, filled, onPress }: { text: string; filled?: boolean; onPress: () => void }) => (
  <Press style={[styles.pill, filled && styles.filled]} onPress={onPress}>
    <Txt size={13} tone={filled ? 'white' : 'main'}>
      {text}
    </Txt>
  </Press>
);

const styles = StyleSheet.create({
  field: {
    flex: 1,
    height: 34,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    paddingLeft: space.small,
    borderRadius: 17,
    backgroundColor: surfaces.card,
  },
  entry: { flex: 1, minWidth: 0, height: '100%', fontSize: 14 },
  clear: { width: 30, height: 34, alignItems: 'center', justifyContent: 'center' },
  pill: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: space.small,
    borderWidth: 1,
    borderColor: tones.main,
    borderRadius: 15,
  },
  filled: { borderColor: tones.primary, backgroundColor: tones.primary },
});
