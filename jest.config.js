/** @type {import('jest').Config} */
module.exports = {
  preset: 'jest-expo',
  roots: ['<rootDir>/src', '<rootDir>/backend'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  setupFiles: ['<rootDir>/src/testing/setup.ts'],
  // Birthdays, day keys and clock changes depend on the zone: every run has the same one.
  globalSetup: '<rootDir>/src/testing/zone.js',
};
