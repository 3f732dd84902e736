/*
 * Checks two decisions with navigation, updates and dialogs mocked: when the splash hands over to
 * the home tab, and whether the gate lets a user go on. The splash rows run on fake timers and
 * watch resetNavigationTo. The gate rows feed a user record and a device-binding setting to
 * trustDevice, then count the callback and the questions shown.
 */
import { navigate, resetNavigationTo } from '@/app/navigation/navigation';
import { SplashSequence } from '@/app/root/splashSequence';
import { auth } from '@/app/session/auth';
import { authHolder } from '@/app/session/authHolder';
import { trustDevice } from '@/app/session/trustDevice';
import * as updates from '@/platform/updates';
import { showConfirm } from '@/ui/dialogs/alerts';

jest.mock('@/app/navigation/navigation', () => ({
  resetNavigationTo: jest.fn(),
  beginJump: jest.fn(),
  navigate: jest.fn(),
}));
// The site config never loads here, so the gate tests put their setting straight into
// auth.siteConfig.
jest.mock('@/app/session/siteConfig', () => ({ loadSiteConfig: () => Promise.reject(new Error('offline')) }));
jest.mock('@/platform/updates');
jest.mock('@/ui/dialogs/alerts');

const service = jest.mocked(updates);

describe('the splash', () => {
  // Never settles, so only a time limit in the splash can get past it.
  const nothing = new Promise<never>(() => undefined);
  beforeEach(() => {
    jest.useFakeTimers();
    service.installedVersion.mockResolvedValue('');
    // A call left over from the row before would break the check that nothing has happened yet.
    jest.mocked(resetNavigationTo).mockClear();
  });
  afterEach(() => jest.useRealTimers());

  const countdown = 4000;
  test.each<[string, boolean, () => void, number]>([
    ['without updates', false, () => undefined, countdown],
    ['with nothing new', true, () => service.checkForUpdate.mockResolvedValue(undefined), countdown],
    ['with a silent update service', true, () => service.checkForUpdate.mockReturnValue(nothing), 6000 + countdown],
    [
      'with a download that stalls',
      true,
      () => {
        service.checkForUpdate.mockResolvedValue({ description: '', isMandatory: false });
        // Progress is reported once, then the download hangs; the home tab is still due at 6000 +
        // 4000 = 10000 ms.
        service.syncUpdate.mockImplementation(({ onProgress }) => {
          onProgress(1, 3);
          return nothing;
        });
      },
      6000 + countdown,
    ],
  ])('%s ends on the home tab', async (_case, hot, prepare, after) => {
    prepare();
    const splash = new SplashSequence(hot);
    splash.start();
    // Stops 10 ms short of the due time, then goes 10 ms past it: for 4000 that is 3990 and 4010.
    await jest.advanceTimersByTimeAsync(after - 10);
    expect(resetNavigationTo).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(20);
    expect(resetNavigationTo).toHaveBeenCalledWith('Main');
    splash.stop();
  });
});

describe('the gate before money', () => {
  const user = { userName: 'somebody', identity: 'normal' };
  const pass = async (path: string, record: object, deviceBind = 0) => {
    auth.siteConfig = { deviceBind };
    jest.spyOn(authHolder, 'getUserinfo').mockResolvedValue({ ...user, ...record });
    const proceed = jest.fn();
    await trustDevice.showModalOrTo(path, proceed);
    return proceed.mock.calls.length === 1;
  };
  beforeEach(() => jest.mocked(showConfirm).mockReset().mockResolvedValue(false));

  // With binding on and nothing set, GameView asks twice and two refusals stop it; with a fund
  // password it asks once, and a refusal still lets it through.
  test.each<[string, object, number, boolean, number]>([
    ['GameView', {}, 0, true, 0],
    ['WithDraw', {}, 0, false, 1],
    ['WithDraw', { isSetFundPassword: 1 }, 0, true, 0],
    ['WithDraw', { identity: 'guest' }, 1, true, 0],
    ['GameView', { isSetFundPassword: 1 }, 1, true, 1],
    ['GameView', {}, 1, false, 2],
    ['GameView', { isSetBindDevice: 1, isSetFundPassword: 1 }, 1, true, 0],
  ])('%s for %j with device binding %i', async (path, record, deviceBind, goesOn, questions) => {
    expect(await pass(path, record, deviceBind)).toBe(goesOn);
    expect(showConfirm).toHaveBeenCalledTimes(questions);
  });

  test('after a bet it asks once in twelve hours, and a yes leads to the device or the fund password', async () => {
    jest.mocked(showConfirm).mockResolvedValue(true);
    expect(await pass('FINAL_BET', {}, 1)).toBe(false);
    expect(navigate).toHaveBeenCalledWith('SetPasscode', { source: 'TrustDevice' });
    // Nothing is reset between the two calls, so this one goes through on what the first left
    // behind.
    expect(await pass('TOBET', {}, 1)).toBe(true);
    expect(showConfirm).toHaveBeenCalledTimes(1);
  });
});
