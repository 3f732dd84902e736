import type { TextStore } from './localStore';

/** A browser has no protected store: what is kept here lives as long as the tab. */
export const keepsSecrets = false;

export const secretStore: TextStore = {
  read: async (key) => window.sessionStorage.getItem(key),
  write: async (key, text) => window.sessionStorage.setItem(key, text),
  remove: async (key) => window.sessionStorage.removeItem(key),
};
