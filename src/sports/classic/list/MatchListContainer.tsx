import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { NothingOffered } from '@/sports/shared/closedPeriod';
import { LeagueBody, LeagueFoot, LeagueHead } from '@/sports/shared/LeagueAccordion';
import { sportStores } from '@/sports/shared/stores';
import { SearchButton } from '@/ui/fields/SearchBox';
import { PagedRows } from '@/ui/lists/PagedListView';
import { FailedView } from '@/ui/screen/EmptyView';
import { space } from '@/ui/tokens/look';
import { ListContext } from '../markets/grid';
import type { SportTemplate } from '../markets/templates';
import type { ListRow } from './listRows';
import type { MatchList } from './matchList';
import { TeamSearchBar } from './TeamSearchBar';

interface Props {
  list: MatchList;
  template: SportTemplate;
  /** Runs when it is first shown. */
  onOpen: () => void;
}

/** A tab of a sport: the search, and the leagues with their matches as the tab's template draws them. */
export const MatchListContainer = observer(function MatchListContainer({ list, template, onOpen }: Props) {
  const { sports } = useStores(sportStores);
  const isCollapsed = sports.needCollepseAllMatch;
  useEffect(() => {
    list.open();
    onOpen();
    return list.close;
  }, [list, onOpen]);

  return (
    <ListContext value={list}>
      <View style={styles.tools}>
        <TeamSearchBar keyword={list.searchKeyword} onSearch={list.search} />
        <SearchButton
          outline
          text={isCollapsed ? '展开全部' : '收起全部'}
          onPress={() => sports.collepseAllMatch(!isCollapsed)}
        />
      </View>
      <PagedRows
        list={list.leagues}
        rows={list.rows}
        rowKey={({ key }) => key}
        rowKind={({ kind }) => kind}
        renderRow={(row) => <Row row={row} list={list} template={template} />}
        empty={<NothingOffered closed={list.closed} />}
        failed={<FailedView text="加载失败,请下拉刷新" onRetry={list.leagues.refresh} />}
        onRefresh={list.onRefresh}
        onEnd={list.reachEnd}
      />
    </ListContext>
  );
});

const Row = observer(function Row({ row, list, template }: { row: ListRow } & Omit<Props, 'onOpen'>) {
  const { league, leagueId } = row;
  const { matchName } = league;
  const { MatchRow, OutrightRow, rightText } = template;
  switch (row.kind) {
    case 'head':
      return (
        <LeagueHead
          title={matchName ?? ''}
          sport={list.place.sport.engName}
          item={league}
          rightText={rightText?.(league, list.place.eventType)}
          open={list.folds.isOpen(leagueId)}
          onChange={(isOpen) => list.folds.setOpen(leagueId, isOpen)}
        />
      );
    case 'foot':
      return <LeagueFoot onPress={() => list.folds.setOpen(leagueId, false)} />;
    case 'match':
      return (
        <LeagueBody isFirst={row.isFirst}>
          {MatchRow ? <MatchRow matchName={matchName} schedule={row.schedule} /> : null}
        </LeagueBody>
      );
    case 'outright':
      return (
        <LeagueBody isFirst={row.isFirst}>
          {OutrightRow ? <OutrightRow matchName={matchName} game={row.game} /> : null}
        </LeagueBody>
      );
  }
});

const styles = StyleSheet.create({
  tools: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: space.small },
});
