import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from './asList';
import { jsonEqual } from './coreUtils';
import { latest } from './latest';
import { failed, type Outcome, succeeded } from './outcome';

export interface Page<Row> {
  rows: Row[];
  /** Whether this was the last page, by the list's own rule. */
  isLast: boolean;
}

/** The row of a list that the server groups by month. `MonthList` draws such a list. */
export interface MonthRecords<Entry> {
  date?: string;
  records?: Entry[];
}

/** Returns one page or, with `fromFirst`, all pages up to it as one; only `reload` asks for that. */
type LoadPage<Row, Query> = (query: Query, page: number, loadedCount: number, fromFirst: boolean) => Promise<Page<Row>>;

/**
 * A list that arrives in pages. The query is fixed by the first page; one page is on its way at a time; the page number
 * moves on only when the page has landed; a failed page is asked for again. `PagedListView` draws it.
 */
export class PagedList<Row, Query = void> {
  rows: Row[] = [];
  state: 'none' | 'loading' | 'success' | 'failed' = 'none';
  loadingMore = false;
  moreFailed = false;
  isComplete = false;
  refreshing = false;

  private page = 0;
  private firstPageRows = 0;
  private query: Query | undefined;
  private readonly requests = latest();
  private isReloading = false;

  /** `plainRows` are only ever replaced, never changed: large records then cost nothing to observe. */
  constructor(
    private readonly load: LoadPage<Row, Query>,
    { plainRows = false } = {},
  ) {
    makeAutoObservable<this, 'load' | 'requests' | 'query' | 'page' | 'isReloading'>(
      this,
      {
        rows: plainRows ? observableRef : true,
        load: false,
        isReloading: false,
        requests: false,
        query: false,
        page: false,
      },
      { autoBind: true },
    );
  }

  get isEmpty() {
    return this.state === 'success' && this.rows.length === 0;
  }

  /** A refresh would drop rows that the reader has scrolled to. */
  get isBeyondFirstPage() {
    return this.rows.length > this.firstPageRows;
  }

  /** What stands in place of the rows while there are none: the `state` of a `Screen`. */
  get inPlace(): 'loading' | 'failed' | 'empty' | undefined {
    if (this.rows.length > 0) return undefined;
    return this.state === 'failed' ? 'failed' : this.isEmpty ? 'empty' : 'loading';
  }

  /** Whether its rows, or those on their way, are what this query asks for. */
  shows(query: Query): boolean {
    return jsonEqual(query, this.query);
  }

  /** Starts again at page 1. Rows of the same query stay on screen until the new ones have come. */
  async open(query: Query, { keepRows = false } = {}): Promise<Outcome> {
    const isLatest = this.requests.start();
    this.query = query;
    this.loadingMore = false;
    this.moreFailed = false;
    // Rows that are kept are still there after a failure, and the list then goes on behind them.
    if (!keepRows) {
      this.rows = [];
      this.page = 0;
      this.isComplete = false;
    }
    this.refreshing = keepRows;
    this.state = 'loading';
    return this.fetchPage(1, isLatest);
  }

  async refresh(): Promise<Outcome> {
    return this.open(this.query as Query, { keepRows: true });
  }

  /** All pages that it holds in one request, and nothing shows that it is under way: the reader keeps his place. */
  async reload(): Promise<Outcome> {
    this.loadingMore = this.moreFailed = false;
    return this.fetchPage(Math.max(1, this.page), this.requests.start(), true);
  }

  /** The next page, or the failed one again. The end of the list reported twice loads one page. */
  async loadMore(): Promise<void> {
    if (this.state !== 'success' || this.loadingMore || this.isReloading || this.isComplete) return;
    this.loadingMore = true;
    this.moreFailed = false;
    await this.fetchPage(this.page + 1, this.requests.start());
  }

  /** Back to the state before the first page; replies on their way are dropped. */
  clear() {
    this.requests.drop();
    this.rows = [];
    this.state = 'none';
    this.loadingMore = this.moreFailed = this.isComplete = this.refreshing = false;
    this.page = 0;
  }

  /** Changes rows in place, for example when one was read or removed. */
  change(edit: (rows: Row[]) => Row[]) {
    this.rows = edit(this.rows);
  }

  private async fetchPage(page: number, isLatest: () => boolean, fromFirst = false): Promise<Outcome> {
    const isAnew = fromFirst || page === 1;
    this.isReloading = fromFirst;
    try {
      const loaded = await this.load(this.query as Query, page, isAnew ? 0 : this.rows.length, fromFirst);
      if (isLatest()) {
        runInAction(() => {
          this.rows = isAnew ? loaded.rows : [...this.rows, ...loaded.rows];
          this.page = page;
          if (page === 1) this.firstPageRows = loaded.rows.length;
          this.isComplete = loaded.isLast;
          this.state = 'success';
          this.loadingMore = this.refreshing = this.isReloading = false;
        });
      }
      return succeeded();
    } catch (error) {
      if (isLatest()) {
        runInAction(() => {
          if (!isAnew) this.moreFailed = true;
          // Rows kept through a failed refresh are still worth showing.
          else this.state = this.rows.length > 0 ? 'success' : 'failed';
          this.loadingMore = this.refreshing = this.isReloading = false;
        });
      }
      return failed(error);
    }
  }
}

/** A list that comes in one piece. */
export const wholeList = <Row>(load: () => Promise<Row[] | undefined>) =>
  new PagedList<Row>(async () => ({ rows: asList(await load()), isLast: true }));
