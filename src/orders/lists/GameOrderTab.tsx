/*
 * Lists bets on games under three status tabs, for electronic sports or for the other games,
 * depending on one flag. The rows live in `betHistory`, keyed by status and shared between the
 * lists, so a list asks for its own each time it gains focus or its filter changes. What comes
 * back is drawn as cards, whose mark is worked out from the platform, the settlement and the
 * bonus.
 */
import { useIsFocused } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { memo, useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { decimal } from '@/app/lib/money';
import { useStores } from '@/app/lib/stores';
import { epochText } from '@/app/lib/timeText';
import type { GameBetStatus } from '@/home/exchange/betHistoryStore';
import type { GameBetRow } from '@/home/records';
import { homeStores } from '@/home/stores';
import { CopyButton } from '@/ui/controls/CopyButton';
import { PagedListView } from '@/ui/lists/PagedListView';
import { GamePicture } from '@/ui/pictures/Disc';
import { Card, Divider } from '@/ui/screen/Card';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';
import { STATUS_ICONS, type StatusLook, StatusMark } from '../shared/StatusMark';
import { orderStores } from '../stores';
import { rowStyles } from './rowStyles';
import { StatusTabs } from './StatusTabs';

/**
 * The key is both the status sent with the request and the index into `betHistory.records`, so the
 * numbers can't be changed for the sake of order alone.
 */
const TABS = [
  { key: 0, title: '全部注单' },
  { key: 1, title: '已中奖' },
  { key: 2, title: '未中奖' },
] as const;

/** Bets on these platforms wait for a match. */
const SETTLED_LATER = [8, 11];

/**
 * Without the flag this is the list of ordinary games, which follows the stored filter.
 */
export function GameOrderTab({ isElectronicSport = false }) {
  return (
    <StatusTabs<GameBetStatus>
      tabs={TABS}
      page={(status) => <GameOrderList status={status} isElectronicSport={isElectronicSport} />}
    />
  );
}

/**
 * An `observer`, since both the filter and the shared rows are read from stores while rendering.
 */
const GameOrderList = observer(function GameOrderList(props: { status: GameBetStatus; isElectronicSport: boolean }) {
  const { status, isElectronicSport } = props;
  const { betHistory, orderScreen } = useStores(homeStores, orderStores);
  // Electronic sports have no filter screen, so the one chosen for the other games must not narrow
  // them.
  const filter = isElectronicSport ? undefined : orderScreen.screenVideoFilter;
  const isFocused = useIsFocused();

  // All game lists of a status share their rows: another one may have left its own, which must not show for a frame.
  useLayoutEffect(() => {
    // A list that lies out of focus must not fetch, or it would overwrite the shared rows of the
    // one on show. `isFocused` is a dependency, so coming back loads again.
    if (!isFocused) return;
    // Without a filter this is undefined, and spreading it below adds nothing: the request holds
    // the status alone. With category 3 of platform 8 and no dates it holds `categoryId` 3,
    // `platformId` 8 and two empty bounds.
    const narrowed = filter && { categoryId: filter.video.id, platformId: filter.video.platformId, ...filter.times };
    void betHistory.getBetInfo({ status, ...narrowed }, isElectronicSport);
  }, [betHistory, status, isElectronicSport, filter, isFocused]);

  // The place in the key keeps rows apart even if an `orderId` is repeated or missing.
  return (
    <PagedListView
      list={betHistory.records[status]}
      rowKey={({ orderId }, place) => `${place} ${orderId}`}
      renderRow={(item) => <GameBetItem item={item} />}
      newestFirst
      contentStyle={rowStyles.list}
    />
  );
});

/**
 * The order of the checks matters. On platform 8 a bet with `settle` 0 and a bonus of 0 is still
 * waiting; asking for the bonus first would call it lost.
 */
function lookOf({ platformId = 0, settle, bonus }: GameBetRow): StatusLook {
  // Once `settle` is 1, such a bet is judged by its bonus like the others. For platforms outside
  // the list, `settle` isn't looked at, and a missing `platformId` counts as 0, which isn't in it.
  if (SETTLED_LATER.includes(platformId) && settle !== 1) {
    return { icon: STATUS_ICONS.wait, text: '未結算', color: '#62ba5c' };
  }
  // Compared as a number and not as text, so the way a zero is written doesn't matter.
  if (decimal(bonus).eq(0)) return { icon: STATUS_ICONS.lose, text: '未中獎', color: tones.muted };
  // Whatever isn't zero ends here as a win, with `bonus` shown just as it came.
  return { icon: STATUS_ICONS.win, text: `中奖 ${bonus}元`, color: tones.primary };
}

/**
 * Unlike the lottery rows, the card opens no detail; copying the order number is its one action.
 */
const GameBetItem = memo(function GameBetItem({ item }: { item: GameBetRow }) {
  const { orderId, betTime } = item;
  return (
    <Card style={styles.card}>
      <View style={[rowStyles.line, styles.head]}>
        <GamePicture kind="slots" uri={item.icon} size={20} />
        <Txt size={15} lines={1} style={rowStyles.fill}>
          {item.gameName}
        </Txt>
        <StatusMark look={lookOf(item)} />
      </View>
      <Divider />
      <View style={styles.body}>
        <View style={rowStyles.line}>
          <Txt size={13} tone="muted" figures style={rowStyles.fill}>
            注单号 : {orderId}
          </Txt>
          <CopyButton text={orderId} label="注单号" />
        </View>
        <Txt size={13} tone="muted">
          {item.platformName} - {item.categoryName}
        </Txt>
        <Txt size={13} tone="muted" figures>
          投注金额 : <Mark tone="primary">{item.betAmount}</Mark>
        </Txt>
        <Txt size={13} tone="muted" figures>
          投注时间 : {epochText(betTime)}
        </Txt>
      </View>
    </Card>
  );
});

/**
 * The card gives up its padding and `head` and `body` bring their own, so the divider between them
 * isn't inset by the card.
 */
const styles = StyleSheet.create({
  card: { marginTop: space.small, marginHorizontal: space.small, padding: 0 },
  head: { height: 44, paddingHorizontal: space.regular },
  body: { gap: space.tiny, paddingVertical: space.small, paddingLeft: 45, paddingRight: space.regular },
});
