import { addStores } from '@/app/lib/stores';
import { activity } from './activity/activityStore';
import { betHistory } from './exchange/betHistoryStore';
import { games } from './games/gamesStore';
import { lobby } from './lobby/lobbyStore';
import { notice } from './notice/noticeStore';

export const homeStores = addStores({ notice, activity, lobby, games, betHistory });
