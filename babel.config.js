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

/**
 * For people who ask for it, an iPhone writes texts up to 3.6 times as large, and then lines lie over each other.
 * React Native knows no limit for a whole app, so each text and each field gets the one that the app is made for.
 */
const textLimitForIphones = ({ types: t }) => ({
  visitor: {
    JSXOpeningElement(path, { file }) {
      if (file.opts.caller?.platform !== 'ios') return;
      const [part, whole = part] = path.get('name').toString().split('.').reverse();
      if (part !== 'Text' && part !== 'TextInput') return;
      if (path.scope.getBinding(whole)?.path.parent.source?.value !== 'react-native') return;
      const limit = t.jsxExpressionContainer(t.numericLiteral(1.6));
      // It stands first, so that a text's own limit counts.
      path.unshiftContainer('attributes', t.jsxAttribute(t.jsxIdentifier('maxFontSizeMultiplier'), limit));
    },
  },
});

module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: [textLimitForIphones],
    env: { test: { plugins: [importsForJest] } },
  };
};
