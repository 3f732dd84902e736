import type { ListedStore } from './localStore';

/** Each tab of a browser may have a player of its own: what is kept here is seen by no other tab and goes with it. */
export const visitStore: ListedStore = {
  read: async (key) => window.sessionStorage.getItem(key),
  write: async (key, text) => window.sessionStorage.setItem(key, text),
  remove: async (key) => window.sessionStorage.removeItem(key),
  keys: async () => Object.keys(window.sessionStorage),
  removeAll: async (keys) => {
    for (const key of keys) window.sessionStorage.removeItem(key);
  },
};
