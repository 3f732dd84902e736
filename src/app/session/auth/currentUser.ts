import { makeAutoObservable, runInAction } from 'mobx';
import { asList } from '@/app/lib/asList';
import { asRecord } from '@/app/lib/asRecord';
import { decimal } from '@/app/lib/money';
import { type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import type { Switch, UserRecord } from '@/app/lib/records';
import { changeUser, sessionNumber, userBound } from '@/app/lib/userBound';
import { wait } from '@/app/lib/wait';
import { cacheConfig } from '@/app/net/cachePolicies';
import { post } from '@/app/net/httpClient';
import { CacheStorage } from '@/app/net/requestCache';
import { REQUEST_KEYS } from '@/app/net/requestKeys';
import { currentSession, holdRequestsUntil } from '@/app/net/session';
import { authHolder } from '../authHolder';
import { leaveCards, takeCards } from './leftCards';

/**
 * To call when a request leaves. Returns a function to call when its reply is there: false when the reply to a later one
 * came first.
 */
function newestAnswer() {
  let asked = 0;
  let shown = 0;
  return () => {
    asked += 1;
    const mine = asked;
    return () => {
      shown = Math.max(shown, mine);
      return shown === mine;
    };
  };
}

/** Who is logged in, and what he has. */
class CurrentUser {
  /** The stored session is restored, or known to be none. */
  initialization = false;
  user: UserRecord = {};

  private readonly askForBalance = newestAnswer();
  private readonly askForRecord = newestAnswer();

  constructor() {
    makeAutoObservable<this, 'askForBalance' | 'askForRecord'>(
      this,
      { askForBalance: false, askForRecord: false },
      { autoBind: true },
    );
    userBound(() => this.forgetUser());
  }

  get isLogin() {
    return Boolean(this.user.userName);
  }
  get isGuest() {
    return this.user.identity === 'guest';
  }
  get isNormalUser() {
    return this.user.identity === 'normal';
  }
  get isSpecialUser() {
    return this.user.identity === 'special';
  }
  get accountBalance() {
    return this.isLogin ? decimal(this.user.accountBalance).toNumber() : 0;
  }

  /** Restores the stored session. Whatever goes wrong leaves the client logged out. */
  async init(): Promise<void> {
    const restored = authHolder.init().then(
      () => true,
      () => {
        changeUser();
        return false;
      },
    );
    holdRequestsUntil(restored);
    if (await restored) {
      const session = sessionNumber();
      const result = await this.refresh();
      // The global handler speaks first. Somebody who has logged in meanwhile keeps his new session.
      if (!result.ok) await wait(0);
      if (!result.ok && session === sessionNumber()) authHolder.end();
    }
    runInAction(() => {
      this.initialization = true;
    });
  }

  async refresh(): Promise<Outcome> {
    const hasNewestBalance = this.askForBalance();
    const isNewest = this.askForRecord();
    return outcomeOf(async () => {
      const record = await authHolder.getUserinfo();
      const known = { ...record, ...this.user };
      const { accountBalance, allowWithdrawAmount } = hasNewestBalance() ? record : known;
      this.takeUser({ ...(isNewest() ? record : known), accountBalance, allowWithdrawAmount });
    });
  }

  /**
   * Brings unread count and balance up to date and keeps what was changed here since. A stored reply knows less about
   * both than the record does.
   */
  async safeUpdateUser(force = false): Promise<Outcome> {
    if (!currentSession()?.token) return succeeded();
    const policy = cacheConfig.GET_USER_INFO;
    const cache = new CacheStorage();
    const session = sessionNumber();
    const isNewest = this.askForBalance();
    return outcomeOf(async () => {
      const stored = force ? null : await cache.get<UserRecord>(cache.key(REQUEST_KEYS.GETUSERINFO), policy);
      const reply = asRecord(
        stored ?? (await post<UserRecord>('GETUSERINFO', undefined, { ...policy, force: true })),
        'userName',
      );
      if (session !== sessionNumber()) return;
      runInAction(() => {
        const { messageNotReadNum } = stored && this.isLogin ? this.user : reply;
        const { accountBalance } = (stored || !isNewest()) && this.isLogin ? this.user : reply;
        this.user = { ...reply, ...this.user, messageNotReadNum, accountBalance };
      });
    });
  }

  /**
   * Balances change in place: the record stays the same one. `MEMBER` may first collect what lies with the games. After
   * an `ORDER` a failure isn't told, or it would take the place of what the player hears about that order.
   */
  async refreshBalance(source?: 'MEMBER' | 'ORDER', collectAll?: boolean, skipCollect?: boolean): Promise<Outcome> {
    // A bet or a game may end after its player has logged out: asking then would open the login.
    if (!currentSession()?.token) return succeeded();
    return outcomeOf(async () => {
      if (source === 'MEMBER' && collectAll && !skipCollect) await post('SWITCHALLAMOUNT', { platformId: 999 });
      const isNewest = this.askForBalance();
      const policy = { quiet: source === 'ORDER' };
      const reply = await post<Pick<UserRecord, 'accountBalance' | 'allowWithdrawAmount'>>(
        'GETBALANCE',
        undefined,
        policy,
      );
      if (!isNewest()) return;
      runInAction(() => {
        for (const name of ['accountBalance', 'allowWithdrawAmount'] as const) {
          const amount = reply?.[name];
          if (amount !== undefined && amount !== '') this.user[name] = amount;
        }
      });
    });
  }

  getUserRebate(): Promise<Outcome<{ categoryId: number; rebate: number | string }[]>> {
    return outcomeOf(async () => asList(await post('GETUSERREBATECONFIG', {}, cacheConfig.GET_USER_REBATE_CONFIG)));
  }

  getUserIsAutoSwitchAmount(): Switch | undefined {
    return this.user.isAutoSwitchAmount;
  }

  /** The server has ended the session: nothing is left to sign out from. */
  sessionLost() {
    authHolder.end();
  }

  /** The record that somebody has come with. */
  takeUser(user: UserRecord) {
    this.user = user;
    takeCards(user.userName);
  }

  /** What the user has changed about himself. No record that was asked for before knows of it. */
  editUser(change: Partial<UserRecord>) {
    this.askForRecord()();
    this.user = { ...this.user, ...change };
  }

  private forgetUser() {
    if (this.user.userName && !this.isGuest) leaveCards(this.user.userName);
    this.user = {};
  }
}

export const currentUser = new CurrentUser();
