/*
 * Lists the user's lottery bets under status tabs, one paged list for each tab. A list belongs to
 * its tab's component and follows the filter in `orderScreen` through `useCurrentList`. When the
 * detail store reports a bet as taken back, the lists first correct their own rows, and the one in
 * view then asks the server again. Tapping a row opens the detail card with nothing but the
 * order's id.
 */
import { useNavigation } from '@react-navigation/native';
import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { openCard } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { PagedListView } from '@/ui/lists/PagedListView';
import { GamePicture } from '@/ui/pictures/Disc';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { type DigitalOrderRow, isSameId } from '../records';
import { BetStatusMark } from '../shared/StatusMark';
import { orderStores } from '../stores';
import { DIGITAL_TABS, type DigitalTab, digitalOrders } from './orderLists';
import { rowStyles } from './rowStyles';
import { StatusTabs, useCurrentList } from './StatusTabs';

/** Rows of these plays show their numbers. */
const NUMBER_PLAYS = ['特码', '正码'];
/**
 * Also sets the indent of a row's second line, so a change here moves both.
 */
const PICTURE = 25;

/**
 * `changeOrderTypeIndex` is handed over bare, so it has to work without being called on
 * `orderList`.
 */
export function DigitalOrderTab() {
  const { orderList } = useStores(orderStores);
  return (
    <StatusTabs<DigitalTab>
      tabs={DIGITAL_TABS}
      onShow={orderList.changeOrderTypeIndex}
      page={(type, isCurrent) => <DigitalOrderList type={type} isCurrent={isCurrent} />}
    />
  );
}

/**
 * Mounted per tab, so several of these may react to the same take-back, each for its own `type`.
 */
const DigitalOrderList = observer(function DigitalOrderList(props: { type: DigitalTab; isCurrent: boolean }) {
  const { type, isCurrent } = props;
  const { orderScreen, orderDetail } = useStores(orderStores);
  const navigation = useNavigation();
  // Created once per mount: later renders keep the same list with its rows, and a changed `type`
  // would not be picked up. Focus is passed as a function, so it is asked at the time of use and
  // not frozen at the first render.
  const [list] = useState(() => digitalOrders(type, () => navigation.isFocused()));
  useCurrentList(list, orderScreen.screenDigital, isCurrent);

  // A bet that was taken back reads so at once, however long the list takes to come anew.
  useEffect(
    () =>
      reaction(
        () => orderDetail.lastTakeBack,
        (takeBack) => {
          // The reaction runs on a change and not at the start, so an older take-back isn't
          // applied again on mounting. An emptied value is passed over.
          if (!takeBack) return;
          // Returns an array so that `flatMap` can keep, drop or replace a row. With order 7 taken
          // back, the waiting list [5, 7] becomes [5], while in another list row 7 stays and reads
          // "cancel". The replaced row is a new object, which the memoized item needs in order to
          // draw again; other rows keep theirs.
          const asNow = (row: DigitalOrderRow): DigitalOrderRow[] =>
            !isSameId(row.id, takeBack.id) ? [row] : type === 'wait' ? [] : [{ ...row, status: 'cancel' }];
          // Only "sent" alters the rows by hand. After any other status they stay until a refresh
          // brings the server's word.
          if (takeBack.status === 'sent') list.change((rows) => rows.flatMap(asNow));
          // Lists out of view skip the request. The effect hands back the reaction's disposer, so
          // a change of `isCurrent` replaces the old reaction instead of adding a second one.
          if (isCurrent) void list.refresh();
        },
      ),
    [orderDetail, list, type, isCurrent],
  );

  // A row without an id falls back to its place, such as "place 3", which keeps the keys distinct.
  return (
    <PagedListView
      list={list}
      rowKey={({ id }, place) => id ?? `place ${place}`}
      renderRow={(item) => <DigitalOrderItem item={item} />}
      newestFirst
      contentStyle={rowStyles.list}
    />
  );
});

/**
 * `memo` skips rows whose `item` is the same object, so a row has to be replaced, not altered in
 * place, to show a change.
 */
const DigitalOrderItem = memo(function DigitalOrderItem({ item }: { item: DigitalOrderRow }) {
  // The defaults stand in for undefined only, not for null. An absent `playName` becomes an empty
  // text that matches no entry of `NUMBER_PLAYS`, so the numbers stay hidden.
  const { id, status, playName = '', betNumber = '-', bonus = 0 } = item;
  return (
    <Press feedback="tint" style={rowStyles.row} onPress={() => openCard('DigitalOrderDetail', { id })}>
      <View style={rowStyles.line}>
        <GamePicture kind={1} uri={item.lotteryIcon} size={PICTURE} />
        <View style={styles.names}>
          <Txt size={15} lines={1}>
            {item.lotteryName}
          </Txt>
          {NUMBER_PLAYS.includes(playName) ? (
            <View style={styles.pill}>
              <Txt size={12} tone="muted" lines={1}>
                投注号码 <Mark tone="primary">{betNumber}</Mark>
              </Txt>
            </View>
          ) : null}
        </View>
        <Txt size={12} tone="faint" figures>
          {item.issueNo}期
        </Txt>
      </View>
      <View style={[rowStyles.line, styles.indented]}>
        <Txt bold figures style={rowStyles.fill}>
          投注：{item.betAmount}元
        </Txt>
        <BetStatusMark status={status} bonus={bonus} />
      </View>
    </Press>
  );
});

/**
 * `flexWrap` lets the pill move below a long name, and `maxWidth` keeps it within the row.
 */
const styles = StyleSheet.create({
  names: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.tiny, rowGap: 2 },
  pill: {
    maxWidth: '100%',
    paddingVertical: 1,
    paddingHorizontal: 7,
    borderRadius: 10,
    backgroundColor: surfaces.pressed,
  },
  indented: { paddingLeft: PICTURE + space.small },
});
