import { useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { LeaguePicker } from '@/sports/shared/LeaguePicker';
import { LeagueChoice } from '@/sports/shared/leagueChoice';
import { MATCH_PLAY_TYPES } from '../odds/vocabulary';
import { vorselStores } from '../stores';
import { deepGreen } from '../widgets/colours';

/** The list below loads anew when it is back on top with other leagues. */
export function LeagueFilterScreen() {
  const { fetch } = useStores(vorselStores).vorselSports;
  const [choice] = useState(() => {
    const { eventType, sportType, matchesAcitveStr } = fetch;
    const playTypeGroup = eventType === 'outright' ? eventType : MATCH_PLAY_TYPES;
    return new LeagueChoice({ eventType, playTypeGroup, sportType }, matchesAcitveStr, true);
  });
  return <LeaguePicker choice={choice} color={deepGreen} onConfirm={fetch.changeMatches} />;
}
