import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { currentRouteName, endJump, navigate, navigator } from '@/app/navigation/navigation';
import { TransportFailure } from '@/app/net/transport';
import { handleRequestError } from '@/app/root/errorHandler';
import { auth } from '@/app/session/auth';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { closeModal } from '@/ui/dialogs/modal';
import { showToast, toastHolder } from '@/ui/dialogs/toast';

const Stack = createNativeStackNavigator();
const Bare = () => null;
const cards = ['Main', 'Notice', 'Login', 'NormalRegist', 'Settings'];

beforeEach(() => {
  jest.useFakeTimers();
  render(
    <DialogHost>
      <NavigationContainer ref={navigator}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          {cards.map((name) => (
            <Stack.Screen key={name} name={name} component={Bare} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </DialogHost>,
  );
});
afterEach(() => {
  act(() => {
    closeModal();
    toastHolder.clear();
  });
  jest.useRealTimers();
});

const refuse = (errorcode: number, data: unknown = null, quiet = false) =>
  act(() => handleRequestError({ reply: { errorcode, message: '服务端的话', data }, quiet }));

test('a lost session ends at once, leads to the login, and the login leads back', () => {
  act(() => {
    auth.user = { userName: 'somebody' };
    navigate('Notice');
  });
  refuse(10010);
  expect(auth.isLogin).toBe(false);
  expect(screen.getByText('服务端的话')).toBeTruthy();
  expect(currentRouteName()).toBe('Notice');
  // Another failure replaces the toast; the way to the login doesn't hang on it.
  refuse(4242);
  expect(currentRouteName()).toBe('Login');

  act(() => navigate('NormalRegist'));
  act(() => endJump());
  expect(currentRouteName()).toBe('Notice');
});

test('who has come in while the loss of the last session is still told isn’t led to the login', () => {
  refuse(10010);
  act(() => {
    auth.user = { userName: 'guest' };
    jest.advanceTimersByTime(3000);
  });
  expect([toastHolder.toast, currentRouteName()]).toEqual([undefined, 'Main']);
});

test.each([
  [100014, { ip: '203.0.113.7', countryCode: 'XX' }, 'IP: 203.0.113.7 - Country: XX'],
  [888, { startTime: '03:00', endTime: '04:00' }, '03:00 -- 04:00'],
  [101053, null, '继续试玩'],
  [4242, { style: 'dialog', content: '请联系客服', left: null, right: { label: '知道了' } }, '请联系客服'],
  [4242, { style: 'dialog', content: '没有按钮', left: [] }, '确定'],
])('code %i opens its dialog, also for a quiet request', (code, data, text) => {
  refuse(code, data, true);
  expect(screen.getByText(text)).toBeTruthy();
});

test('a button of the server’s dialog closes it and does what it says', async () => {
  refuse(4242, { style: 'dialog', content: '代码', right: { label: '复制', action: 'copy', content: 77 } });
  fireEvent.press(screen.getByText('复制'));
  await act(() => jest.advanceTimersByTimeAsync(400));
  expect(screen.queryByText('代码')).toBeNull();
});

test.each([
  ['Network Error', '网络异常,请检查网络!'],
  ['timeout of 10000ms exceeded', '初始异常 - 请求超时10秒'],
  ['Request failed with status code 500', '初始异常 - code:500,请检查网络或联系客服!'],
  ['Request failed with status code 429', undefined],
  ['Request failed with status code 502', '初始异常 服务器异常,\n请稍候重试。'],
])('a failed exchange (%s) is told in words', (message, text) => {
  const error = new TransportFailure(message);
  act(() => handleRequestError({ error, quiet: true }));
  expect(toastHolder.toast).toBeUndefined();
  act(() => handleRequestError({ error }));
  expect(toastHolder.toast?.text).toBe(text);
});

test('a failure of what only loads comes after a success; whatever the player must hear at once doesn’t wait', () => {
  const fail = (reads: boolean, message = 'Network Error') =>
    act(() => handleRequestError({ error: new TransportFailure(message), reads }));
  const shown = () => toastHolder.toast?.text;
  const succeed = () => act(() => showToast('提款成功'));

  succeed();
  fail(true);
  act(() => jest.advanceTimersByTime(1999));
  expect(shown()).toBe('提款成功');
  act(() => jest.advanceTimersByTime(1));
  expect(shown()).toBe('网络异常,请检查网络!');
  // It leaves its place to the next of its kind.
  fail(true, 'timeout of 10000ms exceeded');
  expect(shown()).toContain('请求超时');

  succeed();
  fail(true);
  succeed();
  act(() => jest.advanceTimersByTime(2000));
  expect(shown()).toBeUndefined();

  succeed();
  fail(false);
  expect(shown()).toBe('网络异常,请检查网络!');

  succeed();
  fail(true);
  refuse(888);
  expect(shown()).toBeUndefined();
  succeed();
  refuse(10010);
  expect(shown()).toBe('服务端的话');
});
