/*
 * Turns what was tapped on the home tab into a destination: a page of games, a lottery, a sport or
 * a single game. Each function tests the record's fields in a fixed order, and the first match
 * wins. A record that matches nothing does nothing, without a message.
 */
import { navigate } from '@/app/navigation/navigation';
import { auth } from '@/app/session/auth';
import type { GameEntry, GamePlatform, IndexTab, WinningNotice } from '../records';
import { openGame, openLottery } from '../shared/openGame';

/** The tabs of these categories list platforms, not games. */
const PLATFORM_LISTS = [2, 3];

/** Where an entry of the grid leads; nowhere when it names no target. */
export function openEntry(entry: GameEntry, tab?: IndexTab) {
  const { id, name, categoryId, platformId = 0, isTrialPlayable } = entry;
  // Must be tested first: the link made by withSeeAll has a categoryId too and would otherwise
  // open a lottery with id 0. With category 998 it leads to AllTicket.
  if (entry.allId) seeAll(categoryId);
  else if (PLATFORM_LISTS.includes(Number(tab?.categoryId)) && categoryId) {
    navigate('Games', { title: name, categoryId, id, isTrialPlayable });
  } else if (entry.dataType === 'gameCategory') {
    // Here the entry is itself a category, so its id goes in as categoryId and its platform as id.
    navigate('Games', { title: name, categoryId: id, id: platformId, dataType: entry.dataType, isTrialPlayable });
  } else if (entry.sportId) void auth.navigateSport({ ...entry, id: id ?? entry.sportId });
  else if (categoryId) openLottery({ id, categoryId });
  else if (platformId) openGame(entry, 'home');
}

function seeAll(categoryId?: number) {
  if (categoryId === 3) navigate('Lobby', { preference: 'game' });
  else if (categoryId === 4) navigate('Lobby', { preference: 'digital' });
  else navigate('AllTicket');
}

export function openPlatform({ id, name, categoryId, isTrialPlayable }: GamePlatform, tab?: IndexTab) {
  // Only an empty string falls back to the tab's category; undefined is passed on as it is.
  navigate('Games', { title: name, categoryId: categoryId === '' ? tab?.categoryId : categoryId, id, isTrialPlayable });
}

export function openRecent(entry: GameEntry) {
  const { id, type, categoryId } = entry;
  // Sports are told by their type before categoryId is looked at, so one that carries both doesn't
  // open as a lottery.
  if (type === 'sports') void auth.navigateSport(entry);
  else if (categoryId) openLottery({ id, categoryId });
  else if (type === 'game') openGame(entry, 'home');
}

/** Leads to what a winner has played. */
export async function openWinnersGame({ sportId, lotteryName, categoryId, lotteryId }: WinningNotice) {
  // Winners name football more briefly than the sport's page is titled, so that one name is
  // replaced and the others pass unchanged.
  if (sportId) await auth.navigateSport({ id: sportId, name: lotteryName === '足球' ? '竞彩足球' : lotteryName });
  else if (categoryId && lotteryId) openLottery({ id: lotteryId, categoryId });
}
