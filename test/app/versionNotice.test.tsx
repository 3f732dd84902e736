/*
 * Runs the version check against the sandbox server, first through VersionWatch alone, then on
 * screen through VersionNotice. publish sets what the server answers and installedVersion what the
 * phone reports; isTurn or the version text tells whether the notice shows. The tests share one
 * popupQueue, so a watch has to be stopped to give up its place there.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { storage } from '@/app/net/storage';
import { VersionNotice } from '@/app/root/VersionNotice';
import { VersionWatch } from '@/app/root/versionWatch';
import { installedVersion } from '@/platform/updates';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { popupQueue } from '@/ui/popups/popupQueue';
import type { Sandbox } from '../../sandbox/sandbox';
import { startServer } from '../support/server';

jest.mock('@/platform/updates');

let sandbox: Sandbox;
beforeAll(async () => {
  sandbox = await startServer();
  popupQueue.setShowTime(true);
});
beforeEach(async () => {
  jest.mocked(installedVersion).mockResolvedValue('v1.0.0');
  await AsyncStorage.clear();
  storage.forgetMemory();
});
afterAll(() => sandbox.close());

/**
 * Short enough for the later check to come while the test waits for it.
 */
const SOON = 0.002;

/**
 * The newest version is known only from the download address: 'Image-v2.1.0' counts as v2.1.0,
 * while 'client.apk' names none.
 */
function publish({ compares = 1, version = 'Image-v2.1.0', showCheck = 0 }) {
  const answers = {
    'api/General/getHotConfig': { appVersionCheckTime: compares },
    'index/getBasicsinfo': { data: { jUrl: `https://download.example/${version}` } },
    'api/Advertising/advertAppVersion': { name: '发现新版本', text: '<p>更快</p>', showCheck, checkTime: SOON },
  };
  // Clears the earlier answers first, so that a second publish within a test takes their place.
  sandbox.control.reset();
  for (const [path, data] of Object.entries(answers)) sandbox.control.fault({ path, data, times: 99 });
}

test.each([
  ['a newer version', true, {}, 'v1.0.0'],
  ['the same version', false, { version: 'Image-v1.0.0' }, 'v1.0.0'],
  ['an address without a version', false, { version: 'client.apk' }, 'v1.0.0'],
  ['a client without an update', false, {}, ''],
  ['a site that compares no versions', false, { compares: 0 }, 'v1.0.0'],
])('%s: the notice shows: %s', async (_case, shows, published, installed) => {
  publish(published);
  jest.mocked(installedVersion).mockResolvedValue(installed);
  const watch = new VersionWatch();
  await watch.start();
  expect(watch.isTurn).toBe(shows);
  watch.stop();
  expect(popupQueue.modalQueue).toEqual([]);
});

test('closed, the notice comes back with a later check; closed for today, it stays away at the next start too', async () => {
  publish({});
  const client = (
    <DialogHost>
      <VersionNotice />
    </DialogHost>
  );
  render(client);
  await screen.findByText('v2.1.0');
  fireEvent.press(screen.getByLabelText('关闭'));
  await waitFor(() => expect(screen.queryByText('v2.1.0')).toBeNull());

  // The client stays mounted, so its own next check picks up these answers, now with the line that
  // closes the notice for today.
  publish({ showCheck: 1 });
  fireEvent.press(await screen.findByText('知道了！不用再次提醒'));
  await waitFor(() => expect(screen.queryByText('v2.1.0')).toBeNull());
  screen.unmount();

  // With the memory gone, the choice made above can only come from AsyncStorage.
  act(() => storage.forgetMemory());
  const nextStart = new VersionWatch();
  await nextStart.start();
  expect(nextStart.isTurn).toBe(false);
  nextStart.stop();
});
