/*
 * Shows one day's results of a sport in two tabs that share the single list of the `result` store.
 * The day and the folded leagues are local state, while the sport and the tab belong to the
 * parent, which hears of a change through `onChangeTab`. A new sport, tab or day leads to
 * `getMatchList`; the groups it brings are flattened by `linesOf` and drawn by `renderLine`.
 * Pressing a match or market opens its detail screen.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useReturn } from '@/app/navigation/useReturn';
import { serverToday } from '@/app/net/clock';
import { RESULTS_GROUND } from '@/results/draws/drawListStyles';
import type { ResultTab } from '@/results/routes';
import { resultStores } from '@/results/stores';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { TabStrip } from '@/ui/controls/TabStrip';
import { Fold } from '@/ui/lists/Fold';
import { PagedRows } from '@/ui/lists/PagedListView';
import { EmptyView } from '@/ui/screen/EmptyView';
import { LoadingView } from '@/ui/screen/Spinner';
import { SCROLL_END, space } from '@/ui/tokens/look';
import { DayBar } from './DayBar';
import { entriesOf, type FinishedMatch, type ResultGroup, type SettledMarket } from './records';
import { MarketRow, MatchRow, ScoreHeadings } from './resultRows';

/**
 * `as const` keeps the keys as literals, so they fit `ResultTab`.
 */
const TABS = [
  { key: 'match', title: '联赛' },
  { key: 'outright', title: '冠军' },
] as const;

interface Props {
  selectedSportFilter: string;
  selectedTab: ResultTab;
  onChangeTab: (tab: ResultTab) => void;
}

/** One day's finished matches or settled outrights of a sport. Another tab or sport keeps the day. */
export function SportResults({ selectedSportFilter: sport, selectedTab: type, onChangeTab }: Props) {
  // `serverToday` is passed, not called, so React runs it for the first render only. The day then
  // stays until the bar changes it, even past midnight.
  const [day, setDay] = useState(serverToday);
  // The store holds one list: the page that a swipe brings in loads once it is the chosen one.
  const page = (tab: ResultTab) =>
    tab === type ? <SportResultList key={`${sport} ${day}`} sport={sport} type={type} day={day} /> : <LoadingView />;
  return (
    <View style={styles.page}>
      <TabStrip tabs={TABS} value={type} onChange={onChangeTab} />
      <DayBar day={day} onChange={setDay} />
      <SwipeTabs tabs={TABS} value={type} onChange={onChangeTab} page={page} foot={null} />
    </View>
  );
}

/**
 * `kind` tells `renderLine` which fields a line has, and is also given to the list as the row's
 * kind.
 */
type Line = { key: string } & (
  | { kind: 'league'; name: string }
  | { kind: 'match'; match: FinishedMatch }
  | { kind: 'market'; market: SettledMarket }
);

/** The leagues laid out flat, so that the rows of a long one are recycled too. */
const linesOf = (groups: readonly ResultGroup[], type: ResultTab, folded: readonly string[]): Line[] =>
  groups.flatMap(({ matchName: name = '', schedule, games }, place): Line[] => {
    // Keys are made of places: the third league's heading is '2' and its first row '2 0'. They are
    // counted before folding, so folding one league leaves the keys of the others alone.
    const rows: Line[] =
      type === 'match'
        ? entriesOf(schedule).map((match, row) => ({ key: `${place} ${row}`, kind: 'match', match }))
        : entriesOf(games).map((market, row) => ({ key: `${place} ${row}`, kind: 'market', market }));
    // A folded league keeps its heading, or it couldn't be opened again. Folding goes by name, so
    // groups that share a name, or have none, fold together.
    return [{ key: `${place}`, kind: 'league', name }, ...(folded.includes(name) ? [] : rows)];
  });

interface ListProps {
  sport: string;
  type: ResultTab;
  day: string;
}

const SportResultList = observer(function SportResultList({ sport, type, day }: ListProps) {
  const { result } = useStores(resultStores);
  // Names of the folded leagues. The list is keyed by sport and day, so a change of either mounts
  // it anew with nothing folded.
  const [folded, setFolded] = useState<readonly string[]>([]);
  // Before it is painted: the store still holds the last list.
  useLayoutEffect(() => void result.getMatchList(sport, type, day), [result, sport, type, day]);
  // The results of the other tab bar share the store.
  useReturn(() => {
    // Loads only if the store now holds another query, so a plain return keeps the pages that are
    // already there.
    if (!result.matches.shows({ sport, type, date: day })) void result.getMatchList(sport, type, day);
    return undefined;
  });
  const groups = result.sportMatchList;
  // When a further page adds nothing, `sportMatchList` stays the same array, so `lines` stays the
  // same too and the list sees no change.
  const lines = useMemo(() => linesOf(groups, type, folded), [groups, type, folded]);

  const open = (gameId: number | string) => navigate('SportDetail', { sport, type, gameId });

  function renderLine(line: Line) {
    if (line.kind === 'match')
      return <MatchRow match={line.match} sport={sport} onPress={() => open(line.match.gameId)} />;
    if (line.kind === 'market') return <MarketRow market={line.market} onPress={() => open(line.market.gameId)} />;
    // Only a league can get here. Its fold state is changed by making a new array, since the memo
    // above compares `folded` by identity.
    return (
      <View style={styles.league}>
        <Fold
          title={line.name}
          end={type === 'match' ? <ScoreHeadings sport={sport} /> : null}
          open={!folded.includes(line.name)}
          onChange={(opens) => setFolded(opens ? folded.filter((name) => name !== line.name) : [...folded, line.name])}
        />
      </View>
    );
  }

  // `list` is the store's paged list of groups, `rows` the flat lines made from it. Folding every
  // league still leaves the headings, so `lines` is empty only when there are no groups.
  return (
    <PagedRows
      list={result.matches}
      rows={lines}
      rowKey={({ key }) => key}
      rowKind={({ kind }) => kind}
      renderRow={renderLine}
      empty={<EmptyView text="暂无记录" />}
      contentStyle={{ paddingBottom: SCROLL_END }}
      onRefresh={result.pullMatchList}
    />
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: RESULTS_GROUND },
  league: { paddingTop: space.tiny },
});
