import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { TabStrip } from '@/ui/controls/TabStrip';
import { EmptyView, FailedView } from '@/ui/screen/EmptyView';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import { GameGrid } from '../shared/GameGrid';
import { Section } from '../shared/Section';
import { openEntry, openPlatform } from './openEntry';

/** The games by tab. Before a tab is tapped the recommended ones show. */
export const GameTabs = observer(function GameTabs() {
  const { home } = useStores();
  const { indexTabs, selectedTab = indexTabs[0], loads } = home;
  if (!selectedTab) {
    return (
      <Section>
        {loads.indexTabs === 'waiting' ? (
          <>
            <View style={styles.tabs} />
            <ComingGames />
          </>
        ) : loads.indexTabs === 'failed' ? (
          <FailedView onRetry={home.init} />
        ) : (
          <EmptyView />
        )}
      </Section>
    );
  }
  return (
    <Section>
      <TabStrip
        tabs={indexTabs.map(({ name }) => ({ key: name, title: name }))}
        value={selectedTab.name}
        // Until one is tapped, the first is marked over the recommended games.
        reportsChosen
        onChange={(name) => {
          const tab = indexTabs.find((one) => one.name === name);
          // The list of a new tab says itself when it doesn't come.
          if (tab && tab !== home.selectedTab) void home.selectTab(tab);
        }}
      />
      <Games />
    </Section>
  );
});

const Games = observer(function Games() {
  const { home } = useStores();
  const { category, selectedTab, others } = home;
  const entries = home.games.get(category);
  const height = useRef(FULL_LIST);

  // As high as the list before it, so that what lies below stays in its place.
  if (home.listLoading) return <ComingGames minHeight={height.current} />;
  if (!entries) return <FailedView onRetry={() => home.loadGameList(category)} />;
  if (entries.length === 0) return <EmptyView />;
  return (
    <View
      style={styles.games}
      onLayout={(event) => {
        height.current = event.nativeEvent.layout.height;
      }}
    >
      {others.length > 0 ? (
        <>
          <GameGrid columns={2} wide kind="slots" entries={others} onPress={(one) => openPlatform(one, selectedTab)} />
          <Txt role="heading" size={15} bold style={styles.title}>
            推荐
          </Txt>
        </>
      ) : null}
      <GameGrid columns={2} wide entries={entries} onPress={(entry) => openEntry(entry, selectedTab)} />
    </View>
  );
});

const FIVE_ROWS = Array.from({ length: 10 }, (_, place) => place);
const ROW = 69;
/** Most lists have sixteen games. */
const FULL_LIST = 8 * ROW + 2 * space.tiny;

/** The shape of the games that are on their way. */
function ComingGames({ minHeight = FULL_LIST }: { minHeight?: number }) {
  return (
    <View role="progressbar" aria-label="加载中" style={[styles.games, styles.coming, { minHeight }]}>
      {FIVE_ROWS.map((place) => (
        <View key={place} style={styles.cell}>
          <View style={styles.disc} />
          <View style={styles.name} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  tabs: {
    height: 44 + StyleSheet.hairlineWidth,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  games: { paddingVertical: space.tiny },
  title: { marginTop: space.small, marginHorizontal: space.regular },
  coming: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
  cell: { width: '50%', height: ROW, flexDirection: 'row', alignItems: 'center', gap: space.small, paddingLeft: 15 },
  disc: { width: 45, height: 45, borderRadius: 23, backgroundColor: surfaces.coming },
  name: { width: 75, height: 14, borderRadius: corners.tag, backgroundColor: surfaces.coming },
});
