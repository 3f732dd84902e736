import { isPrice } from '@/sports/shared/prices';
import { entryIdOf } from '../odds/converters';
import type { BettingInfo } from '../odds/records';
import { CORRECT_SCORE_COLUMNS, oddsKeysByType } from '../odds/vocabulary';
import type { OddsCard } from './singleLeagueStore';

/** Prices under one name. */
interface OddsColumn {
  name?: string;
  cells: BettingInfo[];
}

type Teams = { homeName?: string; guestName?: string };

/** The names over the columns of an odds type, and the keys under each. */
function layoutOf(oddsType: string, { homeName, guestName }: Teams): [name: string | undefined, keys: string[]][] {
  const keys = oddsKeysByType[oddsType] ?? [];
  const layout = (names: (string | undefined)[], columns: string[][]) =>
    columns.map((column, place): [string | undefined, string[]] => [names[place], column]);
  const oneEach = (...names: (string | undefined)[]) =>
    layout(
      names,
      keys.map((key) => [key]),
    );
  switch (oddsType) {
    case 'handicap':
      return oneEach(homeName, guestName);
    case '1x2':
      return oneEach(homeName, '和', guestName);
    case 'ou':
      return oneEach('大', '小');
    case 'oe':
      return oneEach('单', '双');
    case 'ouTeam':
      return layout([homeName, guestName], [keys.slice(0, 2), keys.slice(2)]);
    case 'correctScore':
      return layout(['主', '和', '客'], CORRECT_SCORE_COLUMNS);
    default:
      return layout([], [keys]);
  }
}

/** These have more outcomes than a stage offers, and show only those that have a price. */
const LISTS = ['totalGoals', 'htFt'];

/** The columns of each game of a card. */
export function columnsOf(
  card: OddsCard,
  sportType: string,
  teams: Teams,
  entries: Map<string, BettingInfo>,
): OddsColumn[][] {
  const { oddsType, stage, gameIds } = card;
  return gameIds.map((gameId) =>
    layoutOf(oddsType, teams).flatMap(([name, keys]) => {
      const cells = keys.flatMap((key) => entries.get(entryIdOf(gameId, sportType, stage, key)) ?? []);
      const shown = LISTS.includes(oddsType) ? cells.filter(({ odds }) => isPrice(odds)) : cells;
      return shown.length > 0 ? { name, cells: shown } : [];
    }),
  );
}
