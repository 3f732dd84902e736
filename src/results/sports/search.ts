import type { ResultTab } from '@/results/routes';
import { entriesOf, type ResultGroup } from './records';

export interface Found {
  gameId: number | string;
  time?: string;
  /** Home and guest; of a market its name, and the line of its result that was looked for. */
  lines: [string | undefined, string | undefined];
}

/** Matches by a part of a team's name, outright markets by a whole line of their result. */
export function searchResults(groups: readonly ResultGroup[], tab: ResultTab, keyword: string): Found[] {
  const word = keyword.trim();
  if (tab === 'match') {
    return groups
      .flatMap(({ schedule }) => entriesOf(schedule))
      .filter((match) => [match.homeName, match.guestName].some((name) => name && String(name).includes(word)))
      .map(({ gameId, beginTime, homeName, guestName, gameType }) => ({
        gameId,
        time: beginTime,
        lines: [homeName || gameType, guestName],
      }));
  }
  return groups
    .flatMap(({ games }) => entriesOf(games))
    .filter(({ result }) => entriesOf(result).includes(word))
    .map(({ gameId, endTime, gameType }) => ({ gameId, time: endTime, lines: [gameType, word] }));
}
