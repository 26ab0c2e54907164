module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // The bundler understands `import()`, the test runner doesn't.
  plugins: api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [],
});
