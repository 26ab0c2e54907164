const transformer = require('./metro.images');

/** Finds modules whose code depends on the platform: Metro replaces these names with the platform's values. */
const PLATFORM_CHECK = /Platform|EXPO_OS/;

const compiled = new Map();

/** Builds Android and iOS in one process, and compiles modules that are the same on both only once. */
function transform(config, root, filename, data, options) {
  const compile = () => transformer.transform(config, root, filename, data, options);
  if (options.type !== 'module' || PLATFORM_CHECK.test(data)) return compile();
  if (!compiled.has(filename)) compiled.set(filename, compile());
  return compiled.get(filename);
}

module.exports = { ...transformer, transform };
