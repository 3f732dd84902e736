/*
 * Builds the paged order lists behind the lottery and sports tabs on one wrapper around
 * `PagedList`. The wrapper drops rows already held and remembers how many bets there were when the
 * first page was asked for; `useCurrentList` reads this through `lacksBets` to decide on a reload.
 * `SportOrders` also keeps the newest reply, from which the totals are derived while the rows go
 * to the list. It compares filters by identity, so a changed filter has to be a new object.
 */
import { makeAutoObservable, observableRef } from 'mobx';
import { STATUS } from '@/app/lib/appConstants';
import { asList } from '@/app/lib/asList';
import { latest } from '@/app/lib/latest';
import { decimal, fixed } from '@/app/lib/money';
import { type Page, PagedList } from '@/app/lib/pagedList';
import { within } from '@/app/lib/wait';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { betsSoFar } from '@/app/session/moneyOrder';
import type { Choice, Times } from '../filters/orderScreenStore';
import type { DigitalOrderRow, SportOrderPage, SportOrderRow } from '../records';
import { FOR_EXTRAS, loadSportEntries, sportEntryOf } from '../shared/sportOrders';

const { ALL, UNSETTLE, SETTLE, CANCEL } = STATUS.ORDER_LIST_CATEGORY;

/**
 * `as const` keeps the keys literal, so that `DigitalTab` can be derived from them. The order
 * counts too: `OrderStore` finds its tab by the index in this array.
 */
export const DIGITAL_TABS = [
  { key: 'all', title: '全部注单' },
  { key: 'wait', title: '待开奖' },
  { key: 'win', title: '已中奖' },
  { key: 'cancel', title: '已撤单' },
] as const;

export const SPORT_TABS = [
  { key: ALL, title: '全部' },
  { key: UNSETTLE, title: '未结' },
  { key: SETTLE, title: '已结' },
  { key: CANCEL, title: '取消' },
] as const;

export type DigitalTab = (typeof DIGITAL_TABS)[number]['key'];
export type SportTab = (typeof SPORT_TABS)[number]['key'];

const idOf = ({ id }: Choice) => (id === 'all' ? '' : id);

export interface OrdersList<Row, Query> extends PagedList<Row, Query> {
  /** The player has bet since its first page was asked for, or may have. */
  lacksBets: () => boolean;
}

/** A bet placed meanwhile pushes the last row of a page onto the next one: it shows once. */
function ordersList<Row, Query>(
  key: keyof Row,
  load: (query: Query, page: number) => Promise<Page<Row>>,
): OrdersList<Row, Query> {
  let heldBets = 0;
  const list: PagedList<Row, Query> = new PagedList(
    async (query, page) => {
      // Read before the request, so that a bet placed while it runs counts as lacking. With 3 bets
      // at the start and 4 when page 1 arrives, `heldBets` is 3 and `lacksBets` gives true. Read
      // afterwards, it would be 4 and the bet would be missed.
      const bets = betsSoFar();
      const { rows, isLast } = await load(query, page);
      if (page === 1) heldBets = bets;
      const held = new Set(page > 1 ? list.rows.map((row) => row[key]) : []);
      // `isLast` is passed on as `load` gave it: a page left empty by this filter doesn't end the
      // list.
      return { rows: rows.filter((row) => !held.has(row[key])), isLast };
    },
    { plainRows: true },
  );
  return Object.assign(list, { lacksBets: () => heldBets < betsSoFar() });
}

/** The lottery bets of one status tab. Behind another screen they fail without a toast. */
export const digitalOrders = (type: DigitalTab, isInSight: () => boolean) =>
  ordersList<DigitalOrderRow, { digital: Choice }>('id', async ({ digital }, page) => {
    const body = { lotteryId: idOf(digital), type, page };
    const policy = { ...cacheConfig.GET_DIGITAL_ORDERS, quiet: !isInSight() };
    const rows = asList(await post<DigitalOrderRow[]>('GETDIGITALORDERS', body, policy));
    // A full page doesn't tell whether more follows, so the end is found by asking for one page
    // too many.
    return { rows, isLast: rows.length === 0 };
  });

type SportFilter = { sport: Choice; times: Times };

/** The sports orders of one status tab, with what they add up to. */
export class SportOrders {
  readonly list = ordersList<SportOrderRow, SportFilter>('orderId', (filter, page) => this.loadPage(filter, page));
  private newest: { filter: SportFilter; reply?: SportOrderPage } | undefined = undefined;
  private readonly loads = latest();

  constructor(private readonly status: SportTab) {
    // `newest` is watched by reference only. A deep observable could wrap the filter in a proxy,
    // and the identity check in `loadPage` would then take the same filter for a new one.
    makeAutoObservable<this, 'newest' | 'loads'>(this, { list: false, loads: false, newest: observableRef });
  }

  /** For the sheet of totals. Missing until a page of this filter has come. */
  get summary() {
    if (!this.newest?.reply) return undefined;
    const { status } = this;
    const { total = 0, totalStatistics } = this.newest.reply;
    const { betAmount = 0, betValidAmount = 0, winningBonus, betBonus } = totalStatistics ?? {};
    // Settled orders show what was won less what was staked: 80 won on stakes of 100 gives -20.
    const result = status === SETTLE ? decimal(winningBonus).minus(decimal(betAmount)) : undefined;
    const displayAmount = fixed(status === UNSETTLE ? betBonus : result);
    return { status, total, betAmount, betValidAmount, displayAmount };
  }

  private async loadPage(filter: SportFilter, page: number): Promise<Page<SportOrderRow>> {
    const isLatest = this.loads.start();
    // Totals of the former filter go at once, and `summary` is undefined until a reply comes.
    // Further pages of the same filter leave them standing.
    if (filter !== this.newest?.filter) this.keep(filter);
    const body = {
      sportId: idOf(filter.sport),
      startDate: filter.times.startTime || undefined,
      endDate: filter.times.endTime || undefined,
      status: this.status === ALL ? undefined : this.status,
      page,
    };
    // Started before the orders are awaited, so that both requests run side by side. The pictures
    // then get at most `FOR_EXTRAS` more once the orders are here; after that the rows go without
    // them. A failure of theirs ends as an empty list and can't fail the page.
    const pictures = loadSportEntries();
    const reply = (await post<SportOrderPage>('GETSPORTSORDERS', body)) ?? {};
    const entries = await within(FOR_EXTRAS, pictures, []);
    // The rows are returned in either case, but a load that has been overtaken must not replace
    // newer totals.
    if (isLatest()) this.keep(filter, reply);
    const rows = asList(reply.result).map((row) => ({ ...row, displayType: sportEntryOf(row, entries) }));
    // With a `totalPage` of 3, page 2 goes on and page 3 ends the list. Without one, the first
    // page is also the last.
    return { rows, isLast: rows.length === 0 || page >= (reply.totalPage ?? 1) };
  }

  /**
   * A method of its own, and thus a MobX action, because `loadPage` calls it after an `await`,
   * where an action around the caller no longer holds.
   */
  private keep(filter: SportFilter, reply?: SportOrderPage) {
    this.newest = { filter, reply };
  }
}
