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
  Exchange: lazyScreen(() => import('./exchange/ExchangeScreen'), 'ExchangeScreen'),
  Inbox: lazyScreen(() => import('./inbox/InboxScreen'), 'InboxScreen'),
  InboxMessage: lazyScreen(() => import('./inbox/InboxMessageScreen'), 'InboxMessageScreen'),
  WebView: lazyScreen(() => import('./pages/WebViewScreen'), 'WebViewScreen'),
  TabWebPage: lazyScreen(() => import('./pages/TabWebPageScreen'), 'TabWebPageScreen'),
  GameFilter: lazyScreen(() => import('./pages/PlaceholderScreen'), 'PlaceholderScreen'),
  SportCouponSelector: lazyScreen(() => import('./pages/PlaceholderScreen'), 'PlaceholderScreen'),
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
    Exchange: undefined;
    Inbox: undefined;
    InboxMessage: { messageId: number | string };
    /** `uri` is a full address, or a path on the API server. */
    WebView: { uri: string; title?: string };
    /** `service` is the page's address. */
    TabWebPage: { service: string; title?: string };
    GameFilter: undefined;
    SportCouponSelector: undefined;
  }
}
