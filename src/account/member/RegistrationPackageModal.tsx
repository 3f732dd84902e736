/*
 * Opens a gift dialog when mounted and closes it when unmounted, rendering nothing itself. Once
 * somebody has closed it, the store's package is cleared, and the coupon page follows if that was
 * asked for.
 */
import { useEffect } from 'react';
import type { Coupon } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { showCouponGifts } from '@/promotions/coupons/giftBox';
import { closeDialog } from '@/ui/dialogs/dialogStack';
import { Mark, Txt } from '@/ui/text/Txt';

/** Shows the coupons that came with the registration for as long as it is mounted, until somebody closes it. */
export function RegistrationPackageModal() {
  const { Coupon: coupons } = useStores();

  useEffect(() => {
    let isHere = true;
    // Takes two coupons at most; with a single one `second` is undefined and the filter drops it.
    const [first, second] = coupons.signUpCouponList;
    void showPackage([first, second].filter((coupon) => coupon !== undefined)).then((wantsToSee) => {
      // When the cleanup closed the dialog, the store stays as it is and nothing navigates.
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

const showPackage = (gifts: Coupon[]) =>
  showCouponGifts({
    slot: 'popup',
    label: '新人大礼包',
    gifts,
    words: (
      <>
        <Txt size={18} center>
          恭喜您获得
          <Mark tone="primary">新人大礼包</Mark>
        </Txt>
        <Txt size={13} tone="muted" center>
          更多优惠请查看我的优惠券
        </Txt>
      </>
    ),
  });
