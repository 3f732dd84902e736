import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { navigate } from '@/app/navigation/navigation';
import { useReturn } from '@/app/navigation/useReturn';
import { useNewSession } from '@/app/navigation/useVisit';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { couponChoice, mayUseCoupons } from '@/promotions/couponChoiceStore';
import { hinted } from '@/ui/dialogs/hinted';
import { Row } from '@/ui/lists/Row';
import { Txt } from '@/ui/text/Txt';
import { rechargeFormStyles } from '../rechargeFormStyles';

/**
 * Shows once the amount makes a coupon usable, or nobody knows whether it does. An amount that is emptied to be typed anew
 * drops no choice.
 */
export const DepositCouponRow = observer(function DepositCouponRow(props: { amount: string; disabled: boolean }) {
  const { amount, disabled } = props;

  const { couponAmount } = chosenCoupon;
  const split = () => (amount === '' ? undefined : void couponChoice.filterList('recharge', Number(amount)));
  useEffect(split, [amount]);
  useReturn(split);
  useNewSession(() => couponChoice.getCouponList('recharge', Number(amount)));

  const isUnknown = couponChoice.isUnknown && amount !== '';
  if (!mayUseCoupons() || (couponChoice.couponList.length === 0 && !isUnknown)) return null;
  const text = isUnknown ? '加载失败' : couponAmount ? `优惠${couponAmount}元` : '选择';
  return (
    <Row
      title="优惠券"
      value={<Txt tone={couponAmount ? 'primary' : 'muted'}>{text}</Txt>}
      line={false}
      disabled={disabled}
      style={rechargeFormStyles.apart}
      onPress={() => (isUnknown ? hinted(couponChoice.load()) : navigate('CouponChoice'))}
    />
  );
});
