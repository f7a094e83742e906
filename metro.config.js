const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The data layer's stores and creators need each other, and only when they are called. Warning of that
// at every start would hide the warnings that matter.
config.resolver.requireCycleIgnorePatterns = [/node_modules/, /src\/core\//];

module.exports = config;
