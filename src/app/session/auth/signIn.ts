import { makeAutoObservable, runInAction } from 'mobx';
import { marked } from '@/app/lib/marked';
import { type Failure, type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import type { UserRecord } from '@/app/lib/records';
import { userBound } from '@/app/lib/userBound';
import { KEYS } from '@/app/net/cachePolicies';
import { LateReply, post } from '@/app/net/httpClient';
import { currentSession } from '@/app/net/session';
import { buildSettings } from '@/platform/buildSettings';
import { showToast } from '@/ui/dialogs/toast';
import { authHolder, UserUnknown } from '../authHolder';
import { settings } from '../settings';
import { currentUser } from './currentUser';
import { takeCards } from './leftCards';
import { site } from './site';

interface LoginReply {
  isResetPwd?: boolean;
  userName?: string;
}

/** The ways in and out: login, registration, trial, first password, logout. */
class SignIn {
  pending4login = false;
  pending4regist = false;
  pending4freeTry = false;
  pending4logout = false;
  /** A password reset is under way. */
  pending = false;
  verificationLoading = false;

  registerSuccessfully = false;
  signInSuceesfully = false;
  loginRes: LoginReply = {};
  loginError: Failure | null = null;
  registerError: Failure | null = null;
  errorcode: number | null = null;

  /** Settles when the client knows who has logged in by his password, or has given up on him. */
  arrival: Promise<Outcome> = Promise.resolve(succeeded());

  private lastLoginUsername = '';

  constructor() {
    makeAutoObservable<this, 'lastLoginUsername'>(
      this,
      { lastLoginUsername: false, arrival: false },
      { autoBind: true },
    );
    userBound(() => this.forgetUser());
  }

  async login(
    userName: string,
    password: string,
    captcha: string,
    terminal: string,
    fundPassword?: string,
  ): Promise<Outcome<LoginReply>> {
    this.lastLoginUsername = userName;
    const channel = buildSettings.channel;
    const result = await marked(this, 'pending4login', async () => {
      await settings.cleanCache(KEYS.CLEAN_BEFORE_LOGIN);
      await site.fetchSiteConfig();
      const body = { userName, password, captcha, terminal, channel, fundPassword };
      return (await post<LoginReply>('LOGIN', body)) ?? {};
    });
    runInAction(() => {
      if (result.ok) this.loginRes = result.data;
      else this.loginError = result.error;
    });
    if (!result.ok) return result;
    this.setSignedIn();
    takeCards(userName);
    if (!result.data.isResetPwd) this.arrival = outcomeOf(() => authHolder.getNewUser()).then(welcome);
    return result;
  }

  async loginAsProxy(
    userName: string,
    password: string,
    captcha: string,
    terminal: string,
    channel: string,
  ): Promise<Outcome> {
    const form = { userName, password, captcha, terminal, channel };
    const result = await marked(this, 'pending4login', () => authHolder.agenter(form));
    if (result.ok) this.setSignedIn();
    return welcome(result);
  }

  async freeTry(): Promise<Outcome> {
    return welcome(await marked(this, 'pending4freeTry', () => authHolder.freeTry()));
  }

  async regist(form: object): Promise<Outcome> {
    const result = await marked(this, 'pending4regist', () => authHolder.signup(form));
    runInAction(() => {
      if (result.ok) this.registerSuccessfully = true;
      else this.registerError = result.error;
    });
    return welcome(result);
  }

  hideRegistSuccessesd() {
    this.registerSuccessfully = false;
  }

  resetLoginError() {
    this.loginError = null;
  }

  /** Signs out whenever a session is in memory. A server that can't be reached keeps the user logged in. */
  async logout(): Promise<Outcome> {
    if (!currentSession()?.token) return succeeded();
    const result = await marked(this, 'pending4logout', () => authHolder.signout());
    if (result.ok) void settings.reportDeviceInfoForUmengJpush(true);
    return result;
  }

  /** Sets the password that a first login asks for. The session that the login began ends with it. */
  async resetPassword(form: { password: string; rePassword: string }): Promise<Outcome> {
    const result = await marked(this, 'pending', () =>
      post<void>('RESETPASSWORD', { ...form, userName: this.loginRes.userName }),
    );
    if (result.ok) await this.leaveReset();
    runInAction(() => {
      this.errorcode = result.ok ? null : (result.error.errorcode ?? null);
    });
    return result;
  }

  /** Ends the session of a login that had to reset its password first, whether the server hears of it or not. */
  async leaveReset(): Promise<void> {
    const signedOut = await outcomeOf(() => authHolder.signout(true));
    if (signedOut.ok) return;
    signedOut.error.propagate = false;
    // Somebody who has logged in meanwhile keeps his new session.
    if (!(signedOut.error instanceof LateReply)) authHolder.end();
  }

  async userVerification(form: { userRealName: string; password: string; rePassword: string }): Promise<Outcome> {
    const result = await marked(this, 'verificationLoading', () =>
      post<void>('USER_VERIFICATION', { userName: this.lastLoginUsername, ...form }),
    );
    if (result.ok) showToast('成功');
    return result;
  }

  private setSignedIn() {
    this.signInSuceesfully = true;
  }

  private forgetUser() {
    this.signInSuceesfully = false;
    this.registerSuccessfully = false;
    this.loginRes = {};
  }
}

/** The end of every way in. */
function welcome(result: Outcome<UserRecord>): Outcome {
  if (!result.ok) {
    if (result.error instanceof UserUnknown) showToast(result.error.message, { duration: 4000 });
    return result;
  }
  currentUser.takeUser(result.data);
  return succeeded();
}

export const signIn = new SignIn();
