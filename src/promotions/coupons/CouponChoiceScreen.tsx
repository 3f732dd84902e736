/*
 * Lets the user pick a coupon for a bet or a deposit. The `CouponChoice` store supplies two lists,
 * one for each tab, while the choice itself lives in `chosenCoupon`, outside that store. Pressing
 * a usable ticket writes there directly, and its mark follows from the same place. So the button
 * in the footer has nothing to save and only goes back.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import type { Coupon } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { goBack } from '@/app/navigation/navigation';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { Press } from '@/ui/controls/Press';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { Icon } from '@/ui/pictures/Icon';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Screen } from '@/ui/screen/Screen';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { promotionStores } from '../stores';
import { CouponsHeader } from './CouponsHeader';
import { CouponTicket } from './CouponTicket';

const tabs = [
  { key: 'available', title: '可用优惠券' },
  { key: 'unavailable', title: '不可用优惠券' },
];

/** Shows the coupons as its opener has split them. A choice takes effect at once. */
export const CouponChoiceScreen = observer(function CouponChoiceScreen() {
  // A failed reload doesn't replace tickets that are still there from an earlier one, because
  // `isUnknown` also asks for an empty list. `load` takes `quiet` as its first argument, so the
  // retry calls it through a function that passes nothing on.
  const { isUnknown, load } = useStores(promotionStores).CouponChoice;
  const [tab, setTab] = useState('available');
  return (
    <Screen
      scroll={false}
      header={<CouponsHeader />}
      state={isUnknown ? 'failed' : undefined}
      onRetry={() => load()}
      footer={
        <View style={styles.footer}>
          <PrimaryButton text="确定" onPress={goBack} />
        </View>
      }
    >
      <SwipeTabs
        tabs={tabs}
        value={tab}
        onChange={setTab}
        page={(key) => <CouponChoiceList usable={key === 'available'} />}
      />
    </Screen>
  );
});

/**
 * Serves both tabs. Only the usable half can be pressed and carries a mark; the other shows plain
 * grey tickets, so that an unfit coupon can't be chosen here.
 */
const CouponChoiceList = observer(function CouponChoiceList({ usable }: { usable: boolean }) {
  const { couponList, couponUnList } = useStores(promotionStores).CouponChoice;
  return (
    <FlatList
      data={usable ? couponList : couponUnList}
      keyExtractor={({ id }) => String(id)}
      contentContainerStyle={styles.list}
      ListEmptyComponent={<EmptyView text="无可用优惠券" />}
      renderItem={({ item }) => (usable ? <UsableCoupon coupon={item} /> : <CouponTicket grey coupon={item} />)}
    />
  );
});

const UsableCoupon = observer(function UsableCoupon({ coupon }: { coupon: Coupon }) {
  const { id, amount, thresholdAmount = '' } = coupon;
  // Compared as text, as the store does it, so that an id of 7 and one of "7" count as the same
  // coupon.
  const isChosen = String(id) === String(chosenCoupon.couponId);
  // A second press takes the choice back. The amount and the threshold go along with the id
  // because the store's `filterList` tests them against a new amount: with a threshold of 100, a
  // bet lowered to 80 drops the coupon.
  const toggle = () => (isChosen ? chosenCoupon.clear() : chosenCoupon.setCouponId(id, amount, thresholdAmount));
  const mark = (
    <Icon name={isChosen ? 'circle-check' : 'circle'} size={22} color={isChosen ? tones.primary : surfaces.arrow} />
  );
  // The press belongs to the whole ticket, and the mark is only a picture of the state.
  // `aria-checked` tells the same to a screen reader.
  return (
    <Press role="checkbox" aria-checked={isChosen} feedback="none" onPress={toggle}>
      <CouponTicket coupon={coupon} end={mark} />
    </Press>
  );
});

const styles = StyleSheet.create({
  list: { gap: space.small, padding: space.regular },
  footer: { paddingVertical: space.small, paddingHorizontal: space.regular },
});
