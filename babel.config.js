/** Jest runs modules the old way, where `import()` does not exist. */
const importsForJest = ({ template }) => ({
  visitor: {
    CallExpression(path) {
      if (path.node.callee.type !== 'Import') return;
      path.replaceWith(
        template.expression('Promise.resolve().then(() => require(FILE))')({ FILE: path.node.arguments[0] }),
      );
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importsForJest] } } };
};
