import { AppState } from 'react-native';

export const currentAppState = () => AppState.currentState ?? 'active';

export function onAppState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}
