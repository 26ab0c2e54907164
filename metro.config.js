const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's player for vector animations is served with the app.
config.resolver.assetExts.push('wasm');

// A module runs when it is first used, so the start runs only what the first screen needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

config.transformerPath = require.resolve('./metro.pictures');

// The browser build holds the settings, so a bundle made with others must not come back from the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('NUVRA_'));
config.cacheVersion = [config.cacheVersion, ...settings.map((setting) => setting.join('=')).sort()].join(' ');

module.exports = config;
