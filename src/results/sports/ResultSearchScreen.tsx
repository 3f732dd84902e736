/*
 * Searches the result groups that the `result` store already holds and lists the hits, each of
 * which opens its detail screen. Typing changes only `keyword`; `searchForm` runs the search and
 * puts the hits into `dataList`, where they stay until the next one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { goBack, navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { resultStores } from '@/results/stores';
import { TextButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { SearchBox } from '@/ui/fields/SearchBox';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces, TOUCH_TARGET } from '@/ui/tokens/look';
import { TimeColumn } from './resultRows';
import { type Found, searchResults } from './search';

/** Looks for a team in what the results list has loaded. It asks the server for nothing. */
export function ResultSearchScreen() {
  // `sport` doesn't narrow the search, it is only passed on to the detail screen. It therefore has
  // to be the sport whose list the store holds.
  const { selectedSportFilter: sport, selectedTab: type } = useParams('SearchPage');
  const { result } = useStores(resultStores);
  const { top } = useSafeAreaInsets();
  const [keyword, setKeyword] = useState('');
  const [dataList, setDataList] = useState<Found[]>([]);

  function searchForm() {
    // An empty keyword keeps the earlier hits. The list is read at this moment, so results that
    // load later are found only by searching again.
    if (keyword) setDataList(searchResults(result.sportMatchList, type, keyword));
  }

  // An element, not a component declared in here: that would be a new type on each render, so the
  // search box would be mounted anew and lose its focus.
  const header = (
    <View style={{ paddingTop: top + space.tiny }}>
      <View style={styles.searchRow}>
        <SearchBox
          label="球队名"
          placeholder="输入球队名搜索"
          autoFocus
          value={keyword}
          onChange={setKeyword}
          onSearch={searchForm}
        />
        <TextButton text="取消" tone="muted" onPress={goBack} />
      </View>
      <View style={styles.note}>
        <Txt tone="muted">仅搜索当天的赛果</Txt>
      </View>
    </View>
  );

  // A line is coloured only when it equals the keyword exactly; one that merely contains it stays
  // plain. The comparison uses the text now in the box, so the colours can change before the next
  // search.
  return (
    <Screen header={header} backgroundColor={surfaces.card}>
      {dataList.map(({ gameId, time, lines }) => (
        <Press
          key={gameId}
          feedback="tint"
          style={styles.found}
          onPress={() => navigate('SportDetail', { sport, type, gameId })}
        >
          <TimeColumn time={time} />
          <View style={styles.names}>
            {lines.map((line, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
              <Txt key={place} tone={line === keyword ? 'primary' : 'main'} lines={1}>
                {line}
              </Txt>
            ))}
          </View>
        </Press>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  searchRow: {
    height: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.regular,
    paddingHorizontal: space.regular,
  },
  note: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: space.tiny,
    backgroundColor: surfaces.page,
  },
  found: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.small,
    paddingLeft: space.tiny,
    paddingRight: space.regular,
    borderBottomWidth: 1,
    borderBottomColor: surfaces.line,
  },
  names: { flex: 1 },
});
