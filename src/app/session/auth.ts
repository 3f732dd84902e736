import { makeAutoObservable, runInAction } from 'mobx';
import { LOADING_STATUS, type LoadingStatus } from '@/app/lib/appConstants';
import { errorMsgTranslator } from '@/app/lib/coreUtils';
import { latest } from '@/app/lib/latest';
import { marked } from '@/app/lib/marked';
import { decimal } from '@/app/lib/money';
import { type Failure, failed, type Outcome, outcomeOf, succeeded } from '@/app/lib/outcome';
import { PagedList } from '@/app/lib/pagedList';
import { isOn, type SiteConfig, type Switch, type UserRecord } from '@/app/lib/records';
import { changeUser, sessionNumber, userBound } from '@/app/lib/userBound';
import { dropCardsBelowSignIn, navigate } from '@/app/navigation/navigation';
import { assets } from '@/app/net/assets';
import { cacheConfig, KEYS } from '@/app/net/cachePolicies';
import { serverMark } from '@/app/net/domains';
import { LateReply, post } from '@/app/net/httpClient';
import { CacheStorage } from '@/app/net/requestCache';
import { REQUEST_KEYS } from '@/app/net/requestKeys';
import { currentSession, holdRequestsUntil } from '@/app/net/session';
import { REMEMBER_KEY, storage } from '@/app/net/storage';
import { buildSettings } from '@/platform/buildSettings';
import { keepsSecrets } from '@/platform/secretStore';
import { showToast } from '@/ui/dialogs/toast';
import { authHolder } from './authHolder';
import { settings } from './settings';
import { loadSiteConfig, siteRequest } from './siteConfig';

export interface RememberedLogin {
  username?: string;
  password?: string;
  remember?: boolean;
}

interface LoginReply {
  isResetPwd?: boolean;
  userName?: string;
}

export interface RecordFilter {
  typeId: number;
  startDate?: string;
  endDate?: string;
}

type AccountRecord = Record<string, unknown>;

/** Who is logged in, and the site that he is on. Nearly every screen reads it. */
export class AuthStore {
  initialization = false;
  pending4login = false;
  pending4regist = false;
  pending4freeTry = false;
  pending4logout = false;
  pendingAgent = false;
  /** A password reset is under way. */
  pending = false;
  verificationLoading = false;

  user: UserRecord = {};
  registerSuccessfully = false;
  signInSuceesfully = false;
  loginRes: LoginReply = {};
  loginError: Failure | null = null;
  registerError: Failure | null = null;
  errorcode: number | null = null;

  /** The captcha picture of the login, registration and binding forms; empty while a new one is on its way. */
  InvitationCode = '';
  InvitationError: { error: string } | null = null;

  usetting: RememberedLogin = {};
  rememberSwitch = true;

  siteConfig: SiteConfig = {};
  hotConfig: SiteConfig = {};
  rechargeIntroduction = '';
  aboutus = '';
  ownerIsAdmin = false;
  rechargeTypes: { typeId: number; typeName: string }[] = [];
  userPictures: { list: string[]; loadingStatus: LoadingStatus } = { list: [], loadingStatus: LOADING_STATUS.NONE };
  updateUserPictureStatus: LoadingStatus = LOADING_STATUS.NONE;
  updateUserNicknameStatus: LoadingStatus = LOADING_STATUS.NONE;

  /** The account's movements; the last page is the one that the server names. */
  readonly recordList = new PagedList<AccountRecord, RecordFilter>(async (filter, page) => {
    const reply = await post<{ result: AccountRecord[]; totalPage: number }>('DETAILRECORDS', { ...filter, page });
    return { rows: reply.result ?? [], isLast: page >= reply.totalPage };
  });

  private lastLoginUsername = '';
  /** Whose session the server has ended: he may go on where he was, and nobody else. */
  private lostUserName = '';
  private readonly captchas = latest();

