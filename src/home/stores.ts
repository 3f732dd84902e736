/*
 * Gathers the stores of the home features and hands them to addStores in a single call.
 */
import { addStores } from '@/app/lib/stores';
import { activity } from './activity/activityStore';
import { betHistory } from './exchange/betHistoryStore';
import { change } from './exchange/changeStore';
import { exchangeHistory } from './exchange/exchangeHistoryStore';
import { games } from './games/gamesStore';
import { inbox } from './inbox/inboxStore';
import { lobby } from './lobby/lobbyStore';
import { notice } from './notice/noticeStore';
import { advertising } from './popups/advertisingStore';

/**
 * The call runs when this module is first imported, after the store modules above have been
 * evaluated.
 */
export const homeStores = addStores({
  notice,
  activity,
  lobby,
  games,
  inbox,
  advertising,
  change,
  exchangeHistory,
  betHistory,
});
