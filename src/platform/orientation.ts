import * as ScreenOrientation from 'expo-screen-orientation';

/** A turn that fails counts as done: the game is playable either way. */
export async function turnScreen(to: 'portrait' | 'landscape' | 'free'): Promise<void> {
  try {
    if (to === 'free') await ScreenOrientation.unlockAsync();
    else {
      await ScreenOrientation.lockAsync(
        to === 'portrait' ? ScreenOrientation.OrientationLock.PORTRAIT_UP : ScreenOrientation.OrientationLock.LANDSCAPE,
      );
    }
  } catch {
    // See above.
  }
}
