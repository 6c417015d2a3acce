module.exports = function (api) {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // The bundler splits the app at each import(); the test runner can only require.
    env: { test: { plugins: ['@babel/plugin-transform-dynamic-import'] } },
  };
};
