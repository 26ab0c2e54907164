module.exports = (api) => {
  const isForBrowser = api.caller((caller) => caller?.platform === 'web');
  const isForTests = api.env('test');
  return {
    presets: [
      [
        'babel-preset-expo',
        {
          // On phones, animations run on a separate thread. This makes their functions transferable.
          reanimated: !isForBrowser && !isForTests,
          // Compile for the phones' engine, also in tests. The default target is older and slower.
          unstable_transformProfile: 'hermes-stable',
        },
      ],
    ],
    plugins: [
      // Jest doesn't support `import()`.
      isForTests && '@babel/plugin-transform-dynamic-import',
      isForBrowser && ['react-native-worklets/plugin', { omitNativeOnlyData: true }],
    ].filter(Boolean),
  };
};
