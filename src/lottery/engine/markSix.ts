import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asRecord } from '@/app/lib/asRecord';
import { outcomeOf } from '@/app/lib/outcome';
import { cacheConfig } from '@/app/net/cachePolicies';
import { serverToday } from '@/app/net/clock';
import { post } from '@/app/net/httpClient';
import type { MarkSixConfig } from './drawTypes';

/** One Mark Six lottery is told without zodiacs and elements. */
export const hasZodiacs = (lotteryId: number | string | undefined) =>
  lotteryId !== undefined && Number(lotteryId) !== 75;

/** Colours and zodiacs of the Mark Six numbers. They change once a year, so every screen reads the same ones. */
class MarkSixNumbers {
  config: MarkSixConfig = {};
  private date = '';

  constructor() {
    makeAutoObservable<this, 'date'>(this, { config: observableRef, date: false }, { autoBind: true });
  }

  /** Loads them once a day. Balls stay without colour when that fails; the next call tries again. */
  async getMarksixConfig(): Promise<void> {
    const date = serverToday();
    if (date === this.date) return;
    const policy = { ...cacheConfig.GET_MARKSIX_CONFIG, quiet: true };
    const result = await outcomeOf(async () =>
      asRecord(await post<MarkSixConfig>('GETMARKSIXCONFIG', { date }, policy)),
    );
    if (!result.ok) return;
    runInAction(() => {
      this.config = result.data;
      this.date = date;
    });
  }
}

export const markSixNumbers = new MarkSixNumbers();
