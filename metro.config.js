const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The browser's player for vector animations is served with the app.
config.resolver.assetExts.push('wasm');

// Metro shows every file that it watches to the whole network, and Expo has it watch `.env` with its secrets.
config.watcher.additionalExts = [];

// Run each module when one of its exports is first used, so that startup runs only what the first screen needs. A
// module whose default export is imported or re-exported still runs right away.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Phones ask for each screen's code when it is opened, and would get React Native along with it every time. So they
// get everything at once.
const { rewriteRequestUrl } = config.server;
config.server.rewriteRequestUrl = (asked) => {
  const url = rewriteRequestUrl(asked);
  return /[?&]platform=(android|ios)\b/.test(url) ? url.replace('lazy=true', 'lazy=false') : url;
};

// Only with Google's file for the platform do usage events leave the phone, and only then Firebase's code comes along.
const googleFiles = {
  android: process.env.NUVRA_GOOGLE_SERVICES_FILE,
  ios: process.env.NUVRA_GOOGLE_SERVICES_FILE_IOS,
};
const analytics = join(__dirname, 'src/platform/analytics');
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const sends = googleFiles[platform] && found.filePath === `${analytics}.ts`;
  return sends ? { ...found, filePath: `${analytics}.firebase.ts` } : found;
};

config.transformerPath = require.resolve(process.env.BOTH_PHONES ? './metro.bothPhones' : './metro.pictures');

// The browser build holds the settings, so a bundle made with others must not come back from the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('NUVRA_'));
config.cacheVersion = [config.cacheVersion, ...settings.map((setting) => setting.join('=')).sort()].join(' ');

module.exports = config;
