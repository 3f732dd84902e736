import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { useStores } from '@/app/lib/stores';
import { navigate } from '@/app/navigation/navigation';
import { useParams } from '@/app/navigation/params';
import { homeStores } from '@/home/stores';
import { TextButton } from '@/ui/controls/buttons';
import { showAlert } from '@/ui/dialogs/alerts';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Screen } from '@/ui/screen/Screen';
import { surfaces } from '@/ui/tokens/look';
import type { GameEntry } from '../records';
import { GamePages } from '../shared/GamePages';
import { openGame } from '../shared/openGame';
import { PlatformBar } from './PlatformBar';

/** Their trials are reached by other ways. */
const WITHOUT_TRIALS = [3, 10, 13];

/** The games of a platform, or of one of its categories. */
export const GamesScreen = observer(function GamesScreen() {
  const { games } = useStores(homeStores);
  const { id: platformId, title, categoryId, dataType, isTrialPlayable } = useParams('Games');
  const { list, freetry } = games;
  const hasTrials = Boolean(Number(isTrialPlayable)) && !WITHOUT_TRIALS.includes(platformId);

  useEffect(() => {
    void list.open({ platformId, categoryId, dataType });
    return games.reset;
  }, [games, list, platformId, categoryId, dataType]);

  function changeMode() {
    games.toggleFreetry();
    const said = freetry ? '你已进入一般模式，点击游戏直接进入游戏!' : '你已进入试玩模式，点击游戏直接试玩!';
    return showAlert({ title: said, buttons: [{ text: '我知道了' }] });
  }

  function play(game: GameEntry) {
    if (freetry) navigate('GameView', { id: game.id, platformId: game.platformId ?? platformId, freeTry: true });
    else openGame(game, 'games');
  }

  return (
    <Screen
      scroll={false}
      backgroundColor={surfaces.card}
      header={
        <PageHeader
          headerTitle={title}
          headerRight={
            hasTrials
              ? () => <TextButton text={freetry ? '回到游戏' : '去试玩'} size={15} tone="white" onPress={changeMode} />
              : undefined
          }
        />
      }
    >
      <PlatformBar platformId={platformId} />
      <GamePages
        list={list}
        size={60}
        onRefresh={() => list.open({ platformId, categoryId, dataType, force: true }, { keepRows: true })}
        onPress={play}
      />
    </Screen>
  );
});
