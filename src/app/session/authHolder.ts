import { asRecord } from '@/app/lib/asRecord';
import type { AuthInfo, Coupon, UserRecord } from '@/app/lib/records';
import { changeUser, userBound } from '@/app/lib/userBound';
import { LOGOUT_ERROR_CODES, ServerError, TRIAL_OVER } from '@/app/net/failures';
import { LateReply, post, postPath } from '@/app/net/httpClient';
import { currentSession, onRenewal, setSession } from '@/app/net/session';
import { SESSION_KEY, setStorageItem, storage, USER_KEY } from '@/app/net/storage';
import { coupon } from './coupon';

/** A refusal that says: the server doesn't know this session any more. */
const isSessionLost = (error: unknown) =>
  error instanceof ServerError && [...LOGOUT_ERROR_CODES, TRIAL_OVER].includes(error.errorcode ?? 0);

/** The server has let somebody in, but hasn't said who he is. His session has been ended. */
export class UserUnknown extends Error {}

/**
 * Keeps the session of this installation: in the request headers, and in protected storage for the next start. The
 * pipeline hands it every session that a reply brings; the next `getUserinfo` stores it.
 */
class AuthHolder {
  constructor() {
    userBound(this.destroy);
    onRenewal(this.renew);
  }

  /** Takes the given session, or the stored one. Fails when none is stored. */
  async init(given?: AuthInfo): Promise<void> {
    setSession(given ?? (await storage.load<AuthInfo>(SESSION_KEY)));
  }

  async getUserinfo(): Promise<UserRecord> {
    const reply = asRecord(await post<UserRecord>('GETUSERINFO'), 'userName');
    const session = currentSession() ?? {};
    const user = { ...reply, ...session };
    // Not waited for: whoever takes the record must not do so after the next user has come.
    void setStorageItem(SESSION_KEY, session);
    void setStorageItem(USER_KEY, user);
    return user;
  }

  /**
   * For somebody who has just come: one lost or empty answer must not turn him away. Without his record the client would look
   * logged out over a live session, so that session ends.
   */
  async getNewUser(whenUnknown = '获取用户信息失败，请重新登录'): Promise<UserRecord> {
    try {
      return await this.getUserinfo().catch((error) => {
        if (error instanceof ServerError || error instanceof LateReply) throw error;
        return this.getUserinfo();
      });
    } catch (cause) {
      if (cause instanceof LateReply) throw cause;
      this.end();
      throw new UserUnknown(whenUnknown, { cause });
    }
  }

  async signup(form: object): Promise<UserRecord> {
    const { couponList = [] } = (await postPath<{ couponList?: Coupon[] }>('/api/User/signUp', form)) ?? {};
    if (couponList.length > 0) {
      coupon.setSignPackage(couponList);
      coupon.toggleRegistrationPackage();
    }
    return this.getNewUser('帐号已注册成功，请登录');
  }

  async freeTry(): Promise<UserRecord> {
    await postPath('/api/User/guestSignUp');
    return this.getNewUser('获取试玩帐号信息失败，请重试');
  }

  async agenter(form: object): Promise<UserRecord> {
    await post('LOGINASPROXY', form);
    return this.getNewUser();
  }

  /** Ends the session on the server, then here. A session that the server no longer knows has ended already. */
  async signout(quiet = false): Promise<void> {
    try {
      await postPath('/api/User/signout', undefined, quiet);
    } catch (error) {
      if (!isSessionLost(error)) throw error;
      (error as ServerError).propagate = false;
    }
    this.end();
  }

  /** Ends the session on this phone alone. */
  end() {
    setSession({});
    changeUser();
  }

  /** The server soon forgets the old token, so the new one takes its place for the next start too. */
  private renew = async (session: AuthInfo) => {
    const isStored = await storage.load(SESSION_KEY).then(Boolean, () => false);
    if (isStored && session === currentSession()) await setStorageItem(SESSION_KEY, session);
  };

  /** Removes what the next start would restore. */
  destroy = () => {
    void storage.remove(SESSION_KEY).catch(() => undefined);
    void storage.remove(USER_KEY).catch(() => undefined);
  };
}

export const authHolder = new AuthHolder();
