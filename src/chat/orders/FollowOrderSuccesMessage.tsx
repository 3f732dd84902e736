import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useViewport } from '@/platform/viewport';
import { Divider } from '@/ui/screen/Card';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import { botLabel, shownName } from '../names';
import type { FollowResult } from '../records';
import { chatStores } from '../stores';
import { LotteryPicture, NameAndIssue, OrderLines, SumLine } from './orderLines';

interface Props {
  orderInfo: FollowResult;
  /** Login name; empty when the server hasn't said who it was. */
  follower: string;
}

/** Tells the room that somebody has followed a shared lottery order. */
export const FollowOrderSuccesMessage = observer(function FollowOrderSuccesMessage({ orderInfo, follower }: Props) {
  const { isAdmin, bots } = useStores(chatStores).InteractiveMsg;
  const { playerName, lotteryIcon, betAmount = '' } = orderInfo;
  // Above the bubble stands the follower, and the label would pass for his.
  const label = follower && follower !== playerName ? botLabel(bots, playerName) : '';
  return (
    <View style={[styles.card, { width: useViewport().width / 1.6 }]}>
      <OrderLines picture={<LotteryPicture uri={lotteryIcon} />}>
        <Txt size={13} bold>
          {shownName(playerName, isAdmin)}
          {label}分享的数字彩注单
        </Txt>
        <NameAndIssue order={orderInfo} />
      </OrderLines>
      <Divider />
      <SumLine sum={`￥${betAmount}`}>我已跟投</SumLine>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { maxWidth: '100%', gap: 8, padding: space.small, borderRadius: corners.card, backgroundColor: surfaces.card },
});
