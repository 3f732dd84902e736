/*
 * Builds the slip as one sheet of paper out of list rows: the orders, an end piece with a torn
 * edge, and a row for when there are no orders. An order reads the betting store for its pending
 * state and removes itself there, while its star works on the saved plays. Each line of numbers is
 * folded first and then split into the rows of the picker.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { endJump } from '@/app/navigation/navigation';
import { showCollection } from '@/lottery/engine/flatHelpers';
import { positionLabel } from '@/lottery/engine/positions';
import type { BetOrder } from '@/lottery/engine/types';
import { lotteryStores } from '@/lottery/stores';
import { breakable, FoldedNumbers } from '@/lottery/widgets/betNumbers';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Divider } from '@/ui/screen/Card';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Mark, Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';

/** An order of the slip. */
export const SlipOrder = observer(function SlipOrder({ order, isFirst }: { order: BetOrder; isFirst: boolean }) {
  // The account decides together with the lottery's category whether an order may show a star.
  const { auth, lottery } = useStores(lotteryStores);
  const { betting, current } = lottery;
  // Until a current lottery is known both fall back to empty strings, so the helpers below still
  // get text.
  const { category = '', gameEnName = '' } = current?.summary ?? {};
  // Each entry of nums becomes a line of its own. In a line, bars part the rows of the picker:
  // "1,2|_|5" shows as three parts with a rule after the first and the second, and the lone
  // underscore as a dash.
  const { name, count, amount, nums } = order;
  // Only the first row has round top corners and no divider, so the rows below join it without a
  // gap. The star needs a count of exactly 1: an order of several bets can't be saved from here.
  return (
    <View style={[styles.paper, isFirst && styles.first]}>
      {isFirst ? null : <Divider />}
      <View style={styles.order}>
        <View style={styles.head}>
          {showCollection(category, auth.isNormalUser) && count === 1 ? <Star order={order} /> : null}
          <Txt size={15} bold style={styles.name}>
            {positionLabel(name, gameEnName)}
          </Txt>
        </View>
        <Txt size={13} tone="muted" figures>
          共 <Figure>{count}</Figure> 注，共 <Figure>{fixed(amount, 3)}</Figure> 元
        </Txt>
        {nums.map((line, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: keyed by its text, a recycled row would build each line anew
          <PickLine key={place} line={line} />
        ))}
        <Press
          label={`移除${name}`}
          // What is on its way to the server can't be taken out any more.
          busy={betting.pending}
          // The next order may come up in this very row.
          unhurried
          style={styles.remove}
          onPress={() => betting.remove([order])}
        >
          <Icon name="x" size={18} color={surfaces.fieldMark} />
        </Press>
      </View>
    </View>
  );
});

/**
 * Sets the count and the amount off from the muted words around them.
 */
const Figure = ({ children }: { children: number | string }) => (
  <Mark tone="primary" bold>
    {children}
  </Mark>
);

/** Grey saves the bet for another time, red forgets it. */
const Star = observer(function Star({ order }: { order: BetOrder }) {
  const { isSaved, onPressStar } = useStores(lotteryStores).lottery.flat.savedPlays;
  // Asked of the store on each render instead of being kept here, so the star stays right when a
  // recycled row is given another order.
  const saved = isSaved(order);
  return (
    <Press label={saved ? '移除收藏' : '收藏'} hitSlop={10} onPress={() => onPressStar(order)}>
      <Icon name="star" size={18} solid={saved} color={saved ? tones.primary : surfaces.arrow} />
    </Press>
  );
});

/** What is picked, the rows of the picker parted by bars. */
const PickLine = ({ line }: { line: string }) => (
  <View style={styles.picks}>
    <FoldedNumbers numbers={line}>
      {(shown) =>
        shown.split('|').map((part, place, parts) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
          <View key={place} style={styles.part}>
            <Txt size={15} figures style={styles.shrink}>
              {part === '_' ? '–' : breakable(part)}
            </Txt>
            {place < parts.length - 1 ? <View style={styles.bar} /> : null}
          </View>
        ))
      }
    </FoldedNumbers>
  </View>
);

/**
 * Rounded at the top only, like a first order, because the end piece follows it too and closes the
 * sheet at the bottom.
 */
export const EmptySlip = () => (
  <View style={[styles.paper, styles.first]}>
    <EmptyView text="没有投注单，请先下注" />
  </View>
);

/** The stub of the slip: back to the numbers for more. */
export const SlipEnd = () => (
  <View style={[styles.paper, styles.last]}>
    <View style={styles.tear}>
      <View style={[styles.notch, styles.leftNotch]} />
      <View style={styles.dashes} />
      <View style={[styles.notch, styles.rightNotch]} />
    </View>
    <Press feedback="tint" style={styles.add} onPress={() => endJump()}>
      <Icon name="circle-plus" size={18} color={tones.primary} />
      <Txt size={15} tone="primary">
        添加新注单
      </Txt>
    </Press>
  </View>
);

/**
 * The width of the half circles at the torn edge. Each is a full circle with a radius of 6, moved
 * out by 6; the overflow of the end piece is hidden, so just the inner half shows, in the colour
 * of the page, like a hole punched in the paper.
 */
const NOTCH = 12;

/**
 * The remove button is placed absolutely in the right corner and takes no room in the layout, so
 * the right padding of an order has to keep its text clear of it. The end piece drops the side
 * padding of the paper, or the notches wouldn't reach its edges.
 */
const styles = StyleSheet.create({
  paper: { marginHorizontal: space.regular, paddingHorizontal: space.regular, backgroundColor: surfaces.card },
  first: { borderTopLeftRadius: corners.card, borderTopRightRadius: corners.card },
  last: {
    paddingHorizontal: 0,
    overflow: 'hidden',
    borderBottomLeftRadius: corners.card,
    borderBottomRightRadius: corners.card,
  },
  order: { paddingVertical: 12, paddingRight: space.large, gap: 3 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.tiny },
  name: { flexShrink: 1 },
  picks: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 6 },
  part: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  shrink: { flexShrink: 1 },
  bar: { width: 1, height: 12, marginHorizontal: space.small, backgroundColor: surfaces.fieldLine },
  remove: {
    position: 'absolute',
    top: space.tiny,
    right: -space.small,
    width: 36,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  tear: { height: NOTCH, justifyContent: 'center' },
  dashes: { marginHorizontal: 12, borderTopWidth: 1, borderStyle: 'dashed', borderColor: surfaces.fieldLine },
  notch: {
    position: 'absolute',
    width: NOTCH,
    height: NOTCH,
    borderRadius: NOTCH / 2,
    backgroundColor: surfaces.page,
  },
  leftNotch: { left: -NOTCH / 2 },
  rightNotch: { right: -NOTCH / 2 },
  add: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.small },
});
