import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { goBack, navigate } from '@/app/navigation/navigation';
import { Press } from '@/ui/controls/Press';
import { SearchBox } from '@/ui/fields/SearchBox';
import { NoRows } from '@/ui/lists/PagedListView';
import { Row } from '@/ui/lists/Row';
import { Card } from '@/ui/screen/Card';
import { EmptyView } from '@/ui/screen/EmptyView';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, TOUCH_TARGET } from '@/ui/tokens/look';
import { vorselStores } from '../stores';
import { deepGreen, paleGrey } from '../widgets/colours';
import { LeagueSearch, type SearchItem } from './leagueSearch';

const showMatches = ({ name, playTypeGroup }: SearchItem) =>
  navigate('LeagueSearchResult', { teamName: name, playTypeGroup });

/** Finds a league or a team of the present sport by its name. */
export const LeagueSearcherScreen = observer(function LeagueSearcherScreen() {
  const { fetch } = useStores(vorselStores).vorselSports;
  const [search] = useState(() => new LeagueSearch(fetch.sportType));
  useEffect(() => void search.recommendLists.open(), [search]);

  return (
    <Screen header={<SearchHeader search={search} sportName={fetch.updatedSportType?.name} />}>
      {search.keyWord ? <KeywordResults search={search} /> : <Recommended search={search} />}
    </Screen>
  );
});

const SearchHeader = observer(function SearchHeader({
  search,
  sportName,
}: {
  search: LeagueSearch;
  sportName?: string;
}) {
  const field = (
    <SearchBox
      white
      placeholder="联赛/赛事搜索"
      value={search.keyWord}
      onChange={search.searchKeyWordData}
      style={styles.field}
    />
  );
  return (
    <PageHeader
      backgroundColor={deepGreen}
      headerLeft={() => (
        <Txt size={15} tone="white" lines={1}>
          {sportName}
        </Txt>
      )}
      headerCenter={() => field}
      rightWidth={TOUCH_TARGET}
      headerRight={() => (
        <Press style={styles.cancel} onPress={goBack}>
          <Txt size={15} tone="white">
            取消
          </Txt>
        </Press>
      )}
    />
  );
});

const KeywordResults = observer(function KeywordResults({ search: { searchResult } }: { search: LeagueSearch }) {
  if (searchResult.rows.length === 0) return <NoRows list={searchResult} empty={<EmptyView text="暂无搜寻结果" />} />;
  return searchResult.rows.map((item, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: teams of two leagues may share a name
    <Row key={place} title={item.name} onPress={() => showMatches(item)} />
  ));
});

const Recommended = observer(function Recommended({ search: { recommendLists } }: { search: LeagueSearch }) {
  if (recommendLists.rows.length === 0)
    return <NoRows list={recommendLists} empty={<EmptyView text="目前无比赛内容" />} />;
  return recommendLists.rows.map(({ title, items }) => (
    <Card key={title} style={styles.card}>
      <Txt size={15} bold role="heading">
        {title}
      </Txt>
      <View style={styles.chips}>
        {items.map((item, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a name may have been searched twice
          <Press key={place} style={styles.chip} onPress={() => showMatches(item)}>
            <Txt size={13} lines={1}>
              {item.name}
            </Txt>
          </Press>
        ))}
      </View>
    </Card>
  ));
});

const styles = StyleSheet.create({
  // It takes all that the two ends don't need.
  field: { flexBasis: '100%', flexShrink: 1, marginLeft: space.tiny },
  cancel: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'flex-end', justifyContent: 'center' },
  card: { gap: space.small, marginTop: space.small, marginHorizontal: space.small, padding: space.regular },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.small },
  chip: {
    maxWidth: '100%',
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: space.regular,
    borderRadius: 17,
    backgroundColor: paleGrey,
  },
});
