import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { LoginScreen } from '@/account/login/LoginScreen';
import { login } from '@/account/login/loginStore';
import { RegistrationScreen } from '@/account/register/RegistrationScreen';
import { StoresProvider } from '@/app/lib/stores';
import { rootStores } from '@/app/root/stores';
import { auth } from '@/app/session/auth';
import { dialogStack } from '@/ui/dialogs/dialogStack';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';

jest.mock('@/app/navigation/backControl');

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
});
afterAll(() => {
  toastHolder.end();
  return sandbox.close();
});
beforeEach(() => sandbox.control.reset());

const type = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);
const sent = () => sandbox.control.requests({ path: 'api/User/signIn' }).map(({ body }) => body.fundPassword);

/** Presses a button of the form and waits until it can be pressed again. */
async function press(name: string, busy = '登录') {
  type('请输入验证码', sandbox.control.captcha());
  fireEvent.press(await screen.findByRole('button', { name }));
  await waitFor(() => expect(screen.getByRole('button', { name: busy })).toBeBusy());
  await waitFor(() => expect(screen.getByRole('button', { name: busy })).not.toBeBusy());
}

test('the fund password is asked for when the server wants it, and of nobody else', async () => {
  render(
    <StoresProvider value={rootStores}>
      <LoginScreen />
    </StoresProvider>,
  );
  await waitFor(() => expect(auth.InvitationCode).not.toBe(''));
  type('请输入会员帐号', 'talvix01');
  type('请输入密码', 'Talvix2024');

  const refusal = { errorcode: 101088, message: '请输入资金密码' };
  sandbox.control.fault({ path: 'api/User/specialAgentSignIn', ...refusal });
  await press('特殊代理登录');
  expect(screen.queryByPlaceholderText('请输入资金密码')).toBeNull();

  sandbox.control.fault({ path: 'api/User/signIn', ...refusal, times: 2 });
  await press('登录');
  type('请输入资金密码', '1234');
  await press('登录');
  expect(screen.getByText('请输入資金密碼')).toBeTruthy();
  expect(sent()).toEqual(['', '1234']);
});

test.each([
  ['whose answer is lost', { status: 502, booked: true }, '网络异常，结果未知', '帐号可能已注册成功'],
  ['that is refused', { errorcode: 100009, message: '注册已关闭' }, '注册已关闭', undefined],
])('a registration %s says so', async (_which, fault, toast, question) => {
  render(
    <StoresProvider value={rootStores}>
      <RegistrationScreen />
    </StoresProvider>,
  );
  await waitFor(() => expect(auth.InvitationCode).not.toBe(''));
  type('请输入帐号', 'newman_11');
  type('请输入密码', 'Abcdef12');
  sandbox.control.fault({ path: 'api/User/signUp', ...fault });
  await press('注册', '注册');
  expect(toastHolder.toast?.text).toBe(toast);
  expect(dialogStack.top?.label).toBe(question);
  dialogStack.top?.dismiss();
});

test.each([
  ['one to show', { data: { result: [{ format: 'text', name: '公告' }, { format: 'image' }] } }, '公告'],
  ['none', { data: { result: [] } }, undefined],
  ['one without a format', { data: { result: [{ name: '公告' }] } }, undefined],
  ['a failure', { errorcode: 4242, message: '失败' }, undefined],
])('the popup after a login: %s', async (_case, answer, name) => {
  sandbox.control.fault({ path: 'api/Advertising/popup', ...answer });
  expect((await login.getSignInPopup())?.name).toBe(name);
});
