/*
 * Keeps a paged list for each pair of category and status, eight in all, and tracks which tab and
 * category are selected. Loads go through `listOf`, which picks the list by the category asked for
 * and the current `tabIndex`. Set the index first, therefore: changing it loads nothing by itself.
 */
import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import type { Outcome } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { userBound } from '@/app/lib/userBound';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import type { DigitalOrderRow, SportOrderPage, SportOrderRow } from '../records';
import { DIGITAL_TABS, type DigitalTab } from './orderLists';

type Category = 'digital' | 'sports';

const count = 10;

function byStatus<Row>(listOf: (status: string) => PagedList<Row>): Record<DigitalTab, PagedList<Row>> {
  return { all: listOf(''), wait: listOf('wait'), win: listOf('win'), cancel: listOf('cancel') };
}

const digitalList = (type: string) =>
  new PagedList<DigitalOrderRow>(async (_query, page) => {
    const body = { type, page, count };
    const rows = asList(await post<DigitalOrderRow[]>('GETDIGITALORDERS', body, cacheConfig.GET_DIGITAL_ORDERS));
    return { rows, isLast: rows.length === 0 };
  });

const sportsList = (status: string) =>
  new PagedList<SportOrderRow>(async (_query, page) => {
    const reply = await post<SportOrderPage>('GETSPORTSORDERS', { status, page, count });
    // A reply without `totalPage` ends the list at once, as any page is at least 0.
    return { rows: asList(reply?.result), isLast: page >= (reply?.totalPage ?? 0) };
  });

/** No screen reads it; theirs are in `orderLists.ts`. The user's bets by category and status, unfiltered. */
class OrderStore {
  selectedCategory: Category = 'digital';
  tabIndex = 0;
  readonly routes = DIGITAL_TABS;
  readonly dataList = { digital: byStatus(digitalList), sports: byStatus(sportsList) };

  constructor() {
    // This has to come before `userBound`: `autoBind` ties `clearData` to the store, and only then
    // can it be handed over as a bare function.
    makeAutoObservable(this, { routes: false, dataList: false }, { autoBind: true });
    userBound(this.clearData);
  }

  changeTabIndex(index: number) {
    this.tabIndex = index;
  }

  loadOderList(category: Category): Promise<Outcome> {
    return this.listOf(category).open();
  }

  loadDigitalOrders = () => this.loadOderList('digital');
  loadSportOrders = () => this.loadOderList('sports');
  loadMoredigital = () => this.listOf('digital').loadMore();
  loadMoresports = () => this.listOf('sports').loadMore();

  async switchCategory(category: Category) {
    this.clearData();
    await this.loadOderList(category);
    // The category changes only once the load is over. After an `await` the code is outside the
    // action, hence `runInAction`.
    runInAction(() => {
      this.selectedCategory = category;
    });
  }

  /**
   * Empties the lists of both categories but leaves `tabIndex` and `selectedCategory` as they are.
   */
  clearData() {
    for (const lists of Object.values(this.dataList)) for (const list of Object.values(lists)) list.clear();
  }

  private listOf(category: Category) {
    // Index 1 gives `wait`; an index outside the tabs falls back to `all`.
    return this.dataList[category][this.routes[this.tabIndex]?.key ?? 'all'];
  }
}

export const order = new OrderStore();
