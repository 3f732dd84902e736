import { compareShallow, computed, makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import type { Outcome } from '@/app/lib/outcome';
import { PagedList, wholeList } from '@/app/lib/pagedList';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { channel } from '@/app/net/siteNames';
import type { ResultTab } from './routes';
import type { ResultGroup } from './sports/records';

/** A sport that the site offers, or an external platform's game among them. */
export interface SportType {
  id: number;
  name: string;
  icon?: string;
  engName?: string;
  /** 1 when open. */
  status: number;
  eventTypes?: { typeName: string; eventNum: number }[];
  /** Only an external game has one. */
  platformId?: number;
  isVertical?: number;
}

export interface LatestDraw {
  lotteryId: number;
  categoryId: number;
  lotteryName?: string;
  lotteryIcon?: string;
  issueNo?: string;
  /** Epoch seconds. */
  prizeTime?: number;
  /** The numbers joined by ",". */
  prizeNumber?: string;
}

interface MatchQuery {
  sport: string;
  type: ResultTab;
  date: string;
}

/** What the results tab shows: the latest draw of every lottery, and one day's results of a sport. */
class ResultStore {
  readonly sports = wholeList<SportType>(() => post('GETSPORTLIST', undefined, cacheConfig.GET_SPORT_GAME_LIST));
  readonly draws = wholeList<LatestDraw>(() => post('GETRESULT', channel));
  readonly matches = new PagedList<ResultGroup, MatchQuery>(
    async (query, page) => {
      const rows = asList((await post<{ result?: ResultGroup[] }>('GETMATCHLIST', { ...query, page }))?.result);
      // The server names no last page: only a day without results has an end.
      return { rows, isLast: page === 1 && rows.length === 0 };
    },
    { plainRows: true },
  );
  private isPulled = false;

  constructor() {
    makeAutoObservable(
      this,
      // A page that adds nothing leaves the list the same one, or its view would ask for the next page at once.
      { sports: false, draws: false, matches: false, sportMatchList: computed({ equals: compareShallow }) },
      { autoBind: true },
    );
  }

  get sportList(): SportType[] {
    return this.sports.rows;
  }

  getSportList(): Promise<Outcome> {
    return this.sports.refresh();
  }

  get resultData(): LatestDraw[] {
    return this.draws.rows;
  }

  /** The draws are on their way, and not for a pull. */
  get loading(): boolean {
    return this.draws.state === 'none' || (this.draws.state === 'loading' && !this.isPulled);
  }

  getResult(): Promise<Outcome> {
    this.isPulled = false;
    return this.draws.refresh();
  }

  pullResult(): Promise<Outcome> {
    this.isPulled = true;
    return this.draws.refresh();
  }

  get sportMatchList(): ResultGroup[] {
    return this.matches.rows;
  }

  get loadingList(): boolean {
    return this.matches.inPlace === 'loading';
  }

  /** `sport` is an `engName`, `date` a day of the platform. Pulls and further pages keep them. */
  getMatchList(sport: string, type: ResultTab, date: string): Promise<Outcome> {
    return this.matches.open({ sport, type, date });
  }

  pullMatchList(): Promise<Outcome> {
    return this.matches.refresh();
  }

  loadMoreMatchList(): Promise<void> {
    return this.matches.loadMore();
  }
}

export const result = new ResultStore();
