// Native parts that a test run doesn't have.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// Animations are at their end at once: a timer of theirs would change the screen outside act().
Object.defineProperty(require('react-native').Platform, 'isDisableAnimations', { get: () => true });
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
// It would complain of its native half, which no test has.
jest.mock('react-native-screens', () => ({ ...jest.requireActual('react-native-screens'), enableScreens() {} }));

// The native fetch is a stand-in here; requests go out by Node's own.
if (globalThis.originalfetch) globalThis.fetch = globalThis.originalfetch;

// The keychain, as strict about its names as the real one.
jest.mock('expo-secure-store', () => {
  const kept = new Map();
  const checked = (key) => {
    if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`);
    return key;
  };
  return {
    getItemAsync: async (key) => kept.get(checked(key)) ?? null,
    setItemAsync: async (key, value) => void kept.set(checked(key), value),
    deleteItemAsync: async (key) => void kept.delete(checked(key)),
  };
});
