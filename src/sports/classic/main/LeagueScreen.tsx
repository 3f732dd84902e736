import { useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { tabsOf } from '@/sports/playTypeTabs';
import { LeaguePicker } from '@/sports/shared/LeaguePicker';
import { LeagueChoice } from '@/sports/shared/leagueChoice';
import { sportStores } from '@/sports/shared/stores';
import { classicSportStores } from '../stores';

/** Narrows the lists of a sport to some of the leagues that its tab holds. */
export function LeagueScreen() {
  const { engName = '', eventType } = useParams('League');
  const { sports, sportBet } = useStores(sportStores, classicSportStores);
  const [choice] = useState(() => {
    const [playTypeGroup = ''] = tabsOf(engName)[sports.tabIndex] ?? [];
    return new LeagueChoice({ eventType, playTypeGroup, sportType: engName }, sports.matchesAcitve);
  });
  const confirm = (matches: string) => {
    sportBet.clearBetInfo();
    sports.changeMatches(matches);
  };
  return <LeaguePicker choice={choice} onConfirm={confirm} />;
}
