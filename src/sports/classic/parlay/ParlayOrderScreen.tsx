import { useIsFocused, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { latest } from '@/app/lib/latest';
import { useStores } from '@/app/lib/stores';
import { closeCard, goBack } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { chosenCoupon } from '@/app/session/chosenCoupon';
import { Countdown } from '@/sports/shared/countdown';
import { RefreshCountdown } from '@/sports/shared/RefreshCountdown';
import { Press } from '@/ui/controls/Press';
import { showConfirm } from '@/ui/dialogs/alerts';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { PARLAY } from '../records';
import type { SportBet } from '../slip/placeBet';
import { FollowBetSlip, SportBetSlip } from '../slip/SportBetSlip';
import { classicSportStores } from '../stores';
import { fetchPlayOrderInfo, followedBet } from './legs';
import { Ticket } from './Ticket';

const REFRESH_SECONDS = 10;

/** "综合过关" and "跟单详情": the legs of a bet under moving prices, before it is placed. */
export const ParlayOrderScreen = observer(function ParlayOrderScreen() {
  const { isFollow, ...sport } = useParams('ParlayOrder');
  const { sportBet } = useStores(classicSportStores);
  const [bet] = useState<SportBet>(() =>
    isFollow
      ? followedBet(sportBet.followed ?? { order: {}, hallId: '' }, sport.id)
      : { slip: sportBet, sportId: sport.id, eventType: PARLAY },
  );
  const countdown = useOddsRefresh(bet, sport.engName);
  useCloseWhen(bet.slip.isEmpty);

  useEffect(() => {
    if (!isFollow) return;
    // A coupon is chosen for one bet: neither another's comes in, nor does this one's go out.
    chosenCoupon.clear();
    return () => {
      chosenCoupon.clear();
      sportBet.follow(undefined);
    };
  }, [isFollow, sportBet]);

  async function clearAll() {
    if (await showConfirm({ title: '确定清空所有选项？' })) sportBet.clearBetInfo();
  }

  const header = (
    <PageHeader
      headerTitle={isFollow ? '跟单详情' : '综合过关'}
      headerRight={() => <RefreshCountdown countdown={countdown} />}
    />
  );
  return (
    <Screen header={header} scroll={false}>
      <ScrollView style={styles.fill} contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        {isFollow ? null : (
          <View style={styles.actions}>
            <Action icon="circle-plus" text="添加赛事" onPress={goBack} />
            <Action icon="trash" text="清空重选" onPress={clearAll} />
          </View>
        )}
        <Ticket slip={bet.slip} />
      </ScrollView>
      {isFollow ? <FollowBetSlip bet={bet} /> : <SportBetSlip sport={sport} eventType={PARLAY} inParlay />}
    </Screen>
  );
});

function useOddsRefresh(bet: SportBet, sportType = ''): Countdown {
  const [requests] = useState(latest);
  const refresh = () => fetchPlayOrderInfo(bet, sportType, requests.start());
  const [countdown] = useState(() => new Countdown(() => REFRESH_SECONDS, refresh));
  useEffect(() => {
    countdown.startRefresh();
    return () => {
      countdown.pauseRefresh();
      requests.drop();
    };
  }, [countdown, requests]);
  return countdown;
}

/** What lies over the screen isn't closed with it: it goes when it shows again. */
function useCloseWhen(isOver: boolean) {
  const { key } = useRoute();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isOver && isFocused) closeCard(key);
  }, [isOver, isFocused, key]);
}

const Action = ({ icon, text, onPress }: { icon: IconName; text: string; onPress: () => unknown }) => (
  <Press feedback="tint" style={styles.action} onPress={onPress}>
    <Icon name={icon} size={16} color={tones.muted} />
    <Txt>{text}</Txt>
  </Press>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { gap: 12, paddingVertical: 12, paddingHorizontal: space.regular },
  actions: { flexDirection: 'row', gap: space.small },
  action: {
    flex: 1,
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.tiny,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.field,
    backgroundColor: surfaces.card,
  },
});
