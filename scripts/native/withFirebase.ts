import { type ConfigPlugin, withAppDelegate, withPodfile } from 'expo/config-plugins';

/**
 * Installs Firebase with CocoaPods, so that the app and its packages share one copy. Leaves out advertising ids, which
 * need the user's permission.
 */
const PODFILE_FLAGS = '$RNFirebaseDisableSPM = true\n$RNFirebaseAnalyticsWithoutAdIdSupport = true\n';

/**
 * Starts Firebase on iPhones when the app launches. Firebase's own plugin would also require Google's file for Android.
 */
const withFirebase: ConfigPlugin = (config) => {
  const configWithStart = withAppDelegate(config, (edited) => {
    const { contents } = edited.modResults;
    if (contents.includes('FirebaseApp')) return edited;
    edited.modResults.contents = contents
      .replace('import React\n', 'import FirebaseCore\n$&')
      .replace(/^ *let delegate = /m, '    FirebaseApp.configure()\n$&');
    return edited;
  });
  return withPodfile(configWithStart, (edited) => {
    const { contents } = edited.modResults;
    if (!contents.includes(PODFILE_FLAGS)) edited.modResults.contents = PODFILE_FLAGS + contents;
    return edited;
  });
};

export default withFirebase;
