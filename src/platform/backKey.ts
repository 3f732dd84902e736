import { BackHandler } from 'react-native';

/** The phone's back key, Escape in a browser. The newest listener is asked first; true ends the matter. */
export function onBackKey(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
}
