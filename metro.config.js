const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// In browsers, the player for Lottie animations needs a WASM file.
config.resolver.assetExts.push('wasm');

// Anyone on the network can read the files that Metro watches. By default, these include `.env`, which has secrets.
config.watcher.additionalExts = [];

// Run each module when one of its exports is first used, so that startup runs only what the first screen needs.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

// Send phones the whole app in one bundle. If they loaded each screen separately, each bundle would also contain React
// Native.
const { rewriteRequestUrl } = config.server;
config.server.rewriteRequestUrl = (requestedUrl) => {
  const url = rewriteRequestUrl(requestedUrl);
  return /[?&]platform=(android|ios)\b/.test(url) ? url.replace('lazy=true', 'lazy=false') : url;
};

// Include Firebase, which sends the usage events, only if there is a Google configuration file for the platform.
const googleFiles = {
  android: process.env.NUVRA_GOOGLE_SERVICES_FILE,
  ios: process.env.NUVRA_GOOGLE_SERVICES_FILE_IOS,
};
const analytics = join(__dirname, 'src/platform/analytics');
config.resolver.resolveRequest = (context, name, platform) => {
  const found = context.resolveRequest(context, name, platform);
  const usesFirebase = googleFiles[platform] && found.filePath === `${analytics}.ts`;
  return usesFirebase ? { ...found, filePath: `${analytics}.firebase.ts` } : found;
};

config.transformerPath = require.resolve(process.env.BOTH_PHONES ? './metro.bothPhones' : './metro.images');

// The web build contains the settings, so Metro must not reuse cached code from a build with other settings.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('NUVRA_'));
config.cacheVersion = [config.cacheVersion, ...settings.map((setting) => setting.join('=')).sort()].join(' ');

module.exports = config;
