import AsyncStorage from '@react-native-async-storage/async-storage';

/** The phone's ordinary key-value store. Not for secrets. */
export interface TextStore {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export const localStore: TextStore & { keys(): Promise<readonly string[]> } = {
  read: (key) => AsyncStorage.getItem(key),
  write: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
  keys: () => AsyncStorage.getAllKeys(),
};
