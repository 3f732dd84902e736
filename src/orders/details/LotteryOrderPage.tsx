/*
 * Shows one lottery bet by its id, lets a waiting one be taken back, and leaves the main button to
 * the caller. The order lives in the shared orderDetail store: useOrderOnShow tells whether the
 * store holds this id, and only then do the header, the button and the rows get an order to draw.
 * Each row of the store goes through lineOf, which picks a drawing by the row's title. Taking back
 * asks for confirmation, hands over to the store, and closes the page only on a sure success.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { huanLeShengXiaoTranslate } from '@/app/lib/coreUtils';
import type { Figure } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { goBack, watchTop } from '@/app/navigation/navigation';
import { markSixNumbers } from '@/lottery/engine/markSix';
import { Ball } from '@/lottery/widgets/Ball';
import { breakable, FoldedNumbers } from '@/lottery/widgets/betNumbers';
import { howToRenderHistoryItem } from '@/lottery/widgets/drawNumbers';
import { OutlineButton } from '@/ui/controls/buttons';
import { showConfirm } from '@/ui/dialogs/alerts';
import { type DetailLine, DetailLines } from '@/ui/lists/DetailLines';
import { GamePicture } from '@/ui/pictures/Disc';
import { Icon } from '@/ui/pictures/Icon';
import { Card } from '@/ui/screen/Card';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';
import { pkItemColor } from '@/ui/tokens/ballColors';
import { space, tones } from '@/ui/tokens/look';
import { isSameId } from '../records';
import { lotteryLookOf } from '../shared/StatusMark';
import { orderStores } from '../stores';
import { type DetailAction, DetailScreen, RedBand } from './DetailScreen';
import { type DisplayRow, type OrderSummary, partsOf } from './orderRows';
import { useOrderOnShow } from './useOrderOnShow';

/**
 * Read as well as written: lineOf recognises this text in a row, and shows it too when the row has
 * no numbers at all.
 */
const NOT_DRAWN = '未开奖';
/**
 * The category whose balls get a colour by their number, a shadow, and a line of exactly five.
 */
const RACE = 5;
/** These categories have a drawing of their own. */
const DRAWN_AS_IN_HISTORY = [8, 9, 10, 11, 12];

interface Props {
  id: Figure;
  /** Shows what the store holds without asking anew. */
  startsLoaded?: boolean;
  /**
   * Called on render, once the order is there. While the order is being taken back, the page
   * overrides `disabled` on whatever this returns.
   */
  actionFor: (order: OrderSummary, categoryId: number) => DetailAction;
}

/** A lottery bet, which can be taken back while it waits. */
export const LotteryOrderPage = observer(function LotteryOrderPage({ id, startsLoaded, actionFor }: Props) {
  const { orderDetail } = useStores(orderStores);
  const { topData, digitalData, categoryId = 0, takingBack } = orderDetail;
  const isTakingBack = isSameId(takingBack, id);
  // The store has a single place for a lottery order, shared by every screen that shows one. Hence
  // isHeld compares ids: an order left there by another page must not pass for this one.
  const onShow = useOrderOnShow({
    load: () => orderDetail.getDigitalDetail(id),
    isHeld: isSameId(topData?.id, id),
    startsLoaded,
  });
  // While a state is set, topData may be missing or belong to another order. Everything below
  // therefore works from `order`, not from topData.
  const order = onShow.state ? undefined : topData;
  // `void` keeps the call's result from reaching React, which would take an effect's return value
  // for a cleanup function.
  useEffect(() => void markSixNumbers.getMarksixConfig(), []);

  async function takeBack() {
    // Taken before the first wait, while this page is still the one on top. The user may leave
    // during the dialog or the request, and a late goBack would then close some other page.
    const isOnTop = watchTop();
    if (!(await showConfirm({ title: '提示', message: '您确定要撤消该注单吗？' }))) return;
    // Only 'sent' closes the page. On 'busy' the store changes nothing; after any other outcome it
    // drops this order, and the page stays to load it again.
    if ((await orderDetail.refundOrder(id)) === 'sent' && isOnTop()) goBack();
  }

  // The box below the bar stays while the order is missing, its minimum height of 90 holding the
  // place of the summary. Only a failed load removes it.
  const header = (
    <RedBand>
      <PageHeader isAlphaZero headerTitle="投注详情" />
      {onShow.state === 'failed' ? null : (
        <View style={styles.top}>{order ? <Summary order={order} categoryId={categoryId} /> : null}</View>
      )}
    </RedBand>
  );
  const action = order && actionFor(order, categoryId);

  // The store runs one take-back at a time. The order concerned shows its button as loading and
  // has its main action disabled; on the page of another order only the take-back button is
  // disabled until that one is done.
  return (
    <DetailScreen
      order={onShow}
      header={header}
      beside={
        order?.status === 'wait' ? (
          <OutlineButton
            text="撤单"
            loading={isTakingBack}
            disabled={takingBack !== undefined && !isTakingBack}
            style={styles.takeBack}
            onPress={takeBack}
          />
        ) : null
      }
      action={action && isTakingBack ? { ...action, disabled: true } : action}
    >
      {order ? (
        <Card style={styles.card}>
          <DetailLines ruled lines={digitalData.map((row) => lineOf(row, order, categoryId))} />
        </Card>
      ) : null}
    </DetailScreen>
  );
});

