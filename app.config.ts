import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest, withInfoPlist, withMainActivity } from 'expo/config-plugins';
import { version } from './package.json';

const environment = process.env;

/** Settings that become part of the app. Anyone can read them there, so don't add secrets. */
const APP_SETTINGS = [
  'NUVRA_SERVICE_PORT',
  'NUVRA_API_URL',
  'NUVRA_UPLOAD_URL',
  'NUVRA_CDN_URL',
  'NUVRA_WEB_URL',
  'NUVRA_WEB_STAGING_URL',
  'NUVRA_SITE_URL',
  'NUVRA_API_STAGING_URL',
  'NUVRA_WEB_SHOP_URL',
  'NUVRA_BLOCK_EXPLORER_URL',
  'NUVRA_REPLAY_URL',
  'NUVRA_SOCIAL_URL',
  'NUVRA_CHAT_INVITE_URL',
  'NUVRA_CHAT_DATABASE_URL',
  'NUVRA_CAPTCHA_PAGE_URL',
  'NUVRA_CAPTCHA_SITE_KEY',
  'NUVRA_CRASH_REPORTS_DSN',
  'NUVRA_UPDATE_KEY_ANDROID',
  'NUVRA_UPDATE_KEY_IOS',
];

const BACKGROUND = '#0c0d13';
const ACCENT = '#c90a46';

/** Both plugins that use the camera need this text. With `false`, one would remove the permission for the other too. */
const CAMERA_REASON = 'Nuvra uses the camera to scan the QR codes on physical cards.';

/** The stores require a new number for every upload. Version 3.0.6 becomes 30006. */
const BUILD_NUMBER = version.split('.').reduce((number, part) => number * 100 + Number(part), 0);

const updatesUrl = environment.NUVRA_UPDATES_URL;

/** Firebase's configuration files. Usage events need them, and so do push notifications on Android. */
const googleFiles = {
  android: environment.NUVRA_GOOGLE_SERVICES_FILE || undefined,
  ios: environment.NUVRA_GOOGLE_SERVICES_FILE_IOS || undefined,
};

/** On iPhones, Firebase must be linked as a framework, except for the packages that include React Native's headers. */
const FIREBASE_PODS = { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBAnalytics'] };

const config: ExpoConfig = {
  name: 'Nuvra',
  slug: 'nuvra',
  scheme: 'nuvra',
  version,
  orientation: 'portrait',
  userInterfaceStyle: 'dark',
  backgroundColor: BACKGROUND,
  icon: './assets/icon.png',
  ios: {
    buildNumber: String(BUILD_NUMBER),
    bundleIdentifier: environment.NUVRA_IOS_BUNDLE_ID || 'com.nuvra.mobile',
    supportsTablet: false,
    googleServicesFile: googleFiles.ios,
    infoPlist: {
      ITSAppUsesNonExemptEncryption: false,
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
    },
  },
  android: {
    versionCode: BUILD_NUMBER,
    package: environment.NUVRA_ANDROID_PACKAGE || 'com.nuvra.mobile',
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      backgroundImage: './assets/adaptive-icon-background.png',
    },
    googleServicesFile: googleFiles.android,
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Firebase would read the advertising id, which has to be declared on Google Play.
      ...(googleFiles.android ? ['com.google.android.gms.permission.AD_ID'] : []),
    ],
  },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png', backgroundColor: BACKGROUND },
  runtimeVersion: { policy: 'appVersion' },
  // The app checks for updates itself, on the start screen, which also sets this header to the platform's key.
  updates: updatesUrl
    ? { url: updatesUrl, checkAutomatically: 'NEVER', requestHeaders: { 'expo-channel-name': 'none' } }
    : { enabled: false },
  plugins: [
    // Minification can remove classes that are only looked up by name.
    [
      'expo-build-properties',
      {
        android: { enableMinifyInReleaseBuilds: false },
        ios: googleFiles.ios ? FIREBASE_PODS : undefined,
      },
    ],
    './scripts/native/withHttpClient.ts',
    ...(googleFiles.ios ? ['./scripts/native/withFirebase.ts'] : []),
    [
      'expo-splash-screen',
      { image: './assets/splash-icon.png', imageWidth: 160, backgroundColor: BACKGROUND },
    ],
    'expo-apple-authentication',
    'expo-asset',
    [
      'expo-camera',
      {
        cameraPermission: CAMERA_REASON,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    // Android finds a font by its file name, iOS by the names inside the file.
    ['expo-font', { fonts: ['./assets/fonts'] }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Nuvra uses your photos so you can pick an avatar.',
        cameraPermission: CAMERA_REASON,
        microphonePermission: false,
      },
    ],
    // Keep the layout left-to-right in Arabic. Only texts are right-to-left.
    ['expo-localization', { supportsRTL: false }],
    // `platform/push` creates this channel.
    [
      'expo-notifications',
      { icon: './assets/notification-icon.png', color: ACCENT, defaultChannel: 'default' },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-video',
    // Uploads the source maps of release builds to Sentry, which requires this key.
    ...(environment.SENTRY_AUTH_TOKEN ? ['@sentry/react-native/expo'] : []),
  ],
  experiments: { reactCompiler: true },
  extra: Object.fromEntries(APP_SETTINGS.map((name) => [name, environment[name]])),
};

/**
 * Removes the background mode that expo-task-manager declares on iPhones. The app runs background tasks only on
 * Android, and the App Store rejects unused modes.
 */
const withoutBackgroundModes = (previous: ExpoConfig) =>
  withInfoPlist(previous, (edited) => {
    edited.modResults.UIBackgroundModes = undefined;
    return edited;
  });

/** Declares the camera as optional. Otherwise, Google Play hides the app from devices without one. */
const withOptionalCamera = (previous: ExpoConfig) =>
  withAndroidManifest(previous, (edited) => {
    edited.modResults.manifest['uses-feature'] = ['camera', 'camera.autofocus'].map((name) => ({
      $: { 'android:name': `android.hardware.${name}`, 'android:required': 'false' },
    }));
    return edited;
  });

const ON_NEW_INTENT = `  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }

`;

/**
 * Fixes links and push notifications after Android has killed the app to free memory. When the app restarts, Android
 * repeats the intent that first opened it, so `onCreate` drops it. A new intent may arrive before the app listens for
 * it, so `onNewIntent` stores it until the app asks.
 */
const withNewestIntent = (previous: ExpoConfig) =>
  withMainActivity(previous, (edited) => {
    const { contents } = edited.modResults;
    // If the project already exists, these edits have been made before.
    if (contents.includes(ON_NEW_INTENT)) return edited;
    edited.modResults.contents = contents
      .replace('import android.os.Build\n', 'import android.content.Intent\n$&')
      .replace(/^class MainActivity .*\n/m, `$&${ON_NEW_INTENT}`)
      .replace(/^ *super\.onCreate\(/m, '    if (savedInstanceState != null) intent = Intent()\n$&');
    return edited;
  });

export default withoutBackgroundModes(withOptionalCamera(withNewestIntent(config)));
