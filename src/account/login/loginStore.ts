import { makeAutoObservable, runInAction } from 'mobx';
import { marked } from '@/app/lib/marked';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import type { PopupAdvert } from '@/app/lib/records';
import { post } from '@/app/net/httpClient';
import { platformName } from '@/platform/platformName';

/** What the way in depends on beside name and password. */
class LoginStore {
  /** Until the server has said whether this address is on its white list. */
  loading = true;
  /** It is: special agents may log in from here. */
  loginAsProxy = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  checkIpWhiteList(): Promise<Outcome> {
    return marked(this, 'loading', async () => {
      const reply = await post<{ inWhiteList?: boolean }>('CHECKWHITELIST');
      runInAction(() => {
        this.loginAsProxy = Boolean(reply?.inWhiteList);
      });
    });
  }

  /** What greets somebody who has just logged in. A request that fails counts as nothing. */
  async getSignInPopup(): Promise<PopupAdvert | undefined> {
    const body = { terminal: platformName, position: 'signin' };
    const result = await outcomeOf(() => post<{ result?: PopupAdvert[] }>('POPUP', body, { quiet: true }));
    const popup = result.ok ? result.data?.result?.[0] : undefined;
    return popup?.format ? popup : undefined;
  }
}

export const login = new LoginStore();
