const transformer = require('./metro.pictures');

/** What asks on which phone it runs gets the answer written into its code. */
const ASKS = /Platform|EXPO_OS/;

const made = new Map();

/** For one build of both phones' code: what is the same on both is made once. */
function transform(config, root, filename, data, options) {
  const make = () => transformer.transform(config, root, filename, data, options);
  if (options.type !== 'module' || ASKS.test(data)) return make();
  if (!made.has(filename)) made.set(filename, make());
  return made.get(filename);
}

module.exports = { ...transformer, transform };
