/*
 * Lets players in: by password, as a new member, or as a guest with trial money. `enter` serves
 * ordinary and special sign-in, and refuses an account whose `firstLogin` is "verify" until
 * `getAuthentication` has given it a new password. Accounts, captchas, switches and invitations
 * come from the `World` and are shared with whatever else holds it. A session begins as the last
 * change, once nothing can be refused any more.
 */
import { randomInt } from 'node:crypto';
import { type Account, type Identity, move, newAccount } from '../accounts';
import { join } from '../agent/team';
import type { World } from '../feature';
import { type Call, Refusal, type Routes, signedIn } from '../handler';
import { signUpCoupons, written } from './coupons';

/**
 * Eight to sixteen printable ASCII characters, with at least one lower-case letter, one capital
 * and one digit.
 */
const PASSWORD = /^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)[ -~]{8,16}$/;
/**
 * In thousandths: 2,000 yuan.
 */
const TRIAL_MONEY = 2_000_000;

/** What a sign-up form may hold; the site's switches say which fields must be filled. */
const OPTIONAL_FIELDS: Record<string, [RegExp, string]> = {
  mobile: [/^1\d{10}$/, '手机号码格式错误'],
  email: [/^[\w.+-]+@([a-z\d-]+\.)+[a-z\d]{2,}$/i, '邮箱格式错误'],
  invitationCode: [/^[1-9]\d{5}$/, '邀请码无效'],
  qq: [/^[1-9]\d{4,}$/, 'QQ号码格式错误'],
};

/**
 * The name is looked for without regard to case: "anna01" can't have "Anna01xyz", though that fits
 * the pattern.
 */
export function checkPassword(password: unknown, again: unknown, userName: string) {
  if (!PASSWORD.test(String(password))) {
    throw new Refusal(100103, '密码8-16位字符，须由大写字母+小写字母＋数字组成');
  }
  if (password !== again) throw new Refusal(100104, '两次输入的密码不一致');
  if (String(password).toLowerCase().includes(userName.toLowerCase())) throw new Refusal(100105, '密码不能包含帐号');
}

export function signInRoutes({ accounts, captchas, switches, invitations }: World): Routes {
  /** The account that these credentials open, by the road that is its own. */
  function enter(call: Call, isSpecial: boolean): Account {
    // Checked first, so every attempt costs a picture, whatever becomes of the password.
    captchas.check(call);
    const { userName, password, fundPassword } = call.body;
    const account = accounts.get(String(userName));
    // An unknown name, a wrong password and the wrong one of the two sign-in requests get the same
    // answer, which doesn't tell whether the account exists.
    if (!account || account.password !== password || (account.identity === 'special') !== isSpecial) {
      throw new Refusal(100101, '帐号或密码错误');
    }
    if (account.firstLogin === 'verify') throw new Refusal(101082, '请先验证身份');
    // An account without bound devices trusts any. Once one is bound, another device needs the
    // fund password too, if the site's switch is on.
    const isTrusted = !account.devices.length || account.devices.some(({ deviceId }) => deviceId === call.device);
    if (switches.deviceBind && !isSpecial && !isTrusted && fundPassword !== account.fundPassword) {
      // One code for both cases; only the text tells a missing password from a wrong one.
      throw new Refusal(101088, fundPassword ? '资金密码错误' : '请输入资金密码');
    }
    call.beginSession(account);
    return account;
  }

  function register(userName: string, password: string, identity: Identity, now: number): Account {
    const account = newAccount(userName, password, identity, now);
    accounts.set(userName, account);
    return account;
  }

  return {
    'api/General/captcha': (call) => captchas.draw(call),
    'api/General/checkIpWhiteList': () => ({ inWhiteList: true }),

    'api/User/signIn': (call) => {
      // "reset" doesn't keep anyone out: the session begins, the client is told, and
      // `resetPassword` clears the mark.
      const { userName, firstLogin } = enter(call, false);
      return { userName, isResetPwd: firstLogin === 'reset' };
    },
    'api/User/specialAgentSignIn': (call) => ({ userName: enter(call, true).userName }),

    'api/User/signUp': (call) => {
      captchas.check(call);
      const { userName, password } = call.body;
      if (!/^[\w-]{6,16}$/.test(String(userName))) throw new Refusal(100106, '帐号6-16位英、数字符组成');
      // The form has no second entry, so the password is passed as its own repetition.
      checkPassword(password, password, String(userName));
      for (const [field, [rule, message]] of Object.entries(OPTIONAL_FIELDS)) {
        // Empty fields pass here; a filled one must fit its pattern.
        if (call.body[field] && !rule.test(String(call.body[field]))) throw new Refusal(100107, message);
      }
      if (accounts.has(String(userName))) throw new Refusal(100108, '帐号已存在');
      // Looked up before `register`, so an invitation that is refused leaves no account behind.
      const invitation = call.body.invitationCode ? invitations.usable(call.body.invitationCode) : undefined;
      const account = register(String(userName), String(password), 'normal', call.now);
      if (invitation) join(invitation.agent, account, invitation);
      account.coupons = signUpCoupons(call.now);
      call.beginSession(account);
      return { couponList: account.coupons.map((coupon) => written(coupon, call.now)) };
    },
    'api/User/guestSignUp': (call) => {
      // The name gets eight digits, from 10000000 to 99999999.
      const account = register(`guest${randomInt(1e7, 1e8)}`, '', 'guest', call.now);
      move(account, TRIAL_MONEY, '试玩金', call.now);
      call.beginSession(account);
    },
    'api/User/signout': (call) => call.endSession(),

    'api/User/resetPassword': (call) => {
      const account = signedIn(call);
      const { password, rePassword } = call.body;
      checkPassword(password, rePassword, account.userName);
      // Compared after the general rules, and only here: `getAuthentication` doesn't ask for a
      // different password.
      if (password === account.password) throw new Refusal(100109, '新密码不能与原密码相同');
      account.password = String(password);
      account.firstLogin = undefined;
    },
    'api/User/getAuthentication': (call) => {
      const { userName, userRealName, password, rePassword } = call.body;
      const account = accounts.get(String(userName));
      // Works without a session, so the real name stands as proof. An unknown account, or one not
      // waiting for this step, is refused in the same words.
      if (account?.firstLogin !== 'verify' || account.realName !== userRealName) {
        throw new Refusal(100110, '验证信息不符');
      }
      checkPassword(password, rePassword, account.userName);
      account.password = String(password);
      // Without this `enter` would go on refusing the account. No session begins here: the player
      // signs in afterwards.
      account.firstLogin = undefined;
    },
  };
}
