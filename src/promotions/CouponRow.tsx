import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useReturn } from '@/app/navigation/useReturn';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { tellRefusal } from '@/app/session/tellRefusal';
import { Press } from '@/ui/controls/Press';
import { hinted } from '@/ui/dialogs/hinted';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, tones } from '@/ui/tokens/look';
import { type CouponUse, couponChoice, mayUseCoupons } from './couponChoiceStore';

interface Props extends CouponUse {
  /** White on a dark slip. */
  onDark?: boolean;
  /** Also where the site has switched coupons off. */
  onEverySite?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The line of a slip that tells of coupons and opens their picker. Nothing where the player may use none. */
export const CouponRow = observer(function CouponRow(props: Props) {
  return mayUseCoupons(props.onEverySite) ? <Offer {...props} /> : null;
});

const loadAgain = async () => tellRefusal(await hinted(couponChoice.load()));

const Offer = observer(function Offer({ scene, amount, id, onDark, style }: Props) {
  const { userName } = useStores().auth.user;
  const { couponAmount } = chosenCoupon;
  const { isUnknown, couponList } = couponChoice;
  // Quietly: a slip that comes back after a lost bet must not put a toast in the place of that news.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another sum only splits the coupons anew, below
  useEffect(() => void couponChoice.getCouponList(scene, amount, id, true), [scene, id, userName]);
  useEffect(() => couponChoice.filterList(scene, amount, id), [scene, amount, id]);
  // Another screen may have split them for its own use meanwhile.
  useReturn(() => void couponChoice.filterList(scene, amount, id));

  return (
    <Press
      feedback={onDark ? 'fade' : 'tint'}
      style={[styles.row, style]}
      onPress={() => (isUnknown ? loadAgain() : navigate('CouponChoice', { fromPage: scene }))}
    >
      <Txt tone={onDark ? 'white' : 'main'}>优惠券</Txt>
      <View style={styles.choice}>
        <Txt tone={onDark ? 'white' : couponAmount ? 'primary' : 'muted'}>
          {couponAmount ? `已优惠￥${couponAmount}` : isUnknown ? '加载失败，点击重试' : `${couponList.length}张可用`}
        </Txt>
        <Icon name="ellipsis" size={18} color={onDark ? tones.white : tones.quiet} />
      </View>
    </Press>
  );
});

const styles = StyleSheet.create({
  row: {
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  choice: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
});
