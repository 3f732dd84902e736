import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { runInAction } from 'mobx';
import { StoresProvider } from '@/app/lib/stores';
import { rootStores } from '@/app/root/stores';
import { auth } from '@/app/session/auth';
import { SetPasscodeScreen } from '@/security/passwords/SetPasscodeScreen';
import { securityCenter } from '@/security/securityCenterStore';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { toastHolder } from '@/ui/dialogs/toast';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';
import { signIn } from '../support/signIn';

jest.mock('@/app/navigation/backControl');

const path = 'api/UserConfig/bindRealInfo';
let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
  await signIn(sandbox);
});
afterAll(() => {
  toastHolder.end();
  return sandbox.close();
});
beforeEach(() => {
  sandbox.control.reset();
  toastHolder.end();
  render(
    <StoresProvider value={rootStores}>
      <DialogHost>
        <SetPasscodeScreen />
      </DialogHost>
    </StoresProvider>,
  );
});

const know = (realName: string) =>
  act(() =>
    runInAction(() => {
      auth.user = { ...auth.user, realName };
    }),
  );

async function submit() {
  fireEvent.changeText(screen.getByPlaceholderText('请输入6位数字的密码'), '135790');
  fireEvent.press(screen.getByRole('button', { name: '确认' }));
  await waitFor(() => expect(screen.getByRole('button', { name: '确认' })).toBeBusy());
}
const sent = () => sandbox.control.requests({ path }).map(({ body }) => [body.realName, body.fundsPassword]);

test('a legal name that the server knows is sent as it is', async () => {
  know('Li Ming 2');
  expect(screen.getByPlaceholderText('请输入真实姓名')).toBeDisabled();
  sandbox.control.fault({ path, errorcode: 200, data: { bound: true } });
  await submit();
  await waitFor(() => expect(toastHolder.toast?.text).toBe('绑定成功'));
  expect(sent()).toEqual([['Li Ming 2', '135790']]);
});

test('one whose answer was lost counts as set when the user record says so, and no other one was tried', async () => {
  know('李四');
  sandbox.control.fault({ path, booked: true, drop: true });
  await submit();
  await waitFor(() => expect(toastHolder.toast?.text).toBe('绑定成功'));

  const setAnother = () => act(() => securityCenter.bindUserConfig({ realName: '李四', fundsPassword: '246800' }));
  expect(await setAnother()).toMatchObject({ ok: false, error: { message: '您已设置资金密码' } });
  sandbox.control.fault({ path, drop: true });
  expect((await setAnother()).ok).toBe(false);
});

test('a typed name keeps the rule; one that is taken leads to customer service and to nothing else', async () => {
  know('');
  const name = screen.getByPlaceholderText('请输入真实姓名');
  fireEvent.changeText(name, '张 三');
  fireEvent.changeText(screen.getByPlaceholderText('请输入6位数字的密码'), '135790');
  fireEvent.press(screen.getByRole('button', { name: '确认' }));
  expect(toastHolder.toast?.text).toContain('请输入正确姓名');
  act(() => toastHolder.end());

  await act(() => new Promise((resolve) => setTimeout(resolve, 40)));
  fireEvent.changeText(name, '张三');
  sandbox.control.fault({ path, errorcode: 300030, message: '真实姓名已存在' });
  await submit();
  expect(await screen.findByText('真实姓名已存在,请联系在线客服')).toBeTruthy();
  expect(toastHolder.toast).toBeUndefined();
  expect(sent()).toEqual([['张三', '135790']]);
});
