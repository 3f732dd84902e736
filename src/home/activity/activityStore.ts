/*
 * Fetches the list of activities and, one at a time, the detail of a single one for the screens
 * that observe them. The list drops what hasn't started as it is loaded, while a detail is taken
 * by id without that test.
 */
import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import { latest } from '@/app/lib/latest';
import { outcomeOf } from '@/app/lib/outcome';
import { wholeList } from '@/app/lib/pagedList';
import { fromServerText } from '@/app/lib/serverTime';
import { serverNow } from '@/app/net/clock';
import { post } from '@/app/net/httpClient';
import { siteType } from '@/app/net/siteNames';
import type { Activity } from '../records';

/**
 * A missing or empty start time counts as not started. A start exactly at the server's present
 * moment counts as started.
 */
const hasStarted = ({ startTime }: Activity) => Boolean(startTime) && fromServerText(startTime ?? '') <= serverNow();

/** The operator's activities, and the one that is being read. */
class ActivityStore {
  readonly list = wholeList(async () =>
    asList(await post<Activity[]>('ACTIVITYLIST', { siteType })).filter(hasStarted),
  );
  detail: Activity | undefined = undefined;
  detailFailed = false;

  private readonly details = latest();

  constructor() {
    makeAutoObservable<this, 'details'>(
      this,
      { list: false, detail: observableRef, details: false },
      { autoBind: true },
    );
  }

  async openDetail(activityId: number): Promise<void> {
    // When a second activity is opened before the first has answered, the first reply finds itself
    // outdated below and changes neither the detail nor the failure.
    const isLatest = this.details.start();
    this.detail = undefined;
    this.detailFailed = false;
    const result = await outcomeOf(async () => asRecord(await post<Activity>('ACTIVITYINFO', { activityId })));
    runInAction(() => {
      if (!isLatest()) return;
      if (result.ok) this.detail = result.data;
      else this.detailFailed = true;
    });
  }
}

export const activity = new ActivityStore();
