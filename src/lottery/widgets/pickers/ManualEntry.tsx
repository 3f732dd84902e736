import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { Entry } from '@/ui/fields/Entry';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';

/** The box of the plays whose bets are typed in. `onType` runs when the player begins to. */
export const ManualEntry = observer(function ManualEntry({ onType }: { onType?: () => void }) {
  const { text, setText } = useStores(lotteryStores).lottery.deep.picks;
  const [focused, setFocused] = useState(false);
  return (
    <View style={styles.entry}>
      <Entry
        multiline
        aria-label="投注号码"
        placeholder="请手动输入号码"
        value={text}
        onChangeText={setText}
        onFocus={() => {
          setFocused(true);
          onType?.();
        }}
        onBlur={() => setFocused(false)}
        style={[styles.box, focused && styles.focused]}
      />
      <Txt size={12} tone="muted">
        每一注号码之间请用逗号[ , ]、空格[ ]、换行键[ ↵ ]隔开。
      </Txt>
    </View>
  );
});

const styles = StyleSheet.create({
  entry: { padding: space.regular, gap: space.small, backgroundColor: surfaces.card },
  box: {
    height: 270,
    padding: space.small,
    fontSize: 16,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.field,
  },
  focused: { borderColor: tones.cancel },
});
