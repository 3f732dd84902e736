import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useStores } from '@/app/lib/stores';
import { goBack, navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { resultStores } from '@/results/stores';
import { Press } from '@/ui/controls/Press';
import { Entry } from '@/ui/fields/Entry';
import { Icon } from '@/ui/pictures/Icon';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, TOUCH_TARGET, tones } from '@/ui/tokens/look';
import { TimeColumn } from './resultRows';
import { type Found, searchResults } from './search';

/** Looks for a team in what the results list has loaded. It asks the server for nothing. */
export function ResultSearchScreen() {
  const { selectedSportFilter: sport, selectedTab: type } = useParams('SearchPage');
  const { result } = useStores(resultStores);
  const { top } = useSafeAreaInsets();
  const [keyword, setKeyword] = useState('');
  const [dataList, setDataList] = useState<Found[]>([]);

  function searchForm() {
    if (keyword) setDataList(searchResults(result.sportMatchList, type, keyword));
  }

  const header = (
    <View style={{ paddingTop: top + space.tiny }}>
      <View style={styles.searchRow}>
        <View style={styles.field}>
          <Icon name="search" size={14} color={tones.faint} />
          <Entry
            aria-label="球队名"
            placeholder="输入球队名搜索"
            autoFocus
            enterKeyHint="search"
            value={keyword}
            style={styles.entry}
            onChangeText={setKeyword}
            onSubmitEditing={searchForm}
          />
        </View>
        <Press style={styles.cancel} onPress={goBack}>
          <Txt size={15}>取消</Txt>
        </Press>
      </View>
      <View style={styles.note}>
        <Txt tone="muted">仅搜索当天的赛果</Txt>
      </View>
    </View>
  );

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
  searchRow: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.regular },
  field: {
    flex: 4,
    height: 35,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.tiny,
    paddingHorizontal: space.small,
    borderRadius: corners.small,
    backgroundColor: '#EDEDED',
  },
  entry: { flex: 1, minWidth: 0, height: 35 },
  cancel: { flex: 1, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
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
