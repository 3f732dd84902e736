import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PagedRows } from '@/ui/lists/PagedListView';
import { space } from '@/ui/tokens/look';
import { LeagueCardHead } from '../widgets/LeagueCard';
import { NoPrices } from '../widgets/NoPrices';
import { MatchBlock } from './MatchBlock';
import type { MatchList } from './matchList';
import type { OutrightList } from './outrightList';

interface Props {
  list: MatchList;
  onOpen: (scheduleId: number) => void;
}

/** Leagues with their matches: under the section's header, and on the sheet "所有比赛". */
export const AllLeagueMatchList = observer(function AllLeagueMatchList({ list, onOpen }: Props) {
  const { pages, folds } = list;
  const { eventType = '', sportType = '' } = pages.query ?? {};
  useEffect(() => folds.follow(), [folds]);
  return (
    <PagedRows
      list={pages}
      rows={list.list}
      rowKey={({ key }) => key}
      rowKind={({ kind }) => kind}
      renderRow={(row) =>
        row.kind === 'league' ? (
          <LeagueCardHead folds={folds} matchId={row.matchId} title={row.title} />
        ) : (
          <MatchBlock row={row} eventType={eventType} sportType={sportType} onPick={list.pick} onOpen={onOpen} />
        )
      }
      empty={<NoLeagues list={list} />}
      contentStyle={styles.content}
    />
  );
});

export const NoLeagues = observer(function NoLeagues({ list: { pages } }: { list: MatchList | OutrightList }) {
  return <NoPrices failure={pages.failure} failedText="加载失败,请下拉刷新" onRetry={pages.refresh} />;
});

/** Over a list that the player has asked for anew; it takes his taps meanwhile. */
export const LoadingVeil = observer(function LoadingVeil({ list }: { list: MatchList }) {
  return list.pages.isLoading ? <View style={styles.veil} /> : null;
});

const styles = StyleSheet.create({
  content: { paddingBottom: space.large },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(245, 245, 249, 0.4)' },
});
