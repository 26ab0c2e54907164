const { existsSync } = require('node:fs');
const { join } = require('node:path');

/** Null keeps a package out of a platform's native project. */
const ifThere = (file) => (existsSync(join(__dirname, file)) ? {} : null);

// Firebase needs Google's configuration file, which `.env` names, so link it only on platforms that have one.
// (Its SDK for browsers, 170 MB, is never installed: `overrides` in package.json replaces it with a small package.)
const platforms = {
  android: ifThere('android/app/google-services.json'),
  ios: ifThere('ios/Nuvra/GoogleService-Info.plist'),
};

module.exports = {
  dependencies: {
    '@react-native-firebase/analytics': { platforms },
    '@react-native-firebase/app': { platforms },
  },
};
