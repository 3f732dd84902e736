import type { OutrightGame, SportLeague, SportSchedule } from '../records';

interface LeagueRow {
  key: string;
  leagueId: string;
  league: SportLeague;
}

/** A league's card, cut into rows so that each match is recycled by itself. */
export type ListRow =
  | (LeagueRow & { kind: 'head' | 'foot' })
  | (LeagueRow & { kind: 'match'; isFirst: boolean; schedule: SportSchedule })
  | (LeagueRow & { kind: 'outright'; isFirst: boolean; game: OutrightGame });

/** Pages can cut a league in two, and repeat what has moved on since the page before. */
function joined(leagues: readonly SportLeague[]): Map<string, SportLeague> {
  const byId = new Map<string, SportLeague>();
  for (const league of leagues) {
    const id = String(league.matchId ?? league.matchName);
    const { schedules = [], games = [] } = byId.get(id) ?? {};
    byId.set(id, {
      ...league,
      schedules: once([...schedules, ...(league.schedules ?? [])], ({ scheduleId }) => scheduleId),
      games: once([...games, ...(league.games ?? [])], ({ gameId }) => gameId),
    });
  }
  return byId;
}

const once = <Item>(items: Item[], idOf: (item: Item) => unknown) => [
  ...new Map(items.map((item, place) => [idOf(item) ?? `at ${place}`, item])).values(),
];

export function listRows(leagues: readonly SportLeague[], isOpen: (leagueId: string) => boolean): ListRow[] {
  return [...joined(leagues)].flatMap(([leagueId, league]): ListRow[] => {
    const row = (name: string) => ({ key: `${leagueId}/${name}`, leagueId, league });
    const head: ListRow = { ...row('head'), kind: 'head' };
    if (!isOpen(leagueId)) return [head];
    const { schedules = [], games = [] } = league;
    return [
      head,
      ...schedules.map((schedule, place): ListRow => {
        return { ...row(`match ${schedule.scheduleId ?? place}`), kind: 'match', isFirst: place === 0, schedule };
      }),
      ...games.map((game, place): ListRow => {
        return { ...row(`game ${game.gameId ?? place}`), kind: 'outright', isFirst: place === 0, game };
      }),
      { ...row('foot'), kind: 'foot' },
    ];
  });
}

export const gameIdsOf = (leagues: readonly SportLeague[]) =>
  new Set(
    leagues
      .flatMap(({ schedules = [], games = [] }) => [...games, ...schedules.flatMap((schedule) => schedule.games ?? [])])
      .map(({ gameId }) => String(gameId)),
  );
