import '../app/routes/nativeParts';
import { act, screen } from '@testing-library/react-native/pure';
import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { WebView } from 'react-native-webview';
import { currentRouteName } from '@/app/navigation/navigation';
import { buildSettings } from '@/platform/buildSettings';
import { type Phone, startPhone } from '../app/routes/phone';

jest.mock('expo-screen-orientation', () => ({
  ...jest.requireActual('expo-screen-orientation'),
  lockAsync: jest.fn(),
}));

let phone: Phone;
beforeAll(async () => {
  phone = await startPhone();
  await phone.skipSplash();
});
afterAll(() => phone.close());

test('a page of the platform is asked for with the Referer, takes the screen, and only its own message closes it', async () => {
  await phone.open('WebView', { uri: 'help/rules', title: '规则' });
  const page = () => screen.UNSAFE_getByType(WebView).props;
  const uri = `${buildSettings.apiServer}/help/rules`;
  expect(page().source).toEqual({ uri, headers: { Referer: buildSettings.webViewReferer } });
  await act(async () => page().onLoad());
  expect(screen.queryByText('规则')).toBeNull();

  await act(async () => page().onMessage({ nativeEvent: { url: 'https://other.example/', data: '' } }));
  expect(currentRouteName()).toBe('WebView');
  await act(async () => page().onMessage({ nativeEvent: { url: uri, data: '' } }));
  expect(currentRouteName()).toBe('Home');
});

test('the phone lies on its side for as long as a wide page is open', async () => {
  await phone.open('TabWebPage', { service: 'https://service.example/' });
  expect(lockAsync).toHaveBeenLastCalledWith(OrientationLock.LANDSCAPE);
  await phone.press('返回');
  expect(lockAsync).toHaveBeenLastCalledWith(OrientationLock.PORTRAIT_UP);
});
