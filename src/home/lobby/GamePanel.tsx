import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { useStores } from '@/app/lib/stores';
import { homeStores } from '@/home/stores';
import { SwipeTabs } from '@/ui/controls/SwipeTabs';
import { NoRows } from '@/ui/lists/PagedListView';
import type { GamePlatform } from '../records';
import { GamePages } from '../shared/GamePages';
import { openGame } from '../shared/openGame';
import { CategoryPanel, tilesStyle } from './CategoryPanel';

/** The lobby's external games: a page for each platform. */
export const GamePanel = observer(function GamePanel() {
  const { videoTabs } = useStores(homeStores).lobby;
  const { rows } = videoTabs;
  const [chosen, setChosen] = useState<number>();
  useEffect(() => {
    if (videoTabs.rows.length === 0) void videoTabs.refresh();
  }, [videoTabs]);

  const [first] = rows;
  if (!first) return <NoRows list={videoTabs} />;
  return (
    <SwipeTabs
      tabs={rows.map(({ id, name }) => ({ key: id, title: name }))}
      value={chosen ?? first.id}
      onChange={setChosen}
      tabWidth={100}
      page={(id) => <PlatformGames platformId={id} />}
    />
  );
});

const PlatformGames = observer(function PlatformGames({ platformId }: { platformId: GamePlatform['id'] }) {
  const { lobby } = useStores(homeStores);
  const categories = lobby.categoriesOf(platformId);
  const [choice, setChoice] = useState({ category: categories[0], taps: 0 });
  const list = lobby.gamesOf(choice.category);

  useFocusEffect(useCallback(() => void lobby.loadCategoriesOf(platformId), [lobby, platformId]));
  useEffect(() => {
    if (list.rows.length === 0 && list.state !== 'loading') void list.refresh();
  }, [list]);

  return (
    <CategoryPanel
      categories={categories}
      value={choice.category.id}
      onChange={(category) => setChoice({ category, taps: choice.taps + 1 })}
    >
      <GamePages
        // Each choice starts at the top.
        key={choice.taps}
        list={list}
        contentStyle={tilesStyle}
        onRefresh={() => list.open({ force: true }, { keepRows: true })}
        onPress={(game) => openGame(game, 'lobbyGames')}
      />
    </CategoryPanel>
  );
});
