/**
 * The card processor's library hangs its exports on the `this` of a classic script, which is
 * undefined where a development build runs it: there the code that import() splits off is strict.
 */
const giveCardLibraryItsThis = ({ types }) => ({
  visitor: {
    Program(program, { filename }) {
      if (!filename?.includes('adyen-cse-js')) {
        return;
      }
      program.traverse({
        Function: (path) => path.skip(),
        ThisExpression: (path) => void path.replaceWith(types.identifier('globalThis')),
      });
    },
  },
});

module.exports = function (api) {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: [giveCardLibraryItsThis],
    // The bundler splits the app at each import(); the test runner can only require.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
