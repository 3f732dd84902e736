import { ScrollView, StyleSheet, View } from 'react-native';
import type { Coupon } from '@/app/lib/records';
import { useViewport } from '@/platform/viewport';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { openDialog } from '@/ui/dialogs/dialogStack';
import { Card } from '@/ui/screen/Card';
import { DashLine } from '@/ui/screen/DashLine';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import { RedGround } from '../shared/RedGround';
import { purposeName, terminalName, thresholdText } from './couponTerms';

/** All about one coupon, over the whole window. True when the player wants to use it now. */
export const showCouponDetail = (coupon: Coupon, isUsable: boolean) =>
  openDialog<boolean>({
    slot: 'modal',
    label: coupon.name,
    otherwise: false,
    closesByKeys: true,
    render: (answer) => <CouponDetail coupon={coupon} isUsable={isUsable} answer={answer} />,
  });

interface Props {
  coupon: Coupon;
  isUsable: boolean;
  answer: (usesIt: boolean) => unknown;
}

function CouponDetail({ coupon, isUsable, answer }: Props) {
  const { width } = useViewport();
  const terms = [
    ['适用平台：', terminalName(coupon)],
    ['使用节点：', purposeName(coupon)],
    ['使用场景：', coupon.useCats],
    ['有效期至：', coupon.validTime],
    ['详细说明：', coupon.detail],
  ] as const;
  return (
    <RedGround style={[styles.ground, { width }]}>
      <PageHeader isAlphaZero onPressBack={() => answer(false)} />
      <ScrollView contentContainerStyle={styles.room}>
        <Card style={styles.card}>
          <View style={styles.value}>
            <Txt size={16} bold center>
              {coupon.name}
            </Txt>
            <Txt size={30} bold figures center tone={isUsable ? 'primary' : 'muted'}>
              ￥{coupon.amount}
            </Txt>
            <Txt tone="muted" center>
              {thresholdText(coupon)}
            </Txt>
          </View>
          <DashLine />
          <View style={styles.terms}>
            {terms.map(([label, value]) => (
              <View key={label} style={styles.term}>
                <Txt tone="muted">{label}</Txt>
                <Txt lines={6} style={styles.text}>
                  {String(value ?? '')}
                </Txt>
              </View>
            ))}
          </View>
          {isUsable ? <PrimaryButton text="立即使用" onPress={() => answer(true)} /> : null}
        </Card>
      </ScrollView>
    </RedGround>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  room: { paddingVertical: space.large },
  card: { minHeight: 435 },
  value: { gap: space.small, paddingTop: space.small, paddingBottom: space.medium },
  terms: { flexGrow: 1, gap: space.small, paddingVertical: space.medium },
  term: { flexDirection: 'row' },
  text: { flex: 1 },
});
