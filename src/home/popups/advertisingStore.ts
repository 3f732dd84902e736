import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { PopupAdvert } from '@/app/lib/records';
import { post } from '@/app/net/httpClient';

/** No screen reads it; the home tab's popups come from `advertisement.ts`. The popups of one place in the client. */
class AdvertisingStore {
  popupInfo: { result?: PopupAdvert[] } = {};

  constructor() {
    makeAutoObservable(this, { popupInfo: observableRef }, { autoBind: true });
  }

  getPopupInfo(body: { terminal: string; position: string }): Promise<Outcome> {
    return outcomeOf(async () => {
      const reply = await post<AdvertisingStore['popupInfo']>('POPUP', body);
      runInAction(() => {
        this.popupInfo = reply ?? {};
      });
    });
  }
}

export const advertising = new AdvertisingStore();
