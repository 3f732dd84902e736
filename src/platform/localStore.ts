import AsyncStorage from '@react-native-async-storage/async-storage';

export interface TextStore {
  read(key: string): Promise<string | null>;
  write(key: string, text: string): Promise<void>;
  remove(key: string): Promise<void>;
}

export interface ListedStore extends TextStore {
  keys(): Promise<readonly string[]>;
  removeAll(keys: string[]): Promise<void>;
}

/** The phone's ordinary key-value store. Not for secrets. */
export const localStore: ListedStore = {
  read: (key) => AsyncStorage.getItem(key),
  write: (key, text) => AsyncStorage.setItem(key, text),
  remove: (key) => AsyncStorage.removeItem(key),
  keys: () => AsyncStorage.getAllKeys(),
  removeAll: (keys) => AsyncStorage.multiRemove(keys),
};
