/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src', '<rootDir>/backend', '<rootDir>/gallery', '<rootDir>/scripts/lint'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // Jest would take the icons' untranslated modules.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  // The first screen of a file loads much of the toolkit, which a busy machine takes its time for.
  testTimeout: 90_000,
  setupFiles: ['<rootDir>/src/testing/sameEveryRun.ts', '<rootDir>/src/testing/setup.ts'],
  fakeTimers: { now: require('./src/testing/testTime') },
  // Birthdays, day keys and clock changes depend on the zone: every run has the same one.
  globalSetup: '<rootDir>/src/testing/zone.js',
};
