import { finishLogin } from '@/account/login/finishLogin';
import { member } from '@/account/member/memberStore';
import { onError } from '@/app/net/failures';
import { currentSession } from '@/app/net/session';
import { getStorageItem, REMEMBER_KEY, SESSION_KEY, storage } from '@/app/net/storage';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { localStore } from '@/platform/localStore';
import { toastHolder } from '@/ui/dialogs/toast';
import { withDraw } from '@/wallet/withdraw/withDrawStore';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

const RECORD = 'api/Account/getUserInfo';
const BALANCE = 'api/Account/getBalance';

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
beforeEach(() => {
  authHolder.end();
  sandbox.control.reset();
});
afterEach(() => toastHolder.end());
afterAll(() => sandbox.close());

async function captcha() {
  await auth.getInvitationCode();
  return sandbox.control.captcha();
}

async function logIn() {
  await auth.login('talvix01', 'Talvix2024', await captcha(), 'android');
  await finishLogin(false);
}
const register = async () => auth.regist({ userName: 'newman_02', password: 'Abcdef12', captcha: await captcha() });

test.each([
  ['a login', logIn, { status: 500 }, '请重新登录'],
  ['a trial', () => auth.freeTry(), { data: {} }, '请重试'],
  ['a registration', register, { errorcode: 100009 }, '帐号已注册成功'],
])('when no record comes after %s, no session is left and he is told', async (_way, come, failure, words) => {
  sandbox.control.fault({ path: RECORD, times: 2, ...failure });
  await come();
  expect(toastHolder.toast?.text).toContain(words);
  expect([auth.isLogin, currentSession()?.token]).toEqual([false, undefined]);
  expect(await getStorageItem(SESSION_KEY, null)).toBeNull();
});

test('a popup that does not come holds no login', async () => {
  sandbox.control.hold({ path: 'api/Advertising/popup' });
  await logIn();
  expect(auth.isLogin).toBe(true);
});

test.each([
  ['refreshBalance', BALANCE, () => auth.refreshBalance()],
  ['refresh', RECORD, () => auth.refresh()],
  ['safeUpdateUser', RECORD, () => auth.safeUpdateUser(true)],
])('a late answer to %s does not overwrite a newer balance', async (_action, path, ask) => {
  await signIn(sandbox);
  await auth.arrival;
  sandbox.control.reset();
  const held = sandbox.control.hold({ path, data: { userName: 'talvix01', accountBalance: '1' } });
  const old = ask();
  await held.arrived;
  await auth.refreshBalance();
  held.answer();
  await old;
  expect(auth.accountBalance).toBe(28_888.5);
});

test('nothing of a user outlives him, though it waited to be saved', async () => {
  await signIn(sandbox);
  auth.setOwnerIsAdmin(true);
  await auth.rememberLogin({ username: 'talvix01', password: 'Talvix2024', remember: false });
  void storage.clearMap('anything');
  const saves = [storage.save(SESSION_KEY, currentSession()), storage.save('map', 7, { id: `@/${BALANCE}` })];
  authHolder.end();
  await Promise.all(saves);
  storage.forgetMemory();
  await expect(storage.load(SESSION_KEY)).rejects.toThrow();
  await expect(storage.load('map', `@/${BALANCE}`)).rejects.toThrow();
  expect(await storage.load(REMEMBER_KEY)).toEqual({ remember: false });
  expect([auth.ownerIsAdmin, auth.loginRes]).toEqual([false, {}]);
});

test('session and password lie in the protected storage alone', async () => {
  await signIn(sandbox);
  await auth.arrival;
  await auth.rememberLogin({ username: 'talvix01', password: 'Talvix2024', remember: true });
  expect((await localStore.keys()).filter((key) => /^@(AUTH|USER)/.test(key))).toEqual([]);
});

test('a visitor to whom the ways to withdraw are refused is not sent to log in, and not asked about again', async () => {
  const handler = jest.fn();
  onError(handler);
  await auth.getInvitationCode();
  sandbox.control.reset();
  sandbox.control.fault({ path: '*', errorcode: 101021, times: 2 });
  member.loadWithdrawConfigs();
  await withDraw.getWithdrawConfig();
  member.loadWithdrawConfigs();
  await auth.getInvitationCode();
  expect(sandbox.control.requests()).toHaveLength(3);
  expect(handler).not.toHaveBeenCalled();
});
