import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';
import type { GamesQuery } from './games/gamesStore';
import type { GameToPlay } from './games/gameVisit';
import { HomeScreen } from './homeTab/HomeScreen';

export const homeScreens: ScreenTable = {
  // Every start leads here: it comes with the client, not after it.
  Home: HomeScreen,
  Notice: lazyScreen(() => import('./notice/NoticeScreen'), 'NoticeScreen'),
  ActivityList: lazyScreen(() => import('./activity/ActivityListScreen'), 'ActivityListScreen'),
  ActivityDetail: lazyScreen(() => import('./activity/ActivityDetailScreen'), 'ActivityDetailScreen'),
  Lobby: lazyScreen(() => import('./lobby/LobbyScreen'), 'LobbyScreen'),
  AllTicket: lazyScreen(() => import('./lobby/AllTicketScreen'), 'AllTicketScreen'),
  Games: lazyScreen(() => import('./games/GamesScreen'), 'GamesScreen'),
  GameView: lazyScreen(() => import('./games/GameViewScreen'), 'GameViewScreen'),
};

declare module '@/app/navigation/routes' {
  interface Routes {
    Home: undefined;
    Notice: undefined;
    ActivityList: undefined;
    ActivityDetail: { activityId: number };
    /** `preference` names the product to show; `from` is "interactionLobby" when a chat hall opens it. */
    Lobby: { preference?: string; from?: string } | undefined;
    AllTicket: undefined;
    /** `id` is the platform's, `title` what was tapped. */
    Games: { id: number; title: string; isTrialPlayable?: number } & Pick<GamesQuery, 'categoryId' | 'dataType'>;
    GameView: GameToPlay;
  }
}
