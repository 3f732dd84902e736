import { AppState } from 'react-native';

export const currentAppState = () => AppState.currentState ?? 'active';

export function onAppState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}

/** Something else is in front. */
export const isAway = (state: string) => state === 'inactive' || state === 'background';

/** Tells each time the client comes back to the front. */
export function onForeground(listener: () => void): () => void {
  let last: string = currentAppState();
  return onAppState((state) => {
    if (state === 'active' && isAway(last)) listener();
    last = state;
  });
}
