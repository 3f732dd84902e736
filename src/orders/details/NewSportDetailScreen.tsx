/*
 * Shows a sports order with its outcome, its basic facts and a block for each leg, and offers to
 * open the same sport again. The order is loaded into the orderDetail store, whose displayData
 * carries the order, its first game and the sport's game info. Summary turns status and bonus into
 * the amount on top; Facts lists stake, time and number, then hands the legs one by one to Leg. A
 * missing value mostly shows as "/", so that its line keeps its place.
 */
import { observer } from 'mobx-react-lite';
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { STATUS } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { decimal } from '@/app/lib/money';
import { secondsToMs } from '@/app/lib/serverTime';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import type { SportType } from '@/results/resultStore';
import { DetailLines } from '@/ui/lists/DetailLines';
import { Rings } from '@/ui/pictures/Rings';
import { Card, Divider } from '@/ui/screen/Card';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Mark, Txt } from '@/ui/text/Txt';
import { Colors as Tokens } from '@/ui/tokens/designTokens';
import { corners, space } from '@/ui/tokens/look';
import { isSameId, type Score, type SportOrderLeg, type SportOrderRow } from '../records';
import { SportPicture } from '../shared/SportPicture';
import { isParlay, nameOf, pickText } from '../shared/sportOrders';
import { orderStores } from '../stores';
import { DetailScreen } from './DetailScreen';
import type { SportDisplay } from './orderRequests';
import { useOrderOnShow } from './useOrderOnShow';

const { ORDER_LIST_STATUS, ORDER_WIN_STATUS, ORDER_EVENT_TYPE, ORDER_PAYLEY_STATUS, ORDER_PAYLEY_STATUS_MAP } = STATUS;

/** A sports order out of the records: what came of it, and each of its legs. */
export const NewSportDetailScreen = observer(function NewSportDetailScreen() {
  const { auth, orderDetail } = useStores(orderStores);
  const { orderId } = useParams('NewSportDetail');
  const { displayData } = orderDetail;
  // The store keeps just one order of this kind, so the id decides whether what it holds is the
  // order asked for by the route.
  const onShow = useOrderOnShow({
    load: () => orderDetail.getNewSportDetail({ orderId }),
    isHeld: isSameId(displayData?.detail.orderId, orderId),
  });

  /** A sport without a platform is the site's own: there is no game to open for it. */
  const betAgain = (sport: SportType) =>
    sport.platformId
      ? navigate('GameView', { id: sport.id, platformId: sport.platformId, isVertical: true })
      : auth.navigateSport(sport);
  // Without game info there is nothing to open, so the action is left out, and DetailScreen then
  // draws no footer.
  const sport = displayData?.gameInfo;

  return (
    <DetailScreen
      order={onShow}
      header={<PageHeader headerTitle="投注詳情" />}
      action={sport && { text: '再来一注', onPress: () => betAgain(sport) }}
    >
      {displayData ? (
        <>
          <Summary {...displayData} />
          <Facts {...displayData} />
        </>
      ) : null}
    </DetailScreen>
  );
});

/** Every settled order has the status of a won one: a lost one is told by its bonus of 0. */
function amountText({ orderStatus, orderIsWin, orderWinningBonus: bonus }: SportOrderRow) {
  // Has to come first: a lost order also carries the status WIN and would otherwise read "+0". The
  // comparison is by value, so "0.00" counts as 0 too.
  if (decimal(bonus).eq(0)) return '0';
  if (orderStatus === ORDER_LIST_STATUS.WIN) return `+${bonus}`;
  // What gets here is not a win. With a bonus of 25, a cancelled order or one marked as lost reads
  // "0", and any other reads "25", without the plus sign that WIN would give.
  return orderStatus === ORDER_LIST_STATUS.CANCEL || orderIsWin === ORDER_WIN_STATUS.LOSE ? '0' : String(bonus);
}

function Summary({ detail: order, firstGame, firstGameType }: SportDisplay) {
  // This text also decides the colour below, where anything but '0' turns orange. Each branch of
  // amountText that means nothing won must therefore answer exactly '0'.
  const amount = amountText(order);
  // A parlay is titled by its size, so an orderParlay of 3 gives "3串1"; a single bet takes the
  // market name of its first game. While the order waits, the amount gives way to the possible
  // winnings, with "/" if these are missing or 0.
  return (
    <Card style={styles.summary}>
      <Rings x="95%" y={10} count={5} ground="white" />
      <View style={styles.title}>
        <SportPicture order={order} sport={firstGameType} />
        <Txt size={16} bold style={styles.shrinks}>
          {isParlay(order) ? `${order.orderParlay}串1` : nameOf(firstGame.marketName)}
        </Txt>
      </View>
      {order.orderStatus === ORDER_LIST_STATUS.WAIT ? (
        <>
          <Txt size={24} bold style={styles.green}>
            未结算
          </Txt>
          <Txt figures style={styles.orange}>
            可赢 {order.orderBetBonus || '/'}
          </Txt>
        </>
      ) : (
        <Txt size={30} bold figures style={amount !== '0' && styles.orange}>
          {amount}
        </Txt>
      )}
    </Card>
  );
}

