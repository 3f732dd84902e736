import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { SmallButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { Entry } from '@/ui/fields/Entry';
import { Icon } from '@/ui/pictures/Icon';
import { corners, space, surfaces } from '@/ui/tokens/look';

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
  const button = <SmallButton text="搜索" loading={isSearching} style={styles.button} onPress={search} />;

  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <View style={styles.box}>
          <Icon name="search" size={16} color={surfaces.fieldMark} />
          <Entry
            aria-label="用户名"
            placeholder="请输入用户名"
            maxLength={16}
            returnKeyType="search"
            value={userName}
            onChangeText={(text) => onChange(text.trim())}
            onSubmitEditing={search}
            style={styles.entry}
          />
          {userName ? (
            <Press label="清除" hitSlop={10} onPress={() => onChange('')}>
              <Icon name="circle-x" size={18} color={surfaces.fieldMark} />
            </Press>
          ) : null}
        </View>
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
  box: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    paddingHorizontal: space.small,
    borderRadius: corners.field,
    backgroundColor: surfaces.page,
  },
  entry: { flex: 1, minWidth: 0, height: '100%' },
  button: { height: 36, minWidth: 60, borderRadius: corners.field },
});
