import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { decimal, fixed } from '@/app/lib/money';
import { isOn } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { lotteryStores } from '@/lottery/stores';
import { AvailableBalance } from '@/lottery/widgets/AvailableBalance';
import { promotionStores } from '@/promotions/stores';
import { SmallButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { showToast } from '@/ui/dialogs/toast';
import { Icon } from '@/ui/pictures/Icon';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';

interface Props {
  lotteryId: number;
  /** Empties the slip. */
  reset: () => unknown;
  /** Bets it. */
  submit: () => Promise<void>;
}

/** The foot of the slip: the coupon, what it costs, what the player has, and the bet. */
export const BettingFooter = observer(function BettingFooter({ lotteryId, reset, submit }: Props) {
  const { auth, lottery } = useStores(lotteryStores);
  const { total, couponAmount, list, pending } = lottery.betting;
  const { couponSwitch } = auth.siteConfig;
  const cost = fixed(total.minus(decimal(couponAmount)));
  const hasCoupons = Number(couponSwitch) === 1 && !isOn(auth.user.blockList?.coupon);
  return (
    <>
      {hasCoupons ? <CouponRow lotteryId={lotteryId} /> : null}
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

const CouponRow = observer(function CouponRow({ lotteryId }: { lotteryId: number }) {
  const { auth, lottery, CouponChoice } = useStores(lotteryStores, promotionStores);
  const { couponAmount, total } = lottery.betting;
  const { userName } = auth.user;
  const amount = total.toNumber();
  // biome-ignore lint/correctness/useExhaustiveDependencies: another sum only splits the coupons anew, below
  useEffect(() => void CouponChoice.getCouponList('digital', amount, lotteryId), [CouponChoice, lotteryId, userName]);
  useEffect(() => CouponChoice.filterList('digital', amount, lotteryId), [CouponChoice, amount, lotteryId]);

  return (
    <Press feedback="tint" style={styles.coupon} onPress={() => navigate('CouponChoice', { fromPage: 'digital' })}>
      <Txt>优惠券</Txt>
      <View style={styles.choice}>
        <Txt tone={couponAmount ? 'primary' : 'muted'}>
          {couponAmount ? `已优惠￥${couponAmount}` : `${CouponChoice.couponList.length}张可用`}
        </Txt>
        <Icon name="ellipsis" size={18} color={tones.quiet} />
      </View>
    </Press>
  );
});

const styles = StyleSheet.create({
  coupon: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  choice: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  bar: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.regular },
  button: { width: 60, minWidth: 60, paddingHorizontal: 0 },
  money: { flex: 1, alignItems: 'center', gap: 2, paddingHorizontal: space.tiny },
});
