import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import type { PlacedOrder } from '../placedOrder';

/** Under a form that can't use the coupon chosen at the cashier: the amount has become too low, or it is gone. */
export const LostCouponLine = observer(function LostCouponLine(props: { order: PlacedOrder; amount: Figure }) {
  const { order, amount } = props;
  if (amount === '' || order.couponIdFor(amount) === order.couponId) return null;
  return (
    <Txt size={13} tone="primary" style={styles.line}>
      {order.isCouponLost ? '优惠券已不可用' : '金额未达到优惠券的使用条件'}，本次不使用优惠券
    </Txt>
  );
});

const styles = StyleSheet.create({ line: { marginTop: space.small, marginHorizontal: space.regular } });
