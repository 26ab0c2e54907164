import { type ConfigPlugin, withAppDelegate, withPodfile } from 'expo/config-plugins';

/** Through CocoaPods the app shares one Firebase with its packages. For advertising ids it would have to ask. */
const FLAGS = '$RNFirebaseDisableSPM = true\n$RNFirebaseAnalyticsWithoutAdIdSupport = true\n';

/** Starts Firebase on iPhones before anything uses it. Its own plugin would want Google's file for Android as well. */
const withFirebase: ConfigPlugin = (without) => {
  const withStart = withAppDelegate(without, (edited) => {
    const { contents } = edited.modResults;
    if (contents.includes('FirebaseApp')) return edited;
    edited.modResults.contents = contents
      .replace('import React\n', 'import FirebaseCore\n$&')
      .replace(/^ *let delegate = /m, '    FirebaseApp.configure()\n$&');
    return edited;
  });
  return withPodfile(withStart, (edited) => {
    const { contents } = edited.modResults;
    if (!contents.includes(FLAGS)) edited.modResults.contents = FLAGS + contents;
    return edited;
  });
};

export default withFirebase;
