/*
 * Draws the two paged lists of team bets, one for each product. Both take their rows from the
 * screen's TeamBets, sift them by the status of the open tab and hand the paging to PagedListView.
 * The sports list also has a header with the totals that came with the query.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import type { Figure } from '@/app/lib/records';
import { PagedListView } from '@/ui/lists/PagedListView';
import { FailedView } from '@/ui/screen/EmptyView';
import { Mark, Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import type { TeamOrder } from '../records';
import { LotteryOrderRow, SportsOrderRow } from './orderRows';
import type { TeamBets } from './teamBets';

interface Props {
  bets: TeamBets;
  /** "all", or the status of the rows that show. */
  status: string;
  /**
   * Serves both a refresh and the retry after a failure.
   */
  onRefresh: () => unknown;
}

/**
 * Sifts just the pages loaded so far, without a request: of 20 loaded rows with 3 wins, the "win"
 * tab shows 3 until more pages come. A row whose status has no tab of its own shows under "all"
 * alone.
 */
const withStatus = <Row extends TeamOrder>(rows: Row[], status: string) =>
  status === 'all' ? rows : rows.filter((row) => row.status === status);

/** Orders come without an id. */
const byPlace = (_row: unknown, place: number) => place;

export const TeamLotteryOrderList = observer(function TeamLotteryOrderList({ bets, status, onRefresh }: Props) {
  return (
    <PagedListView
      list={bets.digital}
      rows={withStatus(bets.digital.rows, status)}
      rowKey={byPlace}
      renderRow={(order) => <LotteryOrderRow {...order} />}
      failed={<FailedView onRetry={onRefresh} />}
      onRefresh={onRefresh}
    />
  );
});

export const TeamSportsOrderList = observer(function TeamSportsOrderList({ bets, status, onRefresh }: Props) {
  // The rows depend on the tab, but the totals below don't: they stay those of the whole query.
  // They are hidden while the tab has no rows.
  const rows = withStatus(bets.sports.rows, status);
  const totals = (
    <View style={styles.totals}>
      <Total label="投注量：" value={bets.totals.totalBetAmount} />
      <Total label="盈亏量：" value={bets.totals.totalActualBonus} />
    </View>
  );
  return (
    <PagedListView
      list={bets.sports}
      rows={rows}
      rowKey={byPlace}
      renderRow={(order) => <SportsOrderRow {...order} />}
      header={rows.length > 0 ? totals : undefined}
      failed={<FailedView onRetry={onRefresh} />}
      onRefresh={onRefresh}
    />
  );
});

/**
 * A missing or empty value shows as 0, which is what the header has until the totals arrive.
 */
const Total = ({ label, value }: { label: string; value?: Figure }) => (
  <Txt size={13} figures>
    {label}
    <Mark tone="primary">{value || 0}</Mark>
  </Txt>
);

const styles = StyleSheet.create({
  totals: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    marginTop: space.small,
    paddingVertical: 8,
    paddingHorizontal: space.regular,
    backgroundColor: surfaces.card,
  },
});
