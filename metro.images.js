const { existsSync } = require('node:fs');
const worker = require('@expo/metro-config/build/transform-worker/transform-worker');

/**
 * In browsers, Expo always uses the image with the lowest resolution, which looks blurred on most screens. This uses
 * the @2x image instead.
 */
async function transform(config, root, filename, data, options) {
  const result = await worker.transform(config, root, filename, data, options);
  const has2x = options.platform === 'web' && existsSync(filename.replace(/\.png$/, '@2x.png'));
  if (options.type === 'asset' && has2x && filename.endsWith('.png')) {
    for (const { data } of result.output) data.code = data.code.replace(/\.png"/, '@2x.png"');
  }
  return result;
}

module.exports = { ...worker, transform };
