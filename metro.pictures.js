const { existsSync } = require('node:fs');
const worker = require('@expo/metro-config/build/transform-worker/transform-worker');

/**
 * In a browser Expo shows the coarsest file of every picture, blurred on each phone and most computers. This
 * names the one for two pixels to a point instead.
 */
async function transform(config, root, filename, data, options) {
  const result = await worker.transform(config, root, filename, data, options);
  const isSharper = options.platform === 'web' && existsSync(filename.replace(/\.png$/, '@2x.png'));
  if (options.type === 'asset' && isSharper && filename.endsWith('.png')) {
    for (const { data } of result.output) data.code = data.code.replace(/\.png"/, '@2x.png"');
  }
  return result;
}

module.exports = { ...worker, transform };
