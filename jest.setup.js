// Native parts that a test run doesn't have.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default);
// Animations are at their end at once: a timer of theirs would change the screen outside act().
Object.defineProperty(require('react-native').Platform, 'isDisableAnimations', { get: () => true });
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));
