import { activity } from './activity/activityStore';
import { games } from './games/gamesStore';
import { home } from './homeTab/homeStore';
import { lobby } from './lobby/lobbyStore';
import { notice } from './notice/noticeStore';

export const homeStores = { home, notice, activity, lobby, games };

type HomeStores = typeof homeStores;

declare module '@/app/lib/stores' {
  interface Stores extends HomeStores {}
}
