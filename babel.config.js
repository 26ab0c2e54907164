module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  const isForTests = api.env('test');
  return {
    presets: [
      [
        'babel-preset-expo',
        {
          // Phones run animations on a thread of their own, which needs their functions as text. Others don't.
          reanimated: !isForBrowser && !isForTests,
          // What phones understand. Without it tests would get older, slower code.
          unstable_transformProfile: 'hermes-stable',
        },
      ],
    ],
    plugins: [
      // The bundler understands `import()`, the test runner doesn't.
      isForTests && '@babel/plugin-transform-dynamic-import',
      isForBrowser && ['react-native-worklets/plugin', { omitNativeOnlyData: true }],
    ].filter(Boolean),
  };
};
