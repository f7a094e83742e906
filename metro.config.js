const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The data layer's stores and creators need each other, and only when they are called. Warning of that
// at every start would hide the warnings that matter.
config.resolver.requireCycleIgnorePatterns = [/node_modules/, /src\/core\//];

// Settings from the environment are written into the modules: what was built with others must not be taken again.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

module.exports = config;
