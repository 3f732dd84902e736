import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate, watchTop } from '@/app/navigation/navigation';
import { useVisit } from '@/app/navigation/useVisit';
import { SignedIn } from '@/app/session/SignedIn';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { Disc } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { Card } from '@/ui/screen/Card';
import { FailedView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { Colors } from '@/ui/tokens/palette';
import { type CouponGift, leastSum } from '../coupons/couponTerms';
import { showCouponGifts } from '../coupons/giftBox';
import { RedGround } from '../shared/RedGround';
import { promotionStores } from '../stores';
import { signIns } from './attendanceStore';

const DAYS = [
  [1, 2, 3, 4],
  [5, 6, 7, 8],
];
const NOTICE_MS = 1200;

/** Once a day the player signs in here, and may win coupons by it. */
export const AttendanceScreen = () => (
  <SignedIn title="每日签到">
    <SignInPage />
  </SignedIn>
);

const SignInPage = observer(function SignInPage() {
  const { Attendance, Coupon } = useStores(promotionStores);
  useVisit(() => Promise.all([Attendance.checkSign(), Coupon.getCouponHint()]));

  const [saysSigned, setSaysSigned] = useState(false);
  useEffect(() => {
    const timer = saysSigned ? setTimeout(() => setSaysSigned(false), NOTICE_MS) : undefined;
    return () => clearTimeout(timer);
  }, [saysSigned]);

  async function signIn() {
    const isOnTop = watchTop();
    const { won, wasSigned } = await Attendance.signIn();
    if (!isOnTop()) return;
    setSaysSigned(wasSigned);
    if (won.length > 0 && (await showReward(won))) navigate('CouponPage');
  }

  return (
    <RedGround style={styles.fill}>
      <Screen header={<PageHeader isAlphaZero />} backgroundColor="transparent" style={styles.page}>
        <Card style={styles.panel}>
          <Disc icon="calendar-check" size={64} color={surfaces.iconTint} iconColor={tones.primary} />
          <Txt size={24} bold role="heading">
            签到领奖励
          </Txt>
          <Txt tone="muted" center>
            每天连续签到可以获得更高的奖励哦
          </Txt>
          <PrimaryButton
            text={Attendance.signedIn ? '今日已签到' : '立即签到'}
            loading={signIns.isOut}
            style={styles.button}
            onPress={signIn}
          />
        </Card>
        <Card style={styles.block}>
          {Attendance.status === 'failed' ? (
            <FailedView onRetry={() => Attendance.checkSign()} />
          ) : (
            DAYS.map((row) => (
              <View key={row[0]} style={styles.days}>
                {row.map((day) => (
                  <Day key={day} day={day} isSigned={day <= Attendance.signInDay} />
                ))}
              </View>
            ))
          )}
        </Card>
        {Coupon.signInHint ? (
          <Card style={styles.block}>
            <Txt size={15} bold role="heading">
              温馨提示
            </Txt>
            <Txt tone="muted">{Coupon.signInHint}</Txt>
          </Card>
        ) : null}
      </Screen>
      {saysSigned ? <SignedAlready /> : null}
    </RedGround>
  );
});

const Day = ({ day, isSigned }: { day: number; isSigned: boolean }) => (
  <View style={styles.day}>
    <Txt size={13} tone={isSigned ? 'white' : 'faint'} center style={[styles.dayHead, isSigned && styles.signed]}>
      {isSigned ? '已签到' : '待签到'}
    </Txt>
    <Icon name="circle-dollar-sign" size={28} color={isSigned ? Colors.vipDownGold : surfaces.arrow} />
    <Txt size={13}>第{day}天</Txt>
  </View>
);

const SignedAlready = () => (
  <View style={styles.over}>
    <View role="alert" style={styles.notice}>
      <Icon name="circle-dollar-sign" size={93} line={3} color={Colors.vipDownGold} />
      <Txt tone="white" center>
        今天已经签到了，明天再来吧
      </Txt>
    </View>
  </View>
);

const showReward = (gifts: CouponGift[]) =>
  showCouponGifts({
    slot: 'modal',
    label: '签到成功',
    gifts,
    head: (
      <Txt size={24} bold tone="white">
        签到成功
      </Txt>
    ),
    words: gifts.map((gift, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they come without an id
      <Txt key={place} center>
        恭喜您获得
        <Mark tone="primary">
          满{leastSum(gift)}减{gift.amount}
        </Mark>
        的红包
      </Txt>
    )),
  });

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { gap: space.small, paddingBottom: space.large },
  panel: { alignItems: 'center', gap: space.tiny, paddingVertical: space.medium },
  button: { width: 175, marginTop: space.small },
  block: { gap: space.small },
  days: { flexDirection: 'row', gap: space.small },
  day: {
    flex: 1,
    alignItems: 'center',
    gap: space.tiny,
    paddingBottom: space.tiny,
    overflow: 'hidden',
    borderRadius: corners.field,
    backgroundColor: surfaces.page,
  },
  dayHead: { alignSelf: 'stretch', paddingVertical: 3, backgroundColor: surfaces.line },
  signed: { backgroundColor: Colors.vipDownGold },
  over: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', pointerEvents: 'none' },
  notice: {
    width: 225,
    height: 190,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.regular,
    borderRadius: corners.card,
    backgroundColor: 'rgba(0, 0, 0, .8)',
  },
});
