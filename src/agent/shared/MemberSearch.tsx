import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SearchBox, SearchButton } from '@/ui/fields/SearchBox';
import { space, surfaces } from '@/ui/tokens/look';

interface Props {
  userName: string;
  onChange: (userName: string) => void;
  onSearch: () => unknown;
  isSearching: boolean;
  /** More to search by: it takes a second line, along with the button. */
  children?: ReactNode;
}

/** Asks for one member by his name; an empty field stands for the whole team. */
export function MemberSearch({ userName, onChange, onSearch, isSearching, children }: Props) {
  function search() {
    Keyboard.dismiss();
    void onSearch();
  }
  const button = <SearchButton text="搜索" loading={isSearching} onPress={search} />;

  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <SearchBox
          label="用户名"
          placeholder="请输入用户名"
          maxLength={16}
          value={userName}
          onChange={(text) => onChange(text.trim())}
          onSearch={search}
        />
        {children ? null : button}
      </View>
      {children ? (
        <View style={styles.line}>
          {children}
          {button}
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    gap: space.small,
    paddingVertical: space.small,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.small },
});
