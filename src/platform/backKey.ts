import { BackHandler } from 'react-native';

/**
 * True ends the matter. So does "ignored", though nothing has happened: only a browser's back button then goes on, for
 * nobody can switch it off.
 */
export type BackKeyAnswer = boolean | 'ignored';

/** The phone's back key, Escape in a browser. The newest listener is asked first. */
export function onBackKey(listener: () => BackKeyAnswer): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => Boolean(listener()));
  return () => subscription.remove();
}

/** A phone's back key asks the listeners by itself. */
export const backButtonAnswered = () => false;

/** Whether a browser's back or forward button is at work right now. */
export const isBrowserMoving = () => false;
