/** The browser tests: the built client in Chromium, against the stand-in server in the same process as the test. */
module.exports = async () => {
  process.env.CHROMIUM = (await import('./scripts/chromium.mjs')).chromium();
  return {
    testEnvironment: 'node',
    testMatch: ['<rootDir>/test/browser/**/*.browser.ts'],
    testTimeout: 120_000,
    setupFiles: ['<rootDir>/test/browser/support/disposable.js', '<rootDir>/test/support/startClock.ts'],
    transform: { '\\.[jt]sx?$': 'babel-jest' },
    maxWorkers: 4,
  };
};
