import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { CardHead, DialogCard } from '@/ui/dialogs/DialogCard';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { Icon } from '@/ui/pictures/Icon';
import { space, tones } from '@/ui/tokens/look';
import { CouponTicket } from './CouponTicket';
import type { CouponGift } from './couponTerms';

interface GiftBox {
  slot: 'popup' | 'modal';
  label: string;
  gifts: CouponGift[];
  /** On the red top, in place of a parcel. */
  head?: ReactNode;
  /** Under the coupons. */
  words: ReactNode;
}

/** Shows coupons that have just been given. True when the player wants to see them among his own. */
export const showCouponGifts = ({ slot, label, gifts, head, words }: GiftBox) =>
  openDialog<boolean>({
    slot,
    label,
    dim: 0.4,
    otherwise: false,
    onTapOutside: 'close',
    render: (answer) => (
      <>
        <DialogCard width={320} contentStyle={styles.content}>
          <CardHead icon={head ? undefined : 'gift'} style={styles.head}>
            {head}
          </CardHead>
          {gifts.map((gift, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: gifts may come without an id
            <CouponTicket key={place} brief coupon={gift} style={styles.coupon} />
          ))}
          <View style={styles.words}>{words}</View>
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
  words: { gap: space.tiny, marginTop: space.medium, marginHorizontal: space.regular },
  button: { width: 175, marginTop: space.regular },
  close: { marginTop: space.regular, alignSelf: 'center' },
});
