import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { space } from '@/ui/look';
import { Txt } from '@/ui/Txt';

interface Props {
  /** Decimals. */
  places: number;
  /** Beside the sum. */
  children?: ReactNode;
}

/** What the player has, below what something costs. Where room is short the words give way, not the sum. */
export const AvailableBalance = observer(function AvailableBalance({ places, children }: Props) {
  const { accountBalance } = useStores().auth;
  return (
    <View style={styles.line}>
      <Txt size={12} tone="muted" lines={1} style={styles.words}>
        可用余额
      </Txt>
      <Txt size={12} tone="muted" figures style={styles.sum}>
        {fixed(accountBalance, places)} 元
      </Txt>
      {children}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  words: { flexShrink: 1 },
  sum: { flexShrink: 0 },
});
