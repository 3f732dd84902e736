import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { SearchBox } from '@/ui/fields/SearchBox';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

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
      <SearchBox ref={field} white placeholder="搜寻队伍名称" value={text} onChange={change} onSearch={search} />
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
