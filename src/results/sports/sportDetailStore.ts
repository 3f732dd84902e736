import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asRecord } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { Routes } from '@/app/navigation/routes';
import { post } from '@/app/net/httpClient';
import type { ResultDetail } from './records';

/** The result of the match or outright market that was opened last. */
class SportDetailStore {
  loading = true;
  /** None while it is loading, and after a failure. */
  dataDetail: ResultDetail | undefined = undefined;

  private readonly requests = latest();

  constructor() {
    makeAutoObservable<this, 'requests'>(this, { dataDetail: observableRef, requests: false }, { autoBind: true });
  }

  async getMatchDetail({ sport, type, gameId }: Routes['SportDetail']): Promise<Outcome<ResultDetail>> {
    const isLatest = this.requests.start();
    this.loading = true;
    this.dataDetail = undefined;
    const detail = await outcomeOf(async () =>
      asRecord(await post<ResultDetail>('GETMATCHDETAIL', { sport, type, gameId })),
    );
    runInAction(() => {
      if (!isLatest()) return;
      this.loading = false;
      if (detail.ok) this.dataDetail = detail.data;
    });
    return detail;
  }
}

export const sportDetail = new SportDetailStore();
