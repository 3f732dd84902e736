import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import type { Sport } from '@/app/lib/records';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { useNewSession } from '@/app/navigation/useVisit';
import { useBanAlert } from '@/sports/shared/banAlert';
import { sportStores } from '@/sports/shared/stores';
import { useSectionBack } from '@/sports/shared/useSectionBack';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { Screen } from '@/ui/screen/Screen';
import { MatchListContainer } from '../list/MatchListContainer';
import { SPORT_TEMPLATES } from '../markets/templates';
import { SportBetSlip } from '../slip/SportBetSlip';
import { useSportsGuide } from './guide';
import { SportsHeader } from './SportsHeader';
import { SportVisit } from './sportVisit';

/** One sport in the classic section: a tab for each group of markets, and the slip. */
export function SportsMainScreen() {
  const sport = useParams('SportsMain');
  const goBack = useSectionBack();
  useSportsGuide();

  // An old order that is bet again can bring another sport.
  return <Visit key={sport.id} sport={sport} onBack={goBack} />;
}

const Visit = observer(function Visit({ sport, onBack }: { sport: Sport; onBack: () => void }) {
  const { sports } = useStores(sportStores);
  const [visit] = useState(() => new SportVisit(sport));
  useEffect(() => {
    visit.open();
    return visit.close;
  }, [visit]);
  // What was asked for with a session that had ended was refused: the matches, or already the menu. Visitors see them, too.
  useNewSession(() => (visit.state === 'failed' ? visit.load() : sports.changeTimestamp(Date.now())));
  useBanAlert('talvix');

  const { state, routes } = visit;
  const eventType = visit.selectedNavTile.typeEngName;
  return (
    <Screen
      header={<SportsHeader visit={visit} onBack={onBack} />}
      scroll={false}
      state={state !== 'success' ? state : routes.length === 0 ? 'empty' : undefined}
      onRetry={visit.load}
    >
      <Tabs key={eventType} visit={visit} />
      <SportBetSlip sport={visit.sport} eventType={eventType} />
    </Screen>
  );
});

const Tabs = observer(function Tabs({ visit }: { visit: SportVisit }) {
  const { sports } = useStores(sportStores);
  const { routes, countdown } = visit;
  const page = (index: number) => {
    const route = routes[index];
    const template = route && SPORT_TEMPLATES[route.template];
    return template && <MatchListContainer list={route.list} template={template} onOpen={countdown.startRefresh} />;
  };
  const tabs = routes.map(({ title }, index) => ({ key: index, title }));
  return <SwipeTabs tabs={tabs} value={sports.tabIndex} onChange={visit.goToTab} page={page} />;
});
