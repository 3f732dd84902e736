const preset = require('jest-expo/android/jest-preset');

// Neither the platform's zone nor UTC: a time that is read in the wrong zone shows.
process.env.TZ = 'America/St_Johns';

module.exports = {
  preset: 'jest-expo/android',
  testMatch: ['<rootDir>/test/**/*.test.ts?(x)'],
  testTimeout: 30_000,
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  transform: { ...preset.transform, '\\.mjs$': 'babel-jest' },
  setupFiles: ['<rootDir>/jest.setup.js', '<rootDir>/test/support/startClock.ts'],
  setupFilesAfterEnv: ['<rootDir>/jest.after-env.js'],
  // These ship as ES modules, so Babel must see them too.
  transformIgnorePatterns: preset.transformIgnorePatterns.map((p) => p.replace('(?!', '(?!mobx|lucide|@noble|')),
};
