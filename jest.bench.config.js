/** @type {import('jest').Config} */
module.exports = { ...require('./jest.config'), roots: ['<rootDir>/scripts/bench'], testMatch: ['**/*.bench.ts'] };
