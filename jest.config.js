/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src', '<rootDir>/backend', '<rootDir>/gallery', '<rootDir>/scripts/lint'],
  moduleNameMapper: {
    '^@/(.*)$': '<rootDir>/src/$1',
    // Jest would otherwise load the icons' ES modules, which are not transpiled.
    '^lucide-react-native/icons/(.*)$': '<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js',
  },
  // The first screen of a file loads many modules, which takes long on a busy machine.
  testTimeout: 90_000,
  setupFiles: ['<rootDir>/src/testing/sameEveryRun.ts', '<rootDir>/src/testing/setup.ts'],
  fakeTimers: { now: require('./src/testing/testTime') },
  // Birthdays, day keys and clock changes depend on the time zone, so every run uses the same one.
  globalSetup: '<rootDir>/src/testing/zone.js',
};