const NOT_WON = '没有中奖，再接再厉';
/**
 * A win with a bonus of 12.5 reads "已中 12.5 元", and a missing bonus counts as 0. A tie reads like
 * a loss. Without a status the result is undefined and the line stays empty.
 */
const statusText = ({ status, bonus = 0 }: OrderSummary) =>
  status &&
  { win: `已中 ${bonus} 元`, wait: '待开奖......', lose: NOT_WON, tie: NOT_WON, cancel: '该订单已撤销' }[status];

function Summary({ order, categoryId }: { order: OrderSummary; categoryId: number }) {
  const { status } = order;
  // Only a settled bet gets the round badge; a waiting or cancelled one is told by its status text
  // alone.
  const badge = status === 'win' || status === 'tie' || status === 'lose' ? lotteryLookOf(status) : undefined;
  return (
    <>
      <View style={styles.rim}>
        <GamePicture kind={categoryId} uri={order.lotteryIcon} size={48} />
      </View>
      <View style={styles.texts}>
        <Txt size={16} tone="white" bold lines={1}>
          {order.lotteryName}
        </Txt>
        <Txt size={13} tone="white" figures>
          第 {order.issueNo} 期
        </Txt>
        <Txt size={16} tone="white" bold figures>
          {statusText(order)}
        </Txt>
      </View>
      {badge ? (
        <View style={styles.badge}>
          <Icon name={badge.icon} size={18} color={tones.white} />
          <Txt size={12} tone="white">
            {badge.text}
          </Txt>
        </View>
      ) : null}
    </>
  );
}

/**
 * Turns a row of the store into a line of the card. The row's title is both the label and the
 * switch, so a title changed where the rows are made falls through to the default here and loses
 * its special drawing.
 */
function lineOf(row: DisplayRow, order: OrderSummary, categoryId: number): DetailLine {
  const label = row.title;
  const parts = partsOf(row);
  const [text = '', amount] = parts;
  switch (label) {
    case '开奖号码':
      if (text === NOT_DRAWN || !text) return { label, value: NOT_DRAWN };
      return { label, value: <DrawnNumbers numbers={parts} order={order} categoryId={categoryId} /> };
    case '投注号码':
      return {
        label,
        value: <BetNumbers text={order.lotteryName === '欢乐生肖' ? huanLeShengXiaoTranslate(text) : text} />,
      };
    // The two parts are the number of bets and the money: '2' and '10' give "2注 10元".
    case '投注金额':
      return { label, value: `${text}注 ${amount}元` };
    default:
      return label === '注单单号' ? { label, value: text, small: true, copy: true } : { label, value: text };
  }
}

/**
 * The fold decides how much of the text is shown, and `breakable` is applied to that part only, so
 * it runs again when the fold changes.
 */
const BetNumbers = ({ text }: { text: string }) => (
  <View style={styles.numbers}>
    <FoldedNumbers numbers={text}>
      {(shown) => (
        <Txt tone="primary" figures selectable style={styles.right}>
          {breakable(shown)}
        </Txt>
      )}
    </FoldedNumbers>
  </View>
);

function DrawnNumbers({ numbers, order, categoryId }: { numbers: string[]; order: OrderSummary; categoryId: number }) {
  // These categories borrow the drawing of the results history. Its renderer is given a draw made
  // up from the order, and then the numbers separately, as the argument of the function it
  // returns.
  if (DRAWN_AS_IN_HISTORY.includes(categoryId)) {
    // By the instant: the written time is the phone's, and the zodiac year turns in the server's zone.
    const draw = { issueNo: '', prizeNumber: '', lotteryId: order.lotteryId, prizeTime: order.endTime };
    return howToRenderHistoryItem(categoryId, false, draw)(numbers);
  }
  const isRace = categoryId === RACE;
  return (
    <View style={[styles.balls, isRace && styles.fiveALine]}>
      {numbers.map((number, place) => (
        <Ball
          // biome-ignore lint/suspicious/noArrayIndexKey: the same number may be drawn twice
          key={place}
          number={number}
          size={BALL}
          color={isRace ? pkItemColor[number] : undefined}
          shadow={isRace}
        />
      ))}
    </View>
  );
}

/**
 * Must stay above `styles`, which reads it while the module loads. DrawnNumbers reads it only on
 * render, so it may stand earlier.
 */
const BALL = 26;

/**
 * fiveALine is five balls and the four gaps between them, 130 + 4 gaps, with 1 to spare so that
 * rounding can't push the fifth ball to the next line. A sixth would need another 26 and a gap, so
 * it wraps.
 */
const styles = StyleSheet.create({
  top: { minHeight: 90, flexDirection: 'row', alignItems: 'center', gap: 12, padding: space.regular, paddingTop: 5 },
  rim: { padding: 2, borderRadius: 26, backgroundColor: tones.white },
  texts: { flex: 1, gap: 3 },
  badge: {
    width: 60,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderColor: tones.white,
    borderRadius: 30,
  },
  card: { paddingVertical: space.tiny },
  takeBack: { width: 100, height: 45 },
  numbers: { flexShrink: 1, alignItems: 'flex-end' },
  right: { textAlign: 'right' },
  balls: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: space.tiny },
  fiveALine: { width: 5 * BALL + 4 * space.tiny + 1 },
});
