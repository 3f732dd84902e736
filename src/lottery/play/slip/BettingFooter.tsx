/*
 * Shows the sum to pay between a button that empties the slip and one that bets it, with the
 * coupon row above. The figures and the pending state come from the betting store, while both
 * actions are handed in by the screen. While a bet is pending, both buttons show it.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { lotteryStores } from '@/lottery/stores';
import { AvailableBalance } from '@/lottery/widgets/AvailableBalance';
import { CouponRow } from '@/promotions/CouponRow';
import { SmallButton } from '@/ui/controls/buttons';
import { showToast } from '@/ui/dialogs/toast';
import { Mark, Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';

/**
 * The footer checks only for an empty slip, and only before a bet: it then shows a toast instead
 * of calling submit. Reset is called in either case.
 */
interface Props {
  lotteryId: number;
  /** Empties the slip. */
  reset: () => unknown;
  /** Bets it. */
  submit: () => Promise<void>;
}

/** The foot of the slip: the coupon, what it costs, what the player has, and the bet. */
export const BettingFooter = observer(function BettingFooter({ lotteryId, reset, submit }: Props) {
  const { lottery } = useStores(lotteryStores);
  // The coupon row is given the total, while the player reads what is to pay.
  const { total, toPay, list, pending } = lottery.betting;
  // Formatted once, because its length also picks the type size: 10 characters still show at 18,
  // 11 drop to 14 to fit between the buttons.
  const cost = fixed(toPay);
  return (
    <>
      <CouponRow scene="digital" amount={total.toNumber()} id={lotteryId} />
      <View style={styles.bar}>
        <SmallButton outline text="清空" busy={pending} style={styles.button} onPress={reset} />
        <View style={styles.money}>
          <Txt size={15} figures lines={1}>
            合计{' '}
            <Mark size={cost.length > 10 ? 14 : 18} tone="primary" bold>
              {cost}
            </Mark>{' '}
            元
          </Txt>
          <AvailableBalance places={2} refreshes />
        </View>
        <SmallButton
          text="投注"
          loading={pending}
          style={styles.button}
          onPress={() => (list.length ? submit() : showToast('没有投注单，请先下注'))}
        />
      </View>
    </>
  );
});

const styles = StyleSheet.create({
  bar: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.regular },
  button: { width: 60, minWidth: 60, paddingHorizontal: 0 },
  money: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: space.tiny },
});
