import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { homeStores } from '@/home/stores';
import type { SportType } from '@/results/resultStore';
import { resultStores } from '@/results/stores';
import { showToast } from '@/ui/dialogs/toast';
import { NoRows } from '@/ui/lists/PagedListView';
import { Screen } from '@/ui/screen/Screen';
import { Tag } from '@/ui/text/Tag';
import { GameGrid } from '../shared/GameGrid';
import { openGame, openLottery } from '../shared/openGame';
import { Section } from '../shared/Section';

/** The external platform whose sports section stands among the sports. */
const SPORTS_PLATFORM = 8;

const closedMark = ({ status }: { status?: number }) => (status === 1 ? null : <Tag text="未开放" tone="muted" />);

/** Every lottery by category, and the sports; what the user plays most comes first. */
export const AllTicketScreen = observer(function AllTicketScreen() {
  const { lobby, result, settings } = useStores(homeStores, resultStores);
  const load = useCallback(async () => {
    // Nothing of it shows here: the filters of the order lists choose from it.
    void lobby.loadDigitalGames();
    await Promise.all([lobby.groups.refresh(), result.getSportList()]);
  }, [lobby, result]);
  useEffect(() => void load(), [load]);

  const isSportsFirst = settings.preference === 'sports';
  return (
    <Screen title="全部彩种" onRefresh={load}>
      {isSportsFirst ? <Sports /> : null}
      <Lotteries />
      {isSportsFirst ? null : <Sports />}
    </Screen>
  );
});

const Lotteries = observer(function Lotteries() {
  const { groups } = useStores(homeStores).lobby;
  if (groups.isEmpty) return null;
  if (groups.rows.length === 0) return <NoRows list={groups} />;
  return groups.rows.map(({ displayId, displayName, lotteryList }) => (
    <Section key={displayId} title={displayName}>
      <GameGrid columns={3} size={40} entries={lotteryList} markOf={closedMark} onPress={openLottery} />
    </Section>
  ));
});

const Sports = observer(function Sports() {
  const { result, auth } = useStores(resultStores);
  const { sports, sportList } = result;

  function open(sport: SportType) {
    if (sport.platformId === SPORTS_PLATFORM) openGame(sport, 'allTickets');
    else if (sport.status === 1) void auth.navigateSport(sport);
    else showToast('此球类暂未开放，敬请期待');
  }

  return (
    <Section title="体彩">
      {sportList.length === 0 ? (
        <NoRows list={sports} />
      ) : (
        <GameGrid
          columns={3}
          size={40}
          entries={sportList.map((sport) => ({ ...sport, sportId: sport.id }))}
          markOf={closedMark}
          onPress={open}
        />
      )}
    </Section>
  );
});
