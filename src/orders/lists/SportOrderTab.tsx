/*
 * Shows the player's sports orders in one tab per status, with a bar of totals above the list
 * where the status has one. `StatusTabs` says which page is current, and each page holds its own
 * `SportOrders`, whose rows and summary it draws. `useCurrentList` opens that list with the filter
 * from `orderScreen` once the page is current. Rows and totals come from the same replies. A press
 * on the bar hands the summary to the dialog, and a press on a row opens the detail card by order
 * id.
 */
import { observer } from 'mobx-react-lite';
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { STATUS } from '@/app/lib/appConstants';
import { fixed } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { openCard } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { orderSummaryHolder } from '@/ui/dialogs/orderSummary';
import { PagedListView } from '@/ui/lists/PagedListView';
import { Icon, type IconName } from '@/ui/pictures/Icon';
import { DashLine } from '@/ui/screen/DashLine';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import type { SportOrderRow } from '../records';
import { SportPicture } from '../shared/SportPicture';
import { STATUS_ICONS, type StatusLook, StatusMark } from '../shared/StatusMark';
import { firstLegOf, isParlay, nameOf, pickText } from '../shared/sportOrders';
import { orderStores } from '../stores';
import { SPORT_TABS, SportOrders, type SportTab } from './orderLists';
import { rowStyles } from './rowStyles';
import { StatusTabs, useCurrentList } from './StatusTabs';

/**
 * The tables among these are read with `get`. A key they lack gives undefined, and each reader
 * here has to allow for that.
 */
const { ORDER_LIST_STATUS, ORDER_WIN_STATUS, ORDER_ITEM_STATUS, ORDER_EVENT_MAP, ORDER_LIST_HEADER_TEXT } = STATUS;

/**
 * `StatusTabs` has `onShow` among the dependencies of an effect. The store's method goes in as it
 * is, because an arrow made here would be new at each render and run that effect again.
 */
export function SportOrderTab() {
  const { orderList } = useStores(orderStores);
  return (
    <StatusTabs<SportTab>
      tabs={SPORT_TABS}
      onShow={orderList.changeOrderTypeIndex}
      page={(status, isCurrent) => <SportOrderList status={status} isCurrent={isCurrent} />}
    />
  );
}

const SportOrderList = observer(function SportOrderList(props: { status: SportTab; isCurrent: boolean }) {
  const { status, isCurrent } = props;
  const { orderScreen } = useStores(orderStores);
  // The initializer runs once per mounted page, so the rows outlive renders, and a later change of
  // `status` would not reach the store. `summary` is a getter: taking it out here reads it anew at
  // each render, which is how the observer learns that totals have come.
  const [{ list, summary }] = useState(() => new SportOrders(status));
  useCurrentList(list, orderScreen.screenSports, isCurrent);
  const bar = ORDER_LIST_HEADER_TEXT.get(status);

  return (
    <>
      {bar ? (
        <View style={styles.bar}>
          <Txt figures>
            {bar.label} <Mark tone="primary">{summary?.total}</Mark>
          </Txt>
          <Press
            disabled={!summary}
            style={styles.totals}
            onPress={() => orderSummaryHolder.showModal({ ...summary, title: bar.buttonText })}
          >
            <Txt size={13} tone="white">
              {bar.buttonText}
            </Txt>
            <Icon name="chevron-right" size={14} color={tones.white} />
          </Press>
        </View>
      ) : null}
      <PagedListView
        list={list}
        rowKey={({ orderId }, place) => orderId ?? `place ${place}`}
        rowKind={(item) => (isParlay(item) ? 'parlay' : 'single')}
        renderRow={(item) => <SportOrderItem item={item} />}
        endText="-- 暂无更多数据 --"
        newestFirst
        contentStyle={rowStyles.list}
      />
    </>
  );
});

/**
 * Keyed by `orderStatus`. A status without an entry gets no mark at all, whatever its text.
 */
const ICONS = new Map<number, IconName>([
  [ORDER_LIST_STATUS.WIN, STATUS_ICONS.win],
  [ORDER_LIST_STATUS.WAIT, STATUS_ICONS.wait],
  [ORDER_LIST_STATUS.CANCEL, STATUS_ICONS.cancel],
  [ORDER_LIST_STATUS.LOSE, STATUS_ICONS.lose],
]);

/**
 * A lost bet takes the look of `LOSE` whatever its `orderStatus`. A won one keeps the icon and
 * colour of its `orderStatus`, and only its words give way to the sum won. For an order that is
 * neither, with status `WAIT`, both icon and words come from the tables. Without an icon the
 * result is undefined, and `StatusMark` draws nothing.
 */
function lookOf({ orderIsWin, orderStatus = 0, orderWinningBonus }: SportOrderRow): StatusLook | undefined {
  const status = orderIsWin === ORDER_WIN_STATUS.LOSE ? ORDER_LIST_STATUS.LOSE : orderStatus;
  const icon = ICONS.get(status);
  const { listItemText = '', listItemTextColor: color = '' } = ORDER_ITEM_STATUS.get(status) ?? {};
  const text = orderIsWin === ORDER_WIN_STATUS.WIN ? `中奖${fixed(orderWinningBonus)}元` : listItemText;
  return icon && { icon, text, color };
}

/**
 * `memo` compares `item` by reference, so a row is drawn again when its object is replaced, not
 * when a field changes in place.
 */
const SportOrderItem = memo(function SportOrderItem({ item }: { item: SportOrderRow }) {
  // An order without legs still shows: its names come out empty, and its event counts as type 1.
  const leg = firstLegOf(item) ?? {};
  return (
    <Press
      feedback="tint"
      style={[rowStyles.row, styles.apart]}
      onPress={() => openCard('NewSportDetail', { orderId: item.orderId })}
    >
      <View style={styles.upper}>
        <View style={styles.picture}>
          <SportPicture order={item} sport={item.displayType} />
        </View>
        <View style={styles.lines}>
          <Txt bold>{isParlay(item) ? '串关' : ORDER_EVENT_MAP.get(leg.eventType ?? 1)?.text}</Txt>
          {isParlay(item) ? (
            <Txt>{item.orderParlay}串一</Txt>
          ) : (
            <>
              <Txt>{nameOf(leg.marketName)}</Txt>
              <Txt>{nameOf(leg.matchName)}</Txt>
              <Txt figures>
                {pickText(leg)}
                <Mark tone="primary">@ {leg.odds}</Mark>
              </Txt>
            </>
          )}
        </View>
      </View>
      <DashLine />
      <View style={rowStyles.line}>
        <Txt bold figures style={rowStyles.fill}>
          投注:{item.orderTotalAmount}元
        </Txt>
        <StatusMark look={lookOf(item)} size={18} />
      </View>
    </Press>
  );
});

/**
 * `picture` keeps its width of 20 even when `SportPicture` draws nothing, so the texts of all rows
 * start at the same edge. The radius of 14 is half the height of `totals`, which rounds its ends
 * fully.
 */
const styles = StyleSheet.create({
  bar: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.regular,
  },
  totals: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 12,
    paddingRight: 7,
    borderRadius: 14,
    backgroundColor: tones.primary,
  },
  apart: { marginBottom: space.small },
  upper: { flexDirection: 'row', gap: space.small },
  picture: { width: 20 },
  lines: { flex: 1, gap: 3 },
});
