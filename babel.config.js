/** Jest runs modules as CommonJS, where `import()` doesn't work. */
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
 * With the largest accessibility text sizes, iOS scales texts by up to 3.6, and lines then overlap. React Native has no
 * limit for a whole app, so this sets `maxFontSizeMultiplier` on each text and input field.
 */
const textLimitForIphones = ({ types: t }) => ({
  visitor: {
    JSXOpeningElement(path, { file }) {
      if (file.opts.caller?.platform !== 'ios') return;
      const [part, whole = part] = path.get('name').toString().split('.').reverse();
      if (part !== 'Text' && part !== 'TextInput') return;
      if (path.scope.getBinding(whole)?.path.parent.source?.value !== 'react-native') return;
      const limit = t.jsxExpressionContainer(t.numericLiteral(1.6));
      // Added as the first attribute, so that an element can override it.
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
