import * as SecureStore from 'expo-secure-store';
import type { TextStore } from './localStore';

/** The system's keychain takes only letters, digits, ".", "-" and "_" in a name. */
const secretName = (key: string) => key.replace(/[^A-Za-z0-9._-]/g, '_');

/** Whether secrets outlive the run. In a browser they don't. */
export const keepsSecrets = true;

/** The phone's protected credential store. */
export const secretStore: TextStore = {
  read: (key) => SecureStore.getItemAsync(secretName(key)),
  write: (key, text) => SecureStore.setItemAsync(secretName(key), text),
  remove: (key) => SecureStore.deleteItemAsync(secretName(key)),
};
