import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { balanceText } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { RefreshSpinner } from '@/ui/controls/RefreshSpinner';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

interface Props {
  /** Decimals; without them the sum shows as it is. */
  places?: number;
  /** Dark, with the sum in red. */
  strong?: boolean;
  /** White on a dark slip. */
  onDark?: boolean;
  /** Brings the sum up to date by a tap on a mark beside it and, unless `byTap` alone, when it is first shown. */
  refreshes?: boolean | 'byTap';
}

/** What the player has to bet with. Where room is short the words give way, not the sum. */
export const AvailableBalance = observer(function AvailableBalance({ places, strong, onDark, refreshes }: Props) {
  const { auth } = useStores();
  const tone = onDark ? 'white' : strong ? 'main' : 'muted';
  return (
    <View style={styles.line}>
      <Txt size={12} tone={tone} lines={1} maxFontSizeMultiplier={1} style={styles.words}>
        可用余额
      </Txt>
      <Txt size={12} tone={tone} figures lines={1} maxFontSizeMultiplier={1} style={styles.sum}>
        <Mark tone={strong ? 'primary' : tone} bold={strong}>
          {places === undefined ? auth.accountBalance : balanceText(auth.accountBalance, places)}
        </Mark>{' '}
        元
      </Txt>
      {refreshes ? (
        <RefreshSpinner
          initSpin={refreshes !== 'byTap'}
          size={14}
          color={onDark ? tones.white : undefined}
          onSpin={() => (auth.isLogin ? auth.refreshBalance() : undefined)}
        />
      ) : null}
    </View>
  );
});

const styles = StyleSheet.create({
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  words: { flexShrink: 1 },
  sum: { flexShrink: 0 },
});
