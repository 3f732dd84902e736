import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import { type Page, PagedList } from '@/app/lib/pagedList';
import { type LoadFailure, loadFailureOf } from '../widgets/loadFailure';

interface Source<League, Query> {
  /** With `fromFirst` all pages up to `page`. A `quiet` failure makes no toast. */
  load(query: Query, page: number, how: { fromFirst: boolean; quiet: boolean }): Promise<Page<League>>;
  /** Leagues that have just come and are still wanted. */
  onLoaded(leagues: League[], query: Query): void;
  /** A renewal brings the first page alone, not all that were loaded. */
  renewsFirstPage?: boolean;
}

/** Leagues in pages that renew themselves unseen and know why they are missing. `PagedRows` draws it. */
export class EventPages<League, Query> {
  query: Query | undefined = undefined;
  /** A load that the player has asked for, or the first one. */
  isLoading = true;
  failure: LoadFailure | undefined = undefined;

  private readonly pages = new PagedList<League, Query>((...asked) => this.fetchPage(...asked), { plainRows: true });
  private readonly requests = latest();
  private isUnderWay = false;
  private isRenewing = false;

  constructor(private readonly source: Source<League, Query>) {
    makeAutoObservable<this, 'source' | 'pages' | 'requests' | 'isUnderWay' | 'isRenewing'>(
      this,
      {
        query: observableRef,
        failure: observableRef,
        source: false,
        pages: false,
        requests: false,
        isUnderWay: false,
        isRenewing: false,
      },
      { autoBind: true },
    );
  }

  get leagues(): League[] {
    return this.pages.rows;
  }

  /** A failure is told in the place of the empty list. */
  get state() {
    return this.isLoading ? ('loading' as const) : ('success' as const);
  }

  get isComplete() {
    return this.pages.isComplete;
  }

  get loadingMore() {
    return this.pages.loadingMore;
  }

  get moreFailed() {
    return this.pages.moreFailed;
  }

  /** From page 1. The leagues of another query go at once. */
  async open(query: Query): Promise<void> {
    const keepRows = this.shows(query);
    this.query = query;
    this.isLoading = true;
    await this.pages.open(query, { keepRows });
  }

  shows(query: Query): boolean {
    return JSON.stringify(query) === JSON.stringify(this.query);
  }

  async refresh(): Promise<void> {
    if (this.query) await this.open(this.query);
  }

  /**
   * Fresh prices, and nothing shows that they are under way. On a slow network a load may outlast the countdown: only
   * the player's own tap begins another one, and hears of its failure.
   */
  async renew(isAsked = false): Promise<void> {
    if ((this.isUnderWay && !isAsked) || !this.query) return;
    this.isRenewing = !isAsked;
    await (this.source.renewsFirstPage ? this.pages.refresh() : this.pages.reload());
  }

  loadMore(): Promise<void> {
    return this.pages.loadMore();
  }

  /** What is still under way reaches neither list nor slip. */
  close() {
    this.requests.drop();
  }

  private async fetchPage(query: Query, page: number, _loaded: number, fromFirst: boolean) {
    const isLatest = this.requests.start();
    const quiet = this.isRenewing;
    this.isRenewing = false;
    this.isUnderWay = true;
    const reply = await outcomeOf(() => this.source.load(query, page, { fromFirst, quiet }));
    if (isLatest()) {
      runInAction(() => {
        this.isUnderWay = this.isLoading = false;
        this.failure = reply.ok ? undefined : loadFailureOf(reply.error);
        if (reply.ok) this.source.onLoaded(reply.data.rows, query);
        if (this.failure?.closed) this.pages.clear();
      });
    }
    if (!reply.ok) throw reply.error;
    return reply.data;
  }
}
