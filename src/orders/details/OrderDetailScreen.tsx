/*
 * Shows whichever order the store already holds, either as a lottery page or as a flat sports
 * order, depending on the route's `species`. It starts no load itself: the lottery branch hands
 * its id to LotteryOrderPage, and the sports branch draws straight from the store. The caller has
 * to start the load, before or after opening this screen.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { asList } from '@/app/lib/asList';
import { useStores } from '@/app/lib/stores';
import { makeLotteryPage, openCard } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { type DetailLine, DetailLines } from '@/ui/lists/DetailLines';
import { Card } from '@/ui/screen/Card';
import { DashLine } from '@/ui/screen/DashLine';
import { Screen } from '@/ui/screen/Screen';
import { space } from '@/ui/tokens/look';
import { orderStores } from '../stores';
import { FlatOrderHeader, ParlayLeg, Pick } from './flatOrderParts';
import { LotteryOrderPage } from './LotteryOrderPage';
import { type DisplayRow, partsOf } from './orderRows';

/** The lottery order or the flat sports order that was loaded last. */
export const OrderDetailScreen = observer(function OrderDetailScreen() {
  const { orderDetail } = useStores(orderStores);
  const { species } = useParams('OrderDetail');
  const { sportsHeaderDeta: order, sportsDetailTop, sportsDetailBtm, orderId, loading } = orderDetail;
  // A copy, because the store's orderId turns undefined whenever the order is loaded again or
  // dropped after a failed take-back. Following it directly would tear down LotteryOrderPage in
  // the middle of that.
  const [id, setId] = useState(orderId);
  // Catches an id that arrives after opening. Setting state during render makes React render again
  // at once, and the test for undefined stops it from repeating.
  if (id === undefined && orderId !== undefined) setId(orderId);

  if (species !== 'sports' && id !== undefined) {
    return (
      <LotteryOrderPage
        id={id}
        startsLoaded
        actionFor={({ lotteryId }, categoryId) => ({
          text: '再来一注',
          onPress: () => openCard(makeLotteryPage(categoryId), { id: lotteryId, categoryId }),
        })}
      />
    );
  }
  if (species !== 'sports' || !order) return <Screen title="投注详情" state={loading ? 'loading' : 'empty'} />;

  // Three legs give the title "3串一". With none the title stays undefined, which makes the header
  // show the two teams instead.
  const legs = asList(order.betInfo);
  return (
    <Screen header={<FlatOrderHeader order={order} title={legs.length > 0 ? `${legs.length}串一` : undefined} />}>
      <Card style={{ marginVertical: space.small, paddingTop: space.tiny }}>
        {legs.length > 0 ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: a leg is its place
          legs.map((leg, place) => <ParlayLeg key={place} leg={leg} isLast={place === legs.length - 1} />)
        ) : (
          <>
            <DetailLines lines={sportsDetailTop.map(lineOf)} />
            <DashLine />
            <DetailLines lines={sportsDetailBtm.map(lineOf)} />
          </>
        )}
      </Card>
    </Screen>
  );
});

function lineOf(row: DisplayRow): DetailLine {
  const label = row.title;
  const parts = partsOf(row);
  // For the pick, the second part is the text and the third the odds; the first is not shown.
  if (label === '投注') return { label, value: <Pick right text={parts[1]} odds={parts[2]} /> };
  return { label, value: parts.join(label === '球队' ? '@' : ' ') };
}
