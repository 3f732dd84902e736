/*
 * Draws two paged record lists, one of transfers and one of game bets, from stores that the
 * exchange screen has set loading. Both share the date format, the empty view and the way rows are
 * keyed, and differ in how a row looks.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { epochText } from '@/app/lib/timeText';
import { homeStores } from '@/home/stores';
import { MonthHead } from '@/ui/lists/MonthList';
import { PagedListView } from '@/ui/lists/PagedListView';
import { RecordRow } from '@/ui/lists/Row';
import { EmptyView } from '@/ui/screen/EmptyView';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import type { GameBetRow, TransferRecord } from '../records';

const written = (seconds: number | undefined) => epochText(seconds, 'MM-DD HH:mm');

/**
 * Rows are keyed by position, so a further page leaves the earlier keys as they were. A row must
 * keep no state of its own, since after a refresh another record may stand in its place.
 */
const byPlace = (_row: unknown, place: number) => place;
const noRecords = <EmptyView text="暂无记录" />;

/**
 * The month in the heading is that of the first row and doesn't follow the scrolling. Refreshing
 * goes through getSwitchRecord because the list's loader takes a query object apart, and that
 * method supplies one.
 */
export const TransferRecords = observer(function TransferRecords() {
  const { exchangeHistory } = useStores(homeStores);
  const { list } = exchangeHistory;
  return (
    <>
      <MonthHead text={epochText(list.rows[0]?.createtime, 'YYYY-MM')} />
      <PagedListView
        list={list}
        rowKey={byPlace}
        renderRow={(record) => <Transfer {...record} />}
        empty={noRecords}
        onRefresh={() => exchangeHistory.getSwitchRecord()}
      />
    </>
  );
});

/**
 * The two tones work against each other: after a success the sum stands out and the state is
 * muted, after a failure the sum is muted and the state stands out. Any other status has both in
 * the primary tone.
 */
const Transfer = ({ fromPlatform = '', toPlatform = '', createtime, amount = '', status = '' }: TransferRecord) => (
  <RecordRow
    title={`${fromPlatform} → ${toPlatform}`}
    note={written(createtime)}
    sum={`${amount}元`}
    sumTone={status === '失败' ? 'muted' : 'primary'}
    state={`转换${status}`}
    stateTone={status === '成功' ? 'muted' : 'primary'}
  />
);

export function GameBets() {
  const { list } = useStores(homeStores).betHistory;
  return <PagedListView list={list} rowKey={byPlace} renderRow={(bet) => <Bet {...bet} />} empty={noRecords} />;
}

const Bet = ({ platformName, betTime, betAmount, bonus }: GameBetRow) => (
  <View style={styles.row}>
    <View style={styles.bet}>
      <View style={styles.name}>
        <Txt size={15} lines={1}>
          {platformName}
        </Txt>
        <Txt size={12} tone="muted" figures lines={1}>
          {written(betTime)}
        </Txt>
      </View>
      <Sum title="投注" amount={betAmount} />
      <Sum title="奖金" amount={bonus} />
    </View>
  </View>
);

/**
 * Only an undefined amount becomes 0; a string from the server is shown as it came.
 */
const Sum = ({ title, amount = 0 }: { title: string; amount?: number | string }) => (
  <View style={styles.sum}>
    <Txt size={12} tone="muted">
      {title}
    </Txt>
    <Txt size={15} tone="primary" figures>
      {amount}
    </Txt>
  </View>
);

/**
 * The sums share a minimum width, so that bets and prizes line up from row to row, and the name
 * takes what is left.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 65,
    justifyContent: 'center',
    paddingHorizontal: space.regular,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
    backgroundColor: surfaces.card,
  },
  bet: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  name: { flex: 1, gap: 3 },
  sum: { minWidth: '26%', alignItems: 'flex-end', gap: 3 },
});
