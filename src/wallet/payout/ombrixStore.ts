import { makeAutoObservable, observableRef, runInAction } from 'mobx';
import { latest } from '@/app/lib/latest';
import { marked } from '@/app/lib/marked';
import type { Outcome } from '@/app/lib/outcome';
import { userBound } from '@/app/lib/userBound';
import { post } from '@/app/net/httpClient';
import type { PayoutAccount } from './payoutAccount';

export const OMBRIX_APP = 'ombrixombrix://lobby';

interface OmbrixAddresses {
  webURL?: string;
}

/** Ombrix is a wallet outside the platform; a user can bind one to pay in from and to withdraw to. */
class OmbrixStore {
  loading = false;
  urlLoading = false;
  tokenLoading = false;
  bindAddr: PayoutAccount = {};
  /** The server has told this user's binding; before that `isBind` says nothing. */
  hasAnswer = false;
  ombrixURLs: OmbrixAddresses = {};
  /** His coins. */
  balance: number | string = 0;
  /** Opens the wallet's web page once. It is never stored. */
  token = '';

  private readonly balances = latest();

  constructor() {
    makeAutoObservable<this, 'balances'>(
      this,
      { bindAddr: observableRef, ombrixURLs: observableRef, balances: false },
      { autoBind: true },
    );
    userBound(this.forgetUser);
  }

  get isBind(): boolean {
    return Object.keys(this.bindAddr).length > 0;
  }

  getBindedOmbrixAddrs(): Promise<Outcome> {
    return marked(this, 'loading', async () => {
      const wallet = await post<PayoutAccount>('GET_OMBRIX');
      runInAction(() => {
        this.bindAddr = wallet ?? {};
        this.hasAnswer = true;
      });
    });
  }

  getOmbrixURLs(): Promise<Outcome> {
    return marked(this, 'urlLoading', async () => {
      const addresses = await post<OmbrixAddresses>('GET_OMBRIX_URL');
      runInAction(() => {
        this.ombrixURLs = addresses ?? {};
      });
    });
  }

  getBalance(quiet = false): Promise<Outcome> {
    const isLatest = this.balances.start();
    return marked(this, 'urlLoading', async () => {
      const reply = await post<{ balance?: number | string }>('GET_OMBRIX_BALANCE', undefined, { quiet });
      // A late one would show the coins that a deposit has spent since.
      if (!isLatest()) return;
      runInAction(() => {
        this.balance = reply?.balance ?? 0;
      });
    });
  }

  getToken({ fundsPassword }: { fundsPassword: string }): Promise<Outcome> {
    this.token = '';
    return marked(this, 'tokenLoading', async () => {
      const reply = await post<{ token?: string }>('GET_OMBRIX_TOKEN', { fundsPassword });
      runInAction(() => {
        this.token = reply?.token ?? '';
      });
    });
  }

  private forgetUser() {
    this.balance = 0;
    this.token = '';
    this.bindAddr = {};
    this.hasAnswer = false;
    this.ombrixURLs = {};
  }
}

export const ombrix = new OmbrixStore();
