const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// UserStore and its action creators import each other, but only use each other once they are called. Warnings about that at
// every start would hide those that matter.
config.resolver.requireCycleIgnorePatterns = [/node_modules/, /src\/core\/user\/UserStore/];

// Environment variables are inlined into the modules, so modules that were built with other values must not come from the
// cache.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

// Expo puts the code that several screens share into one file. The page would load it at every start, and it grows with
// every feature. So the page only contains its URL, in a meta tag. src/platform/sharedCode.web.ts loads it with the first
// screen that isn't part of the start. Both can be removed once Expo loads shared code on demand. Until then,
// scripts/checkWebBuild.ts fails if this stops working.
const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (...graph) => {
  const built = await customSerializer(...graph);
  const shared = built.artifacts?.find(({ originFilename }) => originFilename?.endsWith('__common.js'));
  if (shared) {
    shared.metadata.isAsync = true;
    const source = `<meta name="shared-code" content="/${shared.filename}" />`;
    built.artifacts.push({ type: 'css-external', source, metadata: {} });
  }
  return built;
};

module.exports = config;
