import { useEffect, useRef, useState } from 'react';
import { Keyboard, type TextInput } from 'react-native';
import { SearchBox, SearchButton } from '@/ui/fields/SearchBox';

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
      <SearchButton text="搜索" onPress={search} />
    </>
  );
}
