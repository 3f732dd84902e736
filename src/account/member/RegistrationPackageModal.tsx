import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { Coupon } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { CouponTicket } from '@/promotions/coupons/CouponTicket';
import { Press } from '@/ui/controls/Press';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { CardHead, DialogCard } from '@/ui/dialogs/DialogCard';
import { closeDialog, openDialog } from '@/ui/dialogs/dialogStack';
import { Icon } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

/** Shows the coupons that came with the registration for as long as it is mounted, until somebody closes it. */
export function RegistrationPackageModal() {
  const { Coupon: coupons } = useStores();

  useEffect(() => {
    let isHere = true;
    const [first, second] = coupons.signUpCouponList;
    void showPackage([first, second].filter((coupon) => coupon !== undefined)).then((wantsToSee) => {
      if (!isHere) return;
      coupons.toggleRegistrationPackage();
      coupons.setSignPackage([]);
      if (wantsToSee) navigate('CouponPage');
    });
    return () => {
      isHere = false;
      closeDialog('popup');
    };
  }, [coupons]);
  return null;
}

const showPackage = (granted: Coupon[]) =>
  openDialog<boolean>({
    slot: 'popup',
    label: '新人大礼包',
    dim: 0.4,
    otherwise: false,
    onTapOutside: 'close',
    render: (answer) => (
      <>
        <DialogCard width={320} contentStyle={styles.content}>
          <CardHead icon="gift" style={styles.head} />
          {granted.map((coupon) => (
            <CouponTicket key={coupon.id} brief coupon={coupon} style={styles.coupon} />
          ))}
          <Txt size={18} center style={styles.won}>
            恭喜您获得
            <Mark tone="primary">新人大礼包</Mark>
          </Txt>
          <Txt size={13} tone="muted" center>
            更多优惠请查看我的优惠券
          </Txt>
          <PrimaryButton text="立即查看" style={styles.button} onPress={() => answer(true)} />
        </DialogCard>
        <Press label="关闭" style={styles.close} onPress={() => answer(false)}>
          <Icon name="circle-x" size={32} color={tones.white} />
        </Press>
      </>
    ),
  });

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingBottom: space.medium },
  head: { marginBottom: space.small },
  coupon: { alignSelf: 'stretch', marginTop: space.small, marginHorizontal: space.regular },
  won: { marginTop: space.medium, marginBottom: space.tiny },
  button: { width: 175, marginTop: space.regular },
  close: { marginTop: space.regular, alignSelf: 'center' },
});