/**
 * The event type of the first game settles for all legs whether they are drawn as outrights.
 */
function Facts({ detail: order, firstGame }: SportDisplay) {
  return (
    <Card style={styles.facts}>
      <DetailLines
        lines={[
          { label: '投注金额', value: order.orderTotalAmount ?? 0 },
          { label: '投注时间', value: order.orderCreateTime ?? '' },
          { label: '投注单号', value: order.orderNo ?? '', small: true, copy: true, copied: '已复制' },
        ]}
      />
      {asList(order.detail).map((leg, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a leg is its place
        <Fragment key={place}>
          <Divider />
          <Leg leg={leg} isOutright={firstGame.eventType === ORDER_EVENT_TYPE.OUTRIGHT} />
        </Fragment>
      ))}
    </Card>
  );
}

/**
 * A missing score or an empty home side gives "/". The test is against the empty string, not for a
 * falsy value, so a home score of 0 survives and 0 to 0 reads "0:0".
 */
const scoreText = ({ home = '', guest = '' }: Score = {}) => (home === '' ? '/' : `${home}:${guest}`);

function Leg({ leg, isOutright }: { leg: SportOrderLeg; isOutright: boolean }) {
  const { isWin, odds = 1, betMatch, comment } = leg;
  // Two cases leave the badge out: a leg without isWin, and a code for which the map has no entry.
  const result = isWin === undefined ? undefined : ORDER_PAYLEY_STATUS_MAP.get(isWin);
  const market = (
    <>
      {result ? (
        <View style={[styles.badge, { borderColor: result.color }]}>
          <Txt size={12} style={{ color: result.color }}>
            {result.text}
          </Txt>
        </View>
      ) : null}
      <Value>{nameOf(leg.marketName)}</Value>
    </>
  );
  // The pick and its odds are nested in one text, so they wrap together as a sentence would.
  // Missing odds count as 1.
  const pick = (
    <Value>
      {pickText(leg)}
      <Mark style={styles.orange}>
        @<Mark bold>{odds}</Mark>
      </Mark>
    </Value>
  );
  // The period may be missing, the time may not: without a time, or with a time of 0, the whole
  // stage is "/".
  const stage = betMatch?.time ? `${betMatch.period?.ch ?? ''} ${secondsToMs(betMatch.time)}` : '/';
  // These four lines describe a match between two sides, and are spread into the list below only
  // when the leg is not an outright.
  const match = [
    { label: '比赛队伍', value: nameOf(leg.matchName) || '/' },
    { label: '下注比分', value: scoreText(betMatch?.score) },
    { label: '比赛时间', value: leg.matchStartTime || '/' },
    { label: '投注阶段', value: stage },
  ];
  // An unsettled leg shows "/" as its result even if currentMatch already has a score, so a
  // running score isn't taken for the final one. The reason for a cancellation gets a line only if
  // there is a comment.
  return (
    <DetailLines
      lines={[
        { label: '投注玩法', value: market },
        { label: '投注赔率', value: pick },
        { label: '所属联赛', value: nameOf(leg.leagueName) || '/' },
        ...(isOutright ? [] : match),
        { label: '比赛结果', value: isWin === ORDER_PAYLEY_STATUS.UNSETTLE ? '/' : scoreText(leg.currentMatch?.score) },
        comment ? { label: '撤单原因', value: comment } : undefined,
      ]}
    />
  );
}

/**
 * The text may shrink below its natural width, so a long name wraps within its line and leaves
 * room for the label and the badge.
 */
const Value = ({ children }: { children: ReactNode }) => (
  <Txt figures style={[styles.shrinks, styles.right]}>
    {children}
  </Txt>
);

/**
 * In `summary`, hiding the overflow keeps the rings, placed near the right edge, inside the card.
 */
const styles = StyleSheet.create({
  summary: { alignItems: 'center', gap: space.tiny, paddingVertical: space.medium, overflow: 'hidden' },
  title: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: space.tiny },
  facts: { gap: space.tiny, paddingVertical: space.small },
  shrinks: { minWidth: 0, flexShrink: 1 },
  right: { textAlign: 'right' },
  green: { color: Tokens.primary },
  orange: { color: Tokens.ORANGE_f9803a },
  badge: { marginRight: 8, paddingHorizontal: space.tiny, borderWidth: 1, borderRadius: corners.tag },
});
