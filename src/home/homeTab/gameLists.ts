import { asList } from '@/app/lib/asList';
import type { GameEntry, WinningNotice } from '../records';

export interface RecommendedLists {
  digital?: GameEntry[];
  sports?: GameEntry[];
  game?: GameEntry[];
  gameCategory?: GameEntry[];
}

/** The entries that the server has given a place, highest first; of equals the one that was named last. */
export function recommendedEntries({ digital, sports, game, gameCategory }: RecommendedLists = {}): GameEntry[] {
  return [digital, sports, game, gameCategory]
    .flatMap(asList)
    .filter(({ sort, time }) => sort && time)
    .reverse()
    .sort((a, b) => Number(b.sort) - Number(a.sort) || Number(b.time) - Number(a.time))
    .slice(0, 16);
}

/** Ends a list with the way to all the others. A full list gives up its last place for it. */
export function withSeeAll(entries: GameEntry[], categoryId: number): GameEntry[] {
  const isFull = entries.length === 16 || entries.length === 20;
  const seeAll: GameEntry = { id: 0, allId: 999, name: '查看全部', categoryId, description: '', icon: '' };
  return [...(isFull ? entries.slice(0, -1) : entries), seeAll];
}

/** The newest first; of equals the lottery's. */
export function latestWinners({ digital, sports }: { digital?: WinningNotice[]; sports?: WinningNotice[] } = {}) {
  return [...asList(sports), ...asList(digital)]
    .reverse()
    .sort((a, b) => b.time - a.time)
    .slice(0, 20);
}
