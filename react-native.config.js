const { existsSync } = require('node:fs');
const { join } = require('node:path');

/** Settings for a package on one platform. Null leaves the package out of the native project. */
const linkIfExists = (file) => (existsSync(join(__dirname, file)) ? {} : null);

// Firebase needs Google's configuration file, which `.env` names, so link it only on platforms that have one.
// (Its SDK for browsers, 170 MB, is never installed: `overrides` in package.json replaces it with a small package.)
const platforms = {
  android: linkIfExists('android/app/google-services.json'),
  ios: linkIfExists('ios/Nuvra/GoogleService-Info.plist'),
};

module.exports = {
  dependencies: {
    '@react-native-firebase/analytics': { platforms },
    '@react-native-firebase/app': { platforms },
  },
};