  constructor() {
    makeAutoObservable<this, 'lastLoginUsername' | 'lostUserName' | 'captchas'>(
      this,
      { recordList: false, lastLoginUsername: false, lostUserName: false, captchas: false },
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
      if (!result.ok) await new Promise((turn) => setTimeout(turn, 0));
      if (!result.ok && session === sessionNumber()) authHolder.end();
    }
    runInAction(() => {
      this.initialization = true;
    });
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
      await this.fetchSiteConfig();
      const body = { userName, password, captcha, terminal, channel, fundPassword };
      return (await post<LoginReply | null>('LOGIN', body)) ?? {};
    });
    runInAction(() => {
      if (result.ok) {
        this.loginRes = result.data;
        this.signInSuceesfully = true;
      } else this.loginError = result.error;
    });
    if (result.ok) this.takeScreens(userName);
    if (result.ok && !result.data.isResetPwd) void this.refresh();
    return result;
  }

  async loginAsProxy(
    userName: string,
    password: string,
    captcha: string,
    terminal: string,
    channel: string,
  ): Promise<Outcome> {
    const result = await marked(this, 'pending4login', () =>
      authHolder.agenter({ userName, password, captcha, terminal, channel }),
    );
    runInAction(() => {
      this.signInSuceesfully ||= result.ok;
    });
    return this.takeUser(result);
  }

  async freeTry(): Promise<Outcome> {
    const result = await marked(this, 'pending4freeTry', () => authHolder.freeTry());
    return this.takeUser(result);
  }

  async regist(form: object): Promise<Outcome> {
    const result = await marked(this, 'pending4regist', () => authHolder.signup(form));
    runInAction(() => {
      if (result.ok) this.registerSuccessfully = true;
      else this.registerError = result.error;
    });
    return this.takeUser(result);
  }

  hideRegistSuccessesd() {
    this.registerSuccessfully = false;
  }

  /** Signs out whenever a session is in memory. A server that can't be reached keeps the user logged in. */
  async logout(): Promise<Outcome> {
    if (!currentSession()?.token) return succeeded();
    const result = await marked(this, 'pending4logout', () => authHolder.signout());
    if (result.ok) this.afterLogout();
    return result;
  }

  /** The server has ended the session: nothing is left to sign out from. */
  sessionLost() {
    if (this.isLogin && !this.isGuest) this.lostUserName = this.user.userName ?? '';
    authHolder.end();
    this.afterLogout();
  }

  private afterLogout() {
    this.signInSuceesfully = false;
    void settings.reportDeviceInfoForUmengJpush(true);
  }

  async refresh(): Promise<Outcome> {
    return this.takeUser(await outcomeOf(() => authHolder.getUserinfo()));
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
    return outcomeOf(async () => {
      const stored = force ? null : await cache.get<UserRecord>(cache.key(REQUEST_KEYS.GETUSERINFO), policy);
      const reply = stored ?? (await post<UserRecord>('GETUSERINFO', undefined, { ...policy, force: true }));
      if (session !== sessionNumber()) return;
      runInAction(() => {
        const { messageNotReadNum, accountBalance } = stored && this.isLogin ? this.user : reply;
        this.user = { ...reply, ...this.user, messageNotReadNum, accountBalance };
      });
    });
  }

  /** Sets the password that a first login asks for. The session that the login began ends with it. */
  async resetPassword(form: { password: string; rePassword: string }): Promise<Outcome> {
    const result = await marked(this, 'pending', async () => {
      await post('RESETPASSWORD', { ...form, userName: this.loginRes.userName });
    });
    if (result.ok) await this.leaveReset();
    runInAction(() => {
      this.errorcode = result.ok ? null : (result.error.errorcode ?? null);
    });
    return result;
  }

  /** Ends the session of a login that had to reset its password first, whether the server hears of it or not. */
  async leaveReset(): Promise<void> {
    const signedOut = await outcomeOf(() => authHolder.signout(true));
    if (!signedOut.ok) {
      signedOut.error.propagate = false;
      // Somebody who has logged in meanwhile keeps his new session.
      if (!(signedOut.error instanceof LateReply)) authHolder.end();
    }
    runInAction(() => {
      this.signInSuceesfully = false;
    });
  }

  async getRememberState(): Promise<Outcome> {
    return outcomeOf(async () => {
      const record = await storage.load<RememberedLogin | null>(REMEMBER_KEY);
      runInAction(() => {
        this.usetting = record ?? {};
        if (record) this.rememberSwitch = Boolean(record.remember);
      });
    });
  }

  /** A browser has no protected storage: there only the name is kept. A full storage is cleared for the next time. */
  async rememberLogin(record: RememberedLogin): Promise<void> {
    await storage
      .save(REMEMBER_KEY, keepsSecrets ? record : { ...record, password: '' })
      .catch(() => settings.cleanCache(undefined, true));
  }

  switchChanged(remember: boolean) {
    this.rememberSwitch = remember;
  }

  resetLoginError() {
    this.loginError = null;
  }

  async getInvitationCode(): Promise<void> {
    const isNewest = this.captchas.start();
    this.InvitationError = null;
    this.InvitationCode = '';
    const result = await outcomeOf(() => post<string>('CAPTCHA'));
    // The server knows only the newest picture.
    if (!isNewest()) return;
    runInAction(() => {
      if (result.ok) this.InvitationCode = result.data;
      else
        this.InvitationError = {
          error: `${serverMark()} - ${errorMsgTranslator(result.error) ?? '异常,请稍候重试。'}`,
        };
    });
  }

  async userVerification(form: { userRealName: string; password: string; rePassword: string }): Promise<Outcome> {
    const result = await marked(this, 'verificationLoading', async () => {
      await post('USER_VERIFICATION', { userName: this.lastLoginUsername, ...form });
    });
    if (result.ok) showToast('成功');
    return result;
  }

  async applyAgent(form: object): Promise<Outcome> {
    const result = await marked(this, 'pendingAgent', async () => {
      await post('APPLYAGENT', form);
    });
    return result;
  }

  getSiteConfig(): Promise<Outcome> {
    return outcomeOf(() => this.fetchSiteConfig());
  }

  private async fetchSiteConfig(): Promise<void> {
    const config = await loadSiteConfig();
    runInAction(() => {
      this.siteConfig = config;
    });
    assets.setCdnUrl(config.cdnUrl ?? '');
  }

  async getHotConfig(): Promise<SiteConfig | undefined> {
    const policy = { ...cacheConfig.GET_HOT_CONFIG, quiet: true };
    const result = await outcomeOf(() => post<SiteConfig>('GETHOTCONFIG', siteRequest(), policy));
    if (!result.ok) return undefined;
    runInAction(() => {
      this.hotConfig = result.data;
    });
    return result.data;
  }

  /** Balances change in place: the record stays the same one. `MEMBER` may first collect what lies with the games. */
  async refreshBalance(source?: 'MEMBER', collectAll?: boolean, skipCollect?: boolean): Promise<Outcome> {
    return outcomeOf(async () => {
      if (source === 'MEMBER' && collectAll && !skipCollect) await post('SWITCHALLAMOUNT', { platformId: 999 });
      const reply = await post<Pick<UserRecord, 'accountBalance' | 'allowWithdrawAmount'>>('GETBALANCE');
      runInAction(() => {
        for (const name of ['accountBalance', 'allowWithdrawAmount'] as const) {
          const amount = reply[name];
          if (amount !== undefined && amount !== null && amount !== '') this.user[name] = amount;
        }
      });
    });
  }

  getUserRebate(): Promise<Outcome<{ categoryId: number; rebate: number | string }[]>> {
    return outcomeOf(() => post('GETUSERREBATECONFIG', {}, cacheConfig.GET_USER_REBATE_CONFIG));
  }

  getRechargeIntroduction(terminal: string): Promise<Outcome> {
    return outcomeOf(async () => {
      const body = { terminal, siteType: 'talvix' };
      const { introduction } = await post<{ introduction: string }>('RECHARGEINTRODUCTION', body);
      runInAction(() => {
        this.rechargeIntroduction = introduction;
      });
    });
  }

  getAboutus(terminal?: string): Promise<Outcome> {
    return outcomeOf(async () => {
      const { aboutUs } = await post<{ aboutUs: string }>('ABOUTUS', { terminal, siteType: 'talvix' });
      runInAction(() => {
        this.aboutus = aboutUs;
      });
    });
  }

  getRecordList(filter: RecordFilter): Promise<Outcome> {
    return this.recordList.open(filter);
  }

  loadMore(): Promise<void> {
    return this.recordList.loadMore();
  }

  getRechargeTypes(): Promise<Outcome> {
    return outcomeOf(async () => {
      const types = await post<{ typeId: number; typeName: string }[]>('DETAILTYPES');
      runInAction(() => {
        this.rechargeTypes = [{ typeId: 0, typeName: '全部' }, ...types];
      });
    });
  }

  async getUserPictures(): Promise<void> {
    this.userPictures = { list: [], loadingStatus: LOADING_STATUS.LOADING };
    const result = await outcomeOf(() => post<string[]>('GETUSERPICTURE', {}, cacheConfig.GET_USER_PICTURES));
    runInAction(() => {
      this.userPictures = result.ok
        ? { list: result.data, loadingStatus: LOADING_STATUS.SUCCESS }
        : { list: [], loadingStatus: LOADING_STATUS.FAILED };
    });
  }

  /** `head` is the place of the chosen picture in the list. */
  async updateUserPicture({ head }: { head: number }): Promise<Outcome> {
    const userPic = this.userPictures.list[head];
    this.updateUserPictureStatus = LOADING_STATUS.LOADING;
    const result = await outcomeOf(async () => {
      await post('UPDATEUSERPICTURE', { head });
      await authHolder.getUserinfo();
    });
    runInAction(() => {
      this.updateUserPictureStatus = result.ok ? LOADING_STATUS.SUCCESS : LOADING_STATUS.FAILED;
      if (result.ok) this.user = { ...this.user, userPic };
    });
    return result;
  }

  initUserPictureStatus() {
    this.updateUserPictureStatus = LOADING_STATUS.NONE;
  }

  async updateUserNickname({ nickname }: { nickname: string }): Promise<Outcome> {
    this.updateUserNicknameStatus = LOADING_STATUS.LOADING;
    const result = await outcomeOf(async () => {
      await post('UPDATEUSERNICKNAME', { nickname });
    });
    runInAction(() => {
      this.updateUserNicknameStatus = result.ok ? LOADING_STATUS.SUCCESS : LOADING_STATUS.FAILED;
      if (result.ok) this.user = { ...this.user, nickname };
    });
    return result;
  }

  initUserNicknameStatus() {
    this.updateUserNicknameStatus = LOADING_STATUS.NONE;
  }

  setOwnerIsAdmin(isAdmin: boolean) {
    this.ownerIsAdmin = isAdmin;
  }

  getUserIsAutoSwitchAmount(): Switch | undefined {
    return this.user.isAutoSwitchAmount;
  }

  /** Whether a sport is played in the branded section of this site. */
  isVorsel(sport: { engName?: string } = {}): boolean {
    const isBranded = sport.engName === 'football' || sport.engName === 'basketball';
    return isOn(this.siteConfig.sportSwitch) && Boolean(this.siteConfig.siteDomain) && isBranded;
  }

  navigateSport(sport: { id?: number; engName?: string }) {
    navigate(this.isVorsel(sport) ? 'AllLeague' : 'SportsMain', sport);
  }

  private takeUser(result: Outcome<UserRecord>): Outcome {
    if (!result.ok) return failed(result.error);
    runInAction(() => {
      this.user = result.data;
    });
    this.takeScreens(result.data.userName);
    return succeeded();
  }

  /** What somebody had half filled in when he lost his session is not for the next user to see. */
  private takeScreens(userName?: string) {
    if (this.lostUserName && this.lostUserName !== userName) dropCardsBelowSignIn();
    this.lostUserName = '';
  }

  private forgetUser() {
    this.user = {};
    this.userPictures = { list: [], loadingStatus: LOADING_STATUS.NONE };
    this.rechargeTypes = [];
    this.recordList.clear();
  }
}

export const auth = new AuthStore();
