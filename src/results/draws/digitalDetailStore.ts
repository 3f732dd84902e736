/*
 * Keeps a lottery's draw list, open issue and hall entry as observable fields, each filled by a
 * request of its own. The loaders await their answer and hand it to `keep`, the one place that
 * writes it. `getResultList` and `pullResultList` run the same load, but only the first goes
 * through the `loading` field.
 */
import { makeAutoObservable } from 'mobx';
import { asList } from '@/app/lib/asList';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { post } from '@/app/net/httpClient';
import type { DrawRow, IssueInfo } from '@/lottery/engine/drawTypes';
import { getCurrentInfo } from '@/lottery/engine/issues';
import { getHallEntry, type LotteryHallEntry } from './hall';

interface DrawQuery {
  lotteryId: number;
  count: number;
  date: string;
}

/** A lottery's draws up to a given day, as they are sent. The history screen reads `commonRecord` instead. */
class DigitalDetailStore {
  loading = true;
  dataList: DrawRow[] = [];
  currentIssue: Partial<IssueInfo> = {};
  currentHall: Partial<LotteryHallEntry> = {};

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  getResultList(query: DrawQuery): Promise<Outcome> {
    return marked(this, 'loading', () => this.loadList(query));
  }

  pullResultList(query: DrawQuery): Promise<Outcome> {
    return outcomeOf(() => this.loadList(query));
  }

  getCurrentInfo(lotteryId: number): Promise<Outcome> {
    return outcomeOf(async () => this.keep({ currentIssue: await getCurrentInfo(lotteryId) }));
  }

  detailInit(query: DrawQuery): Promise<Outcome> {
    // Not awaited: the returned outcome tells of the hall entry alone.
    void this.getResultList(query);
    return outcomeOf(async () => this.keep({ currentHall: (await getHallEntry(query.lotteryId)) ?? {} }));
  }

  /**
   * Leaves this store untouched and returns a fresh one.
   */
  reset() {
    return new DigitalDetailStore();
  }

  private async loadList(query: DrawQuery) {
    this.keep({ dataList: asList(await post<DrawRow[]>('GETRESULTLIST', { ...query })) });
  }

  /**
   * Code after an `await` is no longer inside a MobX action, so the writes go through this method,
   * which is one.
   */
  private keep(fields: Partial<Pick<DigitalDetailStore, 'dataList' | 'currentIssue' | 'currentHall'>>) {
    Object.assign(this, fields);
  }
}

export const digitalDetail = new DigitalDetailStore();
