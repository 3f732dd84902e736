/*
 * Lists the matches found for the name in the route's params and opens one on a tap. Sport and
 * event type are read from the section's store on the first render and go into a single list
 * object, which is opened after mounting and handed to the paged view. The same two values decide
 * how the cards are written and whether parlay picks are cleared.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { useReturn } from '@/app/navigation/useReturn';
import { TeamEmblem } from '@/sports/shared/TeamEmblem';
import { Press } from '@/ui/controls/Press';
import { PagedListView } from '@/ui/lists/PagedListView';
import { EmptyView } from '@/ui/screen/EmptyView';
import { HeaderIcon } from '@/ui/screen/HeaderBar';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space } from '@/ui/tokens/look';
import type { Asked } from '../odds/converters';
import { dayAndTime } from '../odds/oddsNames';
import type { SportSchedule } from '../odds/records';
import { MATCH_PLAY_TYPES } from '../odds/vocabulary';
import { vorselStores } from '../stores';
import { deepGreen } from '../widgets/colours';
import { cardStyles } from '../widgets/LeagueCard';
import { SideMarketTag } from '../widgets/SideMarketTag';
import { foundMatches } from './leagueSearch';

/** The matches of one league or team under the section's present event type. */
export function LeagueSearchResultScreen() {
  const { teamName, playTypeGroup = MATCH_PLAY_TYPES } = useParams('LeagueSearchResult');
  const { fetch, bet } = useStores(vorselStores).vorselSports;
  const navigation = useNavigation();
  // Held in state without a setter: if the section's event type changes later, the cards and the
  // parlay check still match what this search asked for.
  const [asked] = useState(() => ({ sportType: fetch.sportType, eventType: fetch.eventType }));
  // The initializer runs once for a mounted screen. A list made anew on each render would lose its
  // rows, and the effect below, which depends on it, would open it again every time.
  const [matches] = useState(() => foundMatches({ ...asked, playTypeGroup, teamName }));
  // `void` drops the result of `open`, since React takes whatever an effect returns for its
  // cleanup function.
  useEffect(() => void matches.open(), [matches]);
  // Parlay picks survive only if this search was itself made under a parlay.
  useReturn(() => {
    if (asked.eventType !== 'parlay') bet.clearParlayBetting();
  });

  // Takes off this screen and the one beneath it. That counts on the search screen lying directly
  // below; reached by another way, this would close a screen that has nothing to do with the
  // search.
  const closeSearch = () => navigation.dispatch(StackActions.pop(2));
  const header = (
    <PageHeader
      headerTitle={teamName}
      backgroundColor={deepGreen}
      headerRight={() => <HeaderIcon icon="x" label="关闭搜索" onPress={closeSearch} />}
    />
  );
  return (
    <Screen header={header} scroll={false}>
      <PagedListView
        list={matches}
        rowKey={({ scheduleId }) => scheduleId}
        renderRow={(match) => (
          <SearchResultCard
            {...asked}
            match={match}
            onPress={() => navigate('SingleLeague', fetch.matchQuery(match.scheduleId))}
          />
        )}
        empty={<EmptyView text="目前无比赛内容" />}
      />
    </Screen>
  );
}

function SearchResultCard({
  match,
  eventType,
  sportType,
  onPress,
}: Asked & { match: SportSchedule; onPress: () => void }) {
  const { matchName, homeName, guestName, homeScore = '', guestScore = '', timer = '' } = match;
  // In play, the score stands on top and the first two words of the timer below it, each on its
  // own line: "2H 63:10 x" gives "2H" over "63:10". Otherwise the day stands over the time, each
  // "-" if the beginning can't be read. The empty defaults above keep "undefined" out of the
  // score.
  const [first, ...below] =
    eventType === 'inPlayNow'
      ? [`${homeScore} - ${guestScore}`, ...timer.split(' ').slice(0, 2)]
      : dayAndTime(match.beginTime);
  return (
    <Press feedback="tint" style={[cardStyles.row, cardStyles.first, cardStyles.last, styles.card]} onPress={onPress}>
      <View style={styles.line}>
        <TeamEmblem sportEngName={sportType} teamName={matchName} kind="League" size={20} />
        <Txt size={13} tone="muted" lines={1} style={styles.name}>
          {matchName}
        </Txt>
        <SideMarketTag gameType={match.gameType} />
      </View>
      <View style={styles.line}>
        <Txt size={15} style={styles.name}>
          {homeName} VS {guestName}
        </Txt>
        <View>
          <Txt bold figures center>
            {first}
          </Txt>
          <Txt size={12} tone="muted" figures center>
            {below.join('\n')}
          </Txt>
        </View>
      </View>
    </Press>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.tiny, paddingVertical: space.small, paddingHorizontal: space.regular },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.small },
  name: { flex: 1 },
});
