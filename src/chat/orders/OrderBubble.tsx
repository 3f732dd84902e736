import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { usePending } from '@/app/lib/usePending';
import { breakable } from '@/lottery/widgets/betNumbers';
import { LinearRadiusButton } from '@/ui/controls/PrimaryButton';
import { Divider } from '@/ui/screen/Card';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import type { LotteryOrder, SportOrder } from '../records';
import { Line, LotteryPicture, Medal, NameAndIssue, OrderLines, SumLine } from './orderLines';
import { isParlay, marketText, parlayTexts } from './orderTexts';

interface Props<Order> {
  order: Order;
  toFollowOrder: (order: Order) => unknown;
}

export function LotteryOrderBubble(props: Props<LotteryOrder>) {
  const { order } = props;
  return (
    <OrderBubble {...props} title="发起一个数字彩跟投" picture={<LotteryPicture uri={order.lotteryIcon} size={40} />}>
      <NameAndIssue order={order} />
      <Line>{order.playName}</Line>
      <Line lines={2}>选号 {breakable(order.betContent)}</Line>
    </OrderBubble>
  );
}

export function SportOrderBubble(props: Props<SportOrder>) {
  const { order } = props;
  const { matchName, sportName = '', team = '', odds = '' } = order;
  const { kind, matches } = parlayTexts(order);
  const [first, second, third] = isParlay(order)
    ? ['综合过关', kind, matches]
    : [matchName, `${sportName}-${marketText(order)}`, `${team} @${odds}`];
  return (
    <OrderBubble {...props} title="发起一个体彩跟投" picture={<Medal size={40} />}>
      <Txt size={13} lines={1} ellipsizeMode="middle">
        {first}
      </Txt>
      <Line>{second}</Line>
      <Line lines={2}>{third}</Line>
    </OrderBubble>
  );
}

interface CardProps<Order> extends Props<Order> {
  title: string;
  picture: ReactNode;
  children: ReactNode;
}

/** An order that somebody has shared, with the button that follows it. */
function OrderBubble<Order extends LotteryOrder | SportOrder>(props: CardProps<Order>) {
  const { order, toFollowOrder, title, picture, children } = props;
  const [follow, isFollowing] = usePending(async () => toFollowOrder(order));
  return (
    <View style={styles.card}>
      <SumLine sum={`¥${order.betAmount ?? ''}`}>{title}</SumLine>
      <Divider />
      <OrderLines picture={picture}>{children}</OrderLines>
      <LinearRadiusButton
        text="跟投"
        colorOne={tones.primary}
        colorTwo="#fa6e0b"
        btnStyle={styles.button}
        textStyle={styles.buttonText}
        loading={isFollowing}
        onPress={follow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: 270,
    maxWidth: '100%',
    gap: 8,
    padding: space.small,
    borderRadius: corners.card,
    backgroundColor: surfaces.card,
  },
  button: { borderRadius: corners.field },
  buttonText: { fontSize: 15 },
});
