/*
 * Loads the team's bets page by page, with a separate list for each product. Opening a query sets
 * the product and remembers the query before the matching list asks for its first page. The sports
 * reply also carries totals, which are kept beside the list.
 */
import { makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import { type Page, PagedList } from '@/app/lib/pagedList';
import { post } from '@/app/net/httpClient';
import type { DateSpan, TeamLotteryOrder, TeamSportsOrder, TeamSportsOrderPage } from '../records';
import type { Product } from './betDetailViewStore';

type Query = Partial<DateSpan> & { userName: string };

/** Only further pages name their product. */
const bodyOf = (query: Query, page: number, type: Product) => ({
  ...query,
  page,
  count: 20,
  ...(page > 1 && { type }),
});

/**
 * No reply tells the number of pages, so a list ends at the first empty one: 45 orders come as 20,
 * 20 and 5, and page 4 ends it.
 */
const untilEmpty = <Row>(rows: Row[]): Page<Row> => ({ rows, isLast: rows.length === 0 });

/** The bets of a team on one product. It lives as long as its screen. */
export class TeamBets {
  type: Product = 'digital';
  /** Over all pages of the sports bets. */
  totals: Omit<TeamSportsOrderPage, 'result'> = {};

  readonly digital = new PagedList<TeamLotteryOrder, Query>(
    async (query, page) =>
      untilEmpty(asList(await post<TeamLotteryOrder[]>('GETORDERRECORDS', bodyOf(query, page, 'digital')))),
    { plainRows: true },
  );

  readonly sports = new PagedList<TeamSportsOrder, Query>(
    async (query, page) => {
      const body = bodyOf(query, page, 'sports');
      const { result, ...totals } = (await post<TeamSportsOrderPage>('GETAGENTSPORTSORDERS', body)) ?? {};
      // Totals are taken from the first page of the newest query, so a slow answer to an earlier
      // search can't replace them.
      if (page === 1 && query === this.asked) this.setTotals(totals);
      return untilEmpty(asList(result));
    },
    { plainRows: true },
  );

  private asked: Query | undefined = undefined;

  constructor() {
    makeAutoObservable<this, 'asked'>(this, { asked: false }, { autoBind: true });
  }

  open(type: Product, query: Query) {
    this.type = type;
    // Has to be set before the list opens, since the first page is checked against this very
    // object.
    this.asked = query;
    return this[type].open(query);
  }

  private setTotals(totals: TeamBets['totals']) {
    this.totals = totals;
  }
}
