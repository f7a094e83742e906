const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// UserStore and its creators need each other, and only when they are called. Warning of that at every start would
// hide the warnings that matter.
config.resolver.requireCycleIgnorePatterns = [/node_modules/, /src\/core\/user\/UserStore/];

// Settings from the environment are written into the modules: what was built with others must not be taken again.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

// Expo puts what two screens share into one file that the page reads at every start, and that grows with every
// feature. Here the page only names it: src/platform/sharedCode.web.ts brings it with the first screen that is not
// part of the start. Both can go once Expo loads shared code on demand itself. Until then scripts/checkWebBuild.ts
// fails a build in which this no longer takes hold.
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
