/*
 * Lists the cashbacks that have been paid and, on a second screen, the games of one of them.
 * Pressing a row passes its category and its time through the route, and the detail screen hands
 * both to the store to load the games. The rows themselves stay in the shared store.
 */
import { observer } from 'mobx-react-lite';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { useVisit } from '@/app/navigation/useVisit';
import { SignedIn } from '@/app/session/SignedIn';
import { type Column, Table } from '@/ui/lists/Table';
import { Icon } from '@/ui/pictures/Icon';
import { Screen } from '@/ui/screen/Screen';
import { surfaces } from '@/ui/tokens/look';
import { promotionStores } from '../stores';
import { earningColumns, inPlaceOf, nothingFound } from './parts';
import type { CashbackPayout, CashbackPayoutDetailRow } from './records';

/**
 * The first space of the time becomes a line break, so that date and hour stand one above the
 * other. This touches the cell alone: `openPayout` passes on the time as the server wrote it.
 */
const payoutColumns: Column<CashbackPayout>[] = [
  { title: '返水时间', cell: (row) => row.receiveTime?.replace(' ', '\n'), weight: 1.2 },
  { title: '游戏种类', cell: (row) => row.name, lines: 2 },
  { title: '投注量', cell: (row) => row.betAmount },
  { title: '返水金额', cell: (row) => row.amount },
  { title: '', cell: () => <Icon name="chevron-right" size={14} color={surfaces.arrow} />, weight: 0.3 },
];

const openPayout = ({ gbtId, receiveTime }: CashbackPayout) =>
  navigate('CashbackRecordDetail', { headerTitle: '返水记录详情', gbtId, receiveTime });

/** The cashbacks that have been paid, newest first. */
export const CashbackRecordScreen = () => (
  <Screen title={useParams('CashbackRecord').headerTitle} scroll={false}>
    <SignedIn>
      <Payouts />
    </SignedIn>
  </Screen>
);

/**
 * Hands over the list itself and not its rows, because this one comes in pages. `PayoutGames`
 * reads the rows of a list that arrives in one piece, and has to be an observer for that.
 */
function Payouts() {
  const { cashback } = useStores(promotionStores);
  useVisit(cashback.queryCashbackRecordList);
  return (
    <Table columns={payoutColumns} list={cashback.cashbackRecordList} empty={nothingFound} onPressRow={openPayout} />
  );
}

/**
 * Called without a callback, `earningColumns` leaves the percentage heads without a help action
 * here.
 */
const gameColumns = [
  { title: '游戏', cell: (row: CashbackPayoutDetailRow) => row.name, lines: 2 },
  ...earningColumns(),
];

/** One of them, game by game. */
export const CashbackRecordDetailScreen = () => (
  <Screen title={useParams('CashbackRecordDetail').headerTitle} scroll={false} aboveEdge>
    <SignedIn>
      <PayoutGames />
    </SignedIn>
  </Screen>
);

const PayoutGames = observer(function PayoutGames() {
  const { cashbackRecordDetailList: list, queryCashbackRecordDetailList } = useStores(promotionStores).cashback;
  const { gbtId, receiveTime } = useParams('CashbackRecordDetail');
  useVisit(() => queryCashbackRecordDetailList(gbtId, receiveTime));
  return <Table columns={gameColumns} rows={list.rows} empty={inPlaceOf(list)} />;
});
