/*
 * Shows the bets that can be shared, one component for lottery and one for sports. Each refreshes
 * its list in the `OrderShare` store when it mounts and turns the rows into `ShareCard`s. A card's
 * buttons open the order's details or call the parent's `shareOrder`; the same callback is put
 * into `orderDetail` first, so both ways end in one function.
 */
import { reaction } from 'mobx';
import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { openCard } from '@/app/navigation/navigation';
import { orderDetail } from '@/orders/details/orderDetailStore';
import { CardButtons } from '@/ui/dialogs/DialogCard';
import { PagedListView } from '@/ui/lists/PagedListView';
import { Divider } from '@/ui/screen/Card';
import { Mark } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { chatStores } from '../stores';
import { Line, LotteryPicture, Medal, SumLine } from './orderLines';
import type { BetListLotteryRow, BetListSportsRow } from './orderShareStore';
import { isParlay, issueText, marketText, parlayTexts } from './orderTexts';

interface Props {
  /**
   * Asks for the order number alone, so lottery and sports rows both fit.
   */
  shareOrder: (order: { orderNo: string }) => Promise<void>;
}

export function DigitalShareList({ shareOrder }: Props) {
  const { digitalOrderList, getDigitalOrderList } = useStores(chatStores).OrderShare;
  // The disposer of `reaction` is returned as the effect's cleanup; without it the store would go
  // on refreshing for an unmounted list. A reaction skips the value it starts with, so an earlier
  // take-back causes no second fetch, and the truth test skips a reset to nothing.
  useEffect(() => {
    void getDigitalOrderList();
    // A bet can be taken back from its details.
    return reaction(
      () => orderDetail.lastTakeBack,
      (takeBack) => takeBack && getDigitalOrderList(),
    );
  }, [getDigitalOrderList]);
  // The callback has to be in `orderDetail` before the card opens, since the route params carry
  // only the id and the origin.
  const showDetail = (item: BetListLotteryRow) => {
    orderDetail.setSharing({ shareOrder });
    openCard('DigitalOrderDetail', { id: item.id, fromInteractionLobby: true });
  };

  const row = (order: BetListLotteryRow) => (
    <ShareCard
      picture={<LotteryPicture uri={order.lotteryIcon} size={20} />}
      title={order.lotteryName}
      amount={order.betAmount}
      onDetail={() => showDetail(order)}
      onShare={() => shareOrder(order)}
    >
      <Line>{issueText(order)}</Line>
      <Line>{order.playName}</Line>
      <Line>
        投注号码 <Mark tone="primary">{order.betContent}</Mark>
      </Line>
      <Line>投注时间 {order.betTime}</Line>
    </ShareCard>
  );
  return <PagedListView list={digitalOrderList} rowKey={keyOf} renderRow={row} contentStyle={styles.list} />;
}

export function SportShareList({ shareOrder }: Props) {
  const { sportOrderList, getSportOrderList } = useStores(chatStores).OrderShare;
  // `void` drops the promise: React takes whatever an effect returns for its cleanup and expects a
  // function or nothing.
  useEffect(() => void getSportOrderList(), [getSportOrderList]);
  // The row itself goes along with the callback here, while the lottery list hands over the
  // callback alone.
  const showDetail = (item: BetListSportsRow) => {
    const { id: rowId, playType, betNum } = item;
    orderDetail.setSharing({ shareOrder, item });
    openCard('SportOrderDetail', { rowId, playType, betNum, fromInteractionLobby: true });
  };

  const row = (order: BetListSportsRow) => {
    const { homeName = '', guestName = '' } = order;
    const { kind, matches } = parlayTexts(order);
    // An outright bet is titled by its match and has neither picture nor sum. Of the others, a
    // `betNum` of 3 takes the parlay title and 1 takes the two teams. A missing `betNum` becomes
    // NaN, which isn't above 1, so such a bet counts as single.
    const head =
      order.playType === 'outright'
        ? { title: order.matchName }
        : {
            picture: <Medal size={20} />,
            title: isParlay(order) ? kind : `${homeName}VS${guestName}`,
            amount: order.betAmount,
          };
    return (
      <ShareCard {...head} onDetail={() => showDetail(order)} onShare={() => shareOrder(order)}>
        {isParlay(order) ? (
          <>
            <Line>综合过关</Line>
            <Line>{matches}</Line>
          </>
        ) : (
          <>
            <Line>{marketText(order)}</Line>
            <Line>
              {order.betInfoString} @<Mark tone="primary">{order.odds}</Mark>
            </Line>
            <Line>比赛时间 {order.beginTime}</Line>
          </>
        )}
      </ShareCard>
    );
  };
  return <PagedListView list={sportOrderList} rowKey={keyOf} renderRow={row} contentStyle={styles.list} />;
}

/**
 * Only a null or undefined id falls back to the position: the row at 4 then gets `place 4`, while
 * an id of 0 stays 0. The word keeps a position from colliding with a numeric id.
 */
const keyOf = ({ id }: { id: number }, place: number) => id ?? `place ${place}`;

interface CardProps {
  picture?: ReactNode;
  title?: string;
  amount?: number | string;
  onDetail: () => void;
  onShare: () => Promise<void>;
  children: ReactNode;
}

/**
 * Only an undefined `amount` leaves the sum out; 0 is still shown as `¥0`. `onShare` is passed on
 * unwrapped, so its promise reaches `CardButtons`.
 */
function ShareCard({ picture, title, amount, onDetail, onShare, children }: CardProps) {
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        {picture}
        <SumLine sum={amount === undefined ? undefined : `¥${amount}`}>
          <Mark size={15}>{title}</Mark>
        </SumLine>
      </View>
      <Divider />
      <View style={styles.body}>{children}</View>
      <CardButtons
        height={44}
        line={surfaces.line}
        buttons={[
          { text: '注单详情', style: styles.plain, onPress: onDetail },
          { text: '立即分享', onPress: onShare },
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { padding: space.small, paddingTop: 0 },
  card: { marginTop: space.small, overflow: 'hidden', borderRadius: corners.card, backgroundColor: surfaces.card },
  head: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: space.regular },
  body: { gap: 4, paddingVertical: space.small, paddingHorizontal: space.regular },
  plain: { color: tones.main },
});
