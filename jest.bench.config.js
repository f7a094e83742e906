/** @type {import('jest').Config} */
module.exports = { ...require('./jest.config'), testMatch: ['**/*.bench.ts'] };
