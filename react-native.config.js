const { existsSync } = require('node:fs');
const { join } = require('node:path');

/** Null keeps a package out of a platform's native project. */
const ifThere = (file) => (existsSync(join(__dirname, file)) ? {} : null);

// Usage events need Google's files, which the settings name.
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
