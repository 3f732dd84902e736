import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { useBanAlert } from '@/sports/shared/banAlert';
import { useSectionBack } from '@/sports/shared/useSectionBack';
import { Screen } from '@/ui/screen/Screen';
import { WithSlip } from '../slip/WithSlip';
import { vorselStores } from '../stores';
import { AllLeagueHeader } from './AllLeagueHeader';
import { AllLeagueVisit } from './allLeagueVisit';
import { ChampionList } from './ChampionList';
import { LeagueList } from './LeagueList';
import { MatchList } from './matchList';

/** The first screen of the section. All its others lie over it and read what was chosen here. */
export const AllLeagueScreen = observer(function AllLeagueScreen() {
  const sport = useParams('AllLeague');
  const { auth, vorselSports } = useStores(vorselStores);
  const { fetch } = vorselSports;
  const [visit] = useState(() => new AllLeagueVisit());
  const goBack = useSectionBack();
  useBanAlert('vorsel');

  useEffect(() => visit.show(sport), [visit, sport]);
  useEffect(() => visit.close, [visit]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: limits follow whoever is logged in
  useEffect(() => void fetch.fetchUserBettingLimit(), [auth.user.userName]);

  const { list } = visit;
  return (
    <WithSlip>
      <Screen
        header={<AllLeagueHeader visit={visit} onBack={goBack} />}
        scroll={false}
        state={list ? undefined : visit.tabsState}
        onRetry={() => visit.loadTabs()}
      >
        {list instanceof MatchList ? (
          <LeagueList key={fetch.eventType} visit={visit} list={list} />
        ) : (
          list && <ChampionList visit={visit} list={list} />
        )}
      </Screen>
    </WithSlip>
  );
});
