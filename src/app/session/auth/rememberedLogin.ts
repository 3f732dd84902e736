import { makeAutoObservable, runInAction } from 'mobx';
import { type Outcome, outcomeOf } from '@/app/lib/outcome';
import { REMEMBER_KEY, storage } from '@/app/net/storage';
import { keepsSecrets } from '@/platform/secretStore';
import { settings } from '../settings';

interface LoginRecord {
  username?: string;
  password?: string;
  remember?: boolean;
}

/** What the login form finds filled in the next time. */
class RememberedLogin {
  usetting: LoginRecord = {};
  rememberSwitch = true;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  async getRememberState(): Promise<Outcome> {
    return outcomeOf(async () => {
      const record = await storage.load<LoginRecord | null>(REMEMBER_KEY);
      runInAction(() => {
        this.usetting = record ?? {};
        if (record) this.rememberSwitch = Boolean(record.remember);
      });
    });
  }

  /**
   * Of who doesn't want to be remembered only that wish is kept. A browser has no protected storage: there the password
   * is left out. A full storage is cleared for the next time.
   */
  async rememberLogin({ username, password, remember }: LoginRecord): Promise<void> {
    const record = remember ? { username, password: keepsSecrets ? password : '', remember } : { remember };
    this.usetting = record;
    await storage.save(REMEMBER_KEY, record).catch(() => settings.cleanCache(undefined, true));
  }

  switchChanged(remember: boolean) {
    this.rememberSwitch = remember;
  }
}

export const rememberedLogin = new RememberedLogin();
