import { StyleSheet } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import type { PlacedOrder } from '../placedOrder';

/** Under a form whose amount has become too low for the coupon that was chosen at the cashier. */
export function LostCouponLine({ order, amount }: { order: PlacedOrder; amount: Figure }) {
  if (amount === '' || order.couponIdFor(amount) === order.couponId) return null;
  return (
    <Txt size={13} tone="primary" style={styles.line}>
      金额未达到优惠券的使用条件，本次不使用优惠券
    </Txt>
  );
}

const styles = StyleSheet.create({ line: { marginTop: space.small, marginHorizontal: space.regular } });
