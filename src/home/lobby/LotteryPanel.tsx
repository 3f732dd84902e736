import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { homeStores } from '@/home/stores';
import { Press } from '@/ui/controls/Press';
import { NoRows } from '@/ui/lists/PagedListView';
import { EmptyView } from '@/ui/screen/EmptyView';
import { GameGrid } from '../shared/GameGrid';
import { openLottery } from '../shared/openGame';
import { CategoryPanel, tilesStyle } from './CategoryPanel';
import { reload } from './reload';

const ALL = { id: 0, name: '全部' };

/** The lobby's lotteries by category. */
export const LotteryPanel = observer(function LotteryPanel() {
  const { digitalSectionData: sections } = useStores(homeStores).lobby;
  const [chosen, setChosen] = useState(ALL.id);
  useEffect(() => void reload(sections), [sections]);

  if (sections.rows.length === 0) {
    const nothing = (
      <Press onPress={() => reload(sections)}>
        <EmptyView />
      </Press>
    );
    return <NoRows list={sections} empty={nothing} />;
  }
  const shown = sections.rows.filter(({ id }) => chosen === ALL.id || chosen === id);
  return (
    <CategoryPanel
      categories={[ALL, ...sections.rows.map(({ id, title }) => ({ id, name: title }))]}
      value={chosen}
      onChange={({ id }) => setChosen(id)}
    >
      <ScrollView key={chosen} contentContainerStyle={tilesStyle}>
        <GameGrid columns={3} entries={shown.flatMap(({ data }) => data)} onPress={openLottery} />
      </ScrollView>
    </CategoryPanel>
  );
});
