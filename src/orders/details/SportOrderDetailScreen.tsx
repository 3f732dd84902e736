/*
 * Shows a flat sports order, single or parlay, and offers either to share it or to bet on its
 * sport again. Unlike its neighbours it keeps the loaded order in its own state: getSportRecord
 * returns the record without putting it in the store. The route says whether the bet is a parlay
 * or an outright, so the title can be chosen before the record is in. Parlay and Single then lay
 * out the lines through the small helpers sum, words and rebateRatio.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { asList } from '@/app/lib/asList';
import { nice } from '@/app/lib/coreUtils';
import type { Figure } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { userBound } from '@/app/lib/userBound';
import { useParams } from '@/app/navigation/params';
import { type DetailLine, DetailLines } from '@/ui/lists/DetailLines';
import { Card } from '@/ui/screen/Card';
import { space } from '@/ui/tokens/look';
import type { SportOrderRecord } from '../records';
import { orderStores } from '../stores';
import { type DetailAction, DetailScreen } from './DetailScreen';
import { FlatOrderHeader, ParlayLeg, Pick } from './flatOrderParts';
import { useOrderOnShow } from './useOrderOnShow';

/** A sports order in its flat form, as a chat hall's list of bets to share names it. */
export const SportOrderDetailScreen = observer(function SportOrderDetailScreen() {
  const { auth, orderDetail } = useStores(orderStores);
  const { rowId, playType, betNum, fromInteractionLobby } = useParams('SportOrderDetail');
  // Read once, on the first render: the store's `sharing` can be replaced or cleared while this
  // screen is open. The empty default covers a visit for which nothing was left there.
  const [{ shareOrder, item } = {}] = useState(() => orderDetail.sharing);
  const [data, setData] = useState<SportOrderRecord>();
  // The store clears itself through userBound, but this record lives outside the store and needs
  // its own clearing. What userBound returns goes to React as the effect's cleanup.
  useEffect(() => userBound(() => setData(undefined)), []);
  const onShow = useOrderOnShow({
    async load() {
      const result = await orderDetail.getSportRecord(rowId);
      // Only a success replaces the record. The outcome is returned either way, so that the hook
      // learns of a failure.
      if (result.ok) setData(result.data);
      return result;
    },
    isHeld: data !== undefined,
  });

  // The count comes from the route and may be text: '3' is a parlay, while '1' or a missing count,
  // which becomes NaN, is a single bet.
  const isParlay = Number(betNum) > 1;
  const isOutright = playType === 'outright';
  // Undefined and empty differ here. Undefined lets the header show the teams; an outright has
  // none, so until its name is loaded it passes an empty title, for which the header writes its
  // standard one.
  const title = isParlay ? `${betNum}串一` : isOutright ? (data?.matchName ?? '') : undefined;
  const { sportId: id, sportEngName: engName, sportName: name } = data ?? {};
  // In the sharing case the button is there but disabled if no item was left. Otherwise it appears
  // only once the record has brought a sport id.
  const action: DetailAction | undefined = fromInteractionLobby
    ? { text: '立即分享', disabled: !item, onPress: () => item && shareOrder?.(item) }
    : id === undefined
      ? undefined
      : { text: '再来一注', onPress: () => auth.navigateSport({ id, engName, name }) };

  return (
    <DetailScreen order={onShow} header={<FlatOrderHeader order={data} title={title} />} action={action}>
      {!data ? null : isParlay ? <Parlay order={data} /> : <Single order={data} isOutright={isOutright} />}
    </DetailScreen>
  );
});

/**
 * Missing, empty and 0 all come out as 0 here, and as "/" in `words` when the text is missing or
 * empty.
 */
const sum = (label: string, value: Figure | undefined): DetailLine => ({ label, value: value || 0 });
const words = (label: string, value: string | undefined): DetailLine => ({ label, value: value || '/' });
/**
 * A ratio of 2.5 reads "2.5%". One that is 0, missing or not a number becomes the empty text,
 * which `words` turns into "/".
 */
const rebateRatio = (order: SportOrderRecord) =>
  words('返水比例', Number(order.rebateRatio) ? `${order.rebateRatio}%` : '');

/**
 * Takes `false` among its lines, so that a caller can write a condition in place of a line.
 */
const Lines = ({ lines }: { lines: (DetailLine | false)[] }) => (
  <Card style={styles.lines}>
    <DetailLines lines={lines} />
  </Card>
);

function Parlay({ order }: { order: SportOrderRecord }) {
  const legs = asList(order.betInfo);
  return (
    <>
      <Lines
        lines={[
          sum('下注金额', order.betAmount),
          sum('优惠金额', order.couponDiscount),
          sum('可赢金额', order.toWin),
          rebateRatio(order),
          sum('返水金额', order.rebateAmount),
          sum('结算结果', order.bonus),
          sum('实际盈亏', order.bonusNoPrincipal),
          words('下注时间', order.betTime),
        ]}
      />
      {legs.length > 0 ? (
        <Card style={styles.legs}>
          {legs.map((leg, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a leg is its place
            <ParlayLeg key={place} leg={leg} isLast={place === legs.length - 1} />
          ))}
        </Card>
      ) : null}
    </>
  );
}

function Single({ order, isOutright }: { order: SportOrderRecord; isOutright: boolean }) {
  const { homeName = '', guestName = '', gameType } = order;
  // The order's own gameType wins. Without it, a playType beginning with "1h" means the first
  // half, and anything else, a missing one included, the full match.
  const stage = gameType || (order.playType?.startsWith('1h') ? '半场' : '全场');
  const play = `${order.inPlayNow === 'yes' ? '滚球' : ''}${order.playTypeName || '/'}`;
  // Brings a missing result, a single one and a list to the same flat list. A list of 'a' and an
  // empty text becomes 'a' and '/'.
  const results = [order.result ?? []].flat().map((entry) => entry || '/');
  // Results are written in pairs, one pair to a line. The filter drops only places without an
  // entry, since an empty result is already "/" by now. If no text is left at all, `words` writes
  // "/".
  const result = nice(results, 2)
    .map((pair) => pair.filter(Boolean).join('　'))
    .join('\n');
  return (
    <>
      <Lines
        lines={[
          words('联赛', order.matchName),
          !isOutright && words('球队', `${homeName}VS${guestName}`),
          !isOutright && words('类型', stage),
          words('玩法', isOutright ? gameType : play),
          { label: '投注', value: <Pick right text={order.betInfoString} odds={order.odds} /> },
          sum('可赢金额', order.toWin),
          sum('结果', order.bonus),
          sum('实际盈亏', order.bonusNoPrincipal),
        ]}
      />
      <Lines
        lines={[
          sum('下注金额', order.betAmount),
          sum('优惠金额', order.couponDiscount),
          sum('返水金额', order.rebateAmount),
          rebateRatio(order),
          !isOutright && words('半场赛果', order['1hResult']),
          words(isOutright ? '赛果' : '全场赛果', result),
          words('投注时间', order.betTime),
        ]}
      />
    </>
  );
}

const styles = StyleSheet.create({ lines: { paddingVertical: space.small }, legs: { paddingTop: space.tiny } });
