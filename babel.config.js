module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { worklets: !isForBrowser }]],
    plugins: [
      // The bundler understands `import()`, the test runner doesn't.
      api.env('test') && '@babel/plugin-transform-dynamic-import',
      // Phones run animations on a thread of their own, which needs their functions as text. Browsers don't.
      isForBrowser && ['react-native-worklets/plugin', { omitNativeOnlyData: true }],
    ].filter(Boolean),
  };
};
