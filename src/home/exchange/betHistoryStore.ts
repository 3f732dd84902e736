import { asList } from '@/app/lib/asList';
import { jsonEqual } from '@/app/lib/coreUtils';
import type { Outcome } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import type { GameBetRow, RecordPage } from '../records';

const E_SPORTS = '11';

/** All bets, those that have won, those that haven't. */
export type GameBetStatus = 0 | 1 | 2;

interface GameBetFilter {
  status: GameBetStatus;
  categoryId?: number | 'all';
  platformId?: number | 'all';
  /** Both "YYYY-MM-DD", or empty. */
  startTime?: string;
  endTime?: string;
}

const orEmpty = (id?: number | 'all') => (id === 'all' ? '' : id);

const bodyOf = ({ status, categoryId, platformId, startTime, endTime }: GameBetFilter, isElectronicSport: boolean) => ({
  status,
  categoryId: orEmpty(categoryId),
  platformId: isElectronicSport ? E_SPORTS : orEmpty(platformId),
  startTime,
  endTime,
});

type Body = ReturnType<typeof bodyOf>;

const listByStatus = () =>
  new PagedList<GameBetRow, Body>(async (body, page, held) => {
    const reply = await post<RecordPage<GameBetRow>>(
      'GETBETRECORD',
      { page, count: 30, ...body },
      cacheConfig.GET_BET_RECORD,
    );
    const rows = asList(reply?.list);
    return { rows, isLast: rows.length === 0 || held + rows.length >= (reply?.totalCount ?? 0) };
  });

/** The user's bets on external games: all of them beside his transfers, and by status among his bet records. */
class BetHistoryStore {
  readonly list = new PagedList<GameBetRow>(async (_query, page) => {
    const reply = await post<RecordPage<GameBetRow>>('GETBETRECORD', { page, count: 15 });
    const rows = asList(reply?.list);
    return { rows, isLast: rows.length === 0 };
  });
  /** Games and e-sports share them. */
  readonly records = { 0: listByStatus(), 1: listByStatus(), 2: listByStatus() };

  /** What the rows of each status were asked by. */
  private readonly filters = new Map<GameBetStatus, string[]>();

  constructor() {
    userBound(() => {
      for (const list of [this.list, ...Object.values(this.records)]) list.clear();
      this.filters.clear();
    });
  }

  getSwitchRecord = (): Promise<Outcome> => this.list.refresh();
  loadMoredigital = () => this.list.loadMore();
  reset = () => this.list.clear();

  /** The first page. Rows of another section or filter go at once; no filter is the same as "all". */
  getBetInfo = (filter: GameBetFilter, isElectronicSport = false): Promise<Outcome> => {
    const { status } = filter;
    const body = bodyOf(filter, isElectronicSport);
    const asked = [isElectronicSport, ...Object.values(body)].map((value) => String(value ?? ''));
    const list = this.records[status];
    const keepRows = list.rows.length > 0 && jsonEqual(asked, this.filters.get(status));
    this.filters.set(status, asked);
    return list.open(body, { keepRows });
  };

  /** Further pages go by the filter of the first. */
  loadMoreBetInfo = ({ status }: Pick<GameBetFilter, 'status'>) => this.records[status].loadMore();
}

export const betHistory = new BetHistoryStore();
