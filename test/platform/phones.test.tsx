// What only a phone does: its shell, its HTTP stack, its keyboard.
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, NativeModules, Text, View } from 'react-native';
import { connect, exchange } from '@/app/net/transport';
import { AboveKeyboard } from '@/platform/AboveKeyboard';

// The space and the Chinese characters are there to be encoded: neither may reach the User-Agent
// as it is.
jest.mock('@/platform/updates', () => ({ installedVersion: async () => 'v2 春节版' }));

afterEach(() => jest.restoreAllMocks());

test("a request carries the shell's settings and device, and only ASCII in its headers", async () => {
  // As native modules are made: nothing is their own.
  NativeModules.AppConfigurationModule = Object.create({ apiServer: 'https://api.shell.example', channel: '渠道' });
  // Object.create puts the values on the prototype, where a spread or Object.keys would miss them.
  // The code under test has to read each property by its name.
  NativeModules.DeviceInfoModule = Object.create({ uniqueId: 'phone-1', deviceName: 'Shell One' });
  // Imported only after the native modules are set, so that anything read while these modules load
  // already finds the values above.
  const { signedRequest } = await import('@/app/net/signedRequest');
  const { deviceFacts } = await import('@/platform/device');

  expect(await signedRequest('api/x')).toMatchObject({
    address: 'https://api.shell.example/api/x',
    headers: {
      'X-Channel-Name': '%E6%B8%A0%E9%81%93',
      'Device-Id': 'phone-1',
      'User-Agent': 'Talvix/v2 %E6%98%A5%E8%8A%82%E7%89%88',
    },
  });
  expect((await deviceFacts()).deviceName).toBe('Shell One');
});

test('a reply that breaks off after its headers, deaf to the abort, ends by the time-out', async () => {
  // A short limit keeps the test quick, and the error message must name this very figure.
  jest.replaceProperty(connect, 'timeout', 20);
  // The status and headers are there at once, but text() never settles and takes no notice of an
  // abort signal. Waiting for the body alone would hang for good, so the time limit has to cover
  // the reading too.
  const endless = { status: 200, headers: new Map(), text: () => new Promise(() => undefined) };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(endless as unknown as Response);
  await expect(exchange({ method: 'POST', address: 'https://api.example/' })).rejects.toThrow('timeout of 20ms');
});

test('content makes room for the keyboard, and no gap stays when it has closed', async () => {
  render(
    <AboveKeyboard spare={20}>
      <Text>form</Text>
    </AboveKeyboard>,
  );
  const room = () => screen.UNSAFE_getByType(View);
  // The event is sent inside act, so the padding is up to date when the helper's promise resolves.
  const keyboard = (event: string, screenY: number) =>
    act(async () => DeviceEventEmitter.emit(event, { endCoordinates: { screenY } }));
  // The content's lower edge lies at 0 + 800 = 800, the figure that the keyboard's top is measured
  // against.
  await act(async () => fireEvent(room(), 'layout', { persist() {}, nativeEvent: { layout: { y: 0, height: 800 } } }));

  // The keyboard covers 800 - 500 = 300, and 20 of that is spare already, which leaves a padding
  // of 280.
  await keyboard('keyboardDidShow', 500);
  expect(screen.root).toHaveStyle({ paddingBottom: 280 });
  // Android leaves the status bar out of this figure.
  await keyboard('keyboardDidHide', 752);
  // Worked out like the opening, 752 would leave 800 - 752 - 20 = 28. Closing must therefore set
  // 0, whatever figure comes with it.
  expect(screen.root).toHaveStyle({ paddingBottom: 0 });
});
