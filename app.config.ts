import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest, withInfoPlist, withMainActivity } from 'expo/config-plugins';
import { version } from './package.json';

const environment = process.env;

/** What the app itself may know. It travels in every copy of the app, so no secret belongs here. */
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

/** Both modules that touch the camera write this text; one that said "never" would lock the other out. */
const CAMERA_USE = 'Nuvra uses the camera to scan the QR codes on physical cards.';

/** The stores take each number once. 3.0.6 gives 30006. */
const BUILD = version.split('.').reduce((number, part) => number * 100 + Number(part), 0);

const updatesUrl = environment.NUVRA_UPDATES_URL;

/** Firebase's for each platform. Usage events need it, and push messages on Android. */
const googleFile = {
  android: environment.NUVRA_GOOGLE_SERVICES_FILE || undefined,
  ios: environment.NUVRA_GOOGLE_SERVICES_FILE_IOS || undefined,
};

/** Firebase comes to iPhones as a framework. React Native's headers can't be in one. */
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
    buildNumber: String(BUILD),
    bundleIdentifier: environment.NUVRA_IOS_BUNDLE_ID || 'com.nuvra.mobile',
    supportsTablet: false,
    googleServicesFile: googleFile.ios,
    infoPlist: {
      ITSAppUsesNonExemptEncryption: false,
      UIStatusBarStyle: 'UIStatusBarStyleLightContent',
    },
  },
  android: {
    versionCode: BUILD,
    package: environment.NUVRA_ANDROID_PACKAGE || 'com.nuvra.mobile',
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      backgroundImage: './assets/adaptive-icon-background.png',
    },
    googleServicesFile: googleFile.android,
    blockedPermissions: [
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      // Firebase would read the advertising id, which Google Play wants to know the purpose of.
      ...(googleFile.android ? ['com.google.android.gms.permission.AD_ID'] : []),
    ],
  },
  web: { output: 'single', bundler: 'metro', favicon: './assets/favicon.png', backgroundColor: BACKGROUND },
  runtimeVersion: { policy: 'appVersion' },
  // The start screen asks for updates itself. The header's value is replaced there by the platform's key.
  updates: updatesUrl
    ? { url: updatesUrl, checkAutomatically: 'NEVER', requestHeaders: { 'expo-channel-name': 'none' } }
    : { enabled: false },
  plugins: [
    // A release build that is shrunk may lack what is only found by its name.
    [
      'expo-build-properties',
      {
        android: { enableMinifyInReleaseBuilds: false },
        ios: googleFile.ios ? FIREBASE_PODS : undefined,
      },
    ],
    ...(googleFile.ios ? ['./scripts/native/withFirebase.ts'] : []),
    [
      'expo-splash-screen',
      { image: './assets/splash-icon.png', imageWidth: 160, backgroundColor: BACKGROUND },
    ],
    'expo-apple-authentication',
    'expo-asset',
    [
      'expo-camera',
      {
        cameraPermission: CAMERA_USE,
        microphonePermission: false,
        recordAudioAndroid: false,
      },
    ],
    // Android finds a font by its file's name, iPhones by the names inside the file.
    ['expo-font', { fonts: ['./assets/fonts'] }],
    [
      'expo-image-picker',
      {
        photosPermission: 'Nuvra uses your photos so you can pick an avatar.',
        cameraPermission: CAMERA_USE,
        microphonePermission: false,
      },
    ],
    // Arabic phones would mirror the layout, carousels and all; only the texts run from the right.
    ['expo-localization', { supportsRTL: false }],
    // The channel is made in `platform/push`.
    [
      'expo-notifications',
      { icon: './assets/notification-icon.png', color: ACCENT, defaultChannel: 'default' },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-video',
    // Uploads the source maps of release builds; without the service's key there is nowhere to send them.
    ...(environment.SENTRY_AUTH_TOKEN ? ['@sentry/react-native/expo'] : []),
  ],
  experiments: { reactCompiler: true },
  extra: Object.fromEntries(APP_SETTINGS.map((name) => [name, environment[name]])),
};

/** expo-task-manager claims one on iPhones; only Android has work for it here, and the App Store asks what it is for. */
const withoutBackgroundModes = (withModes: ExpoConfig) =>
  withInfoPlist(withModes, (edited) => {
    edited.modResults.UIBackgroundModes = undefined;
    return edited;
  });

/** Google Play takes the permission to use a camera for the need of one. */
const withOptionalCamera = (withNeed: ExpoConfig) =>
  withAndroidManifest(withNeed, (edited) => {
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
 * An app that the phone had ended for want of memory comes back with the link or push that once opened it, and a
 * newer one is told before anybody can listen. So the old one goes, and the newest is kept until it is asked for.
 */
const withNewestIntent = (withFirst: ExpoConfig) =>
  withMainActivity(withFirst, (edited) => {
    const { contents } = edited.modResults;
    // A project that is there already gets the same edits again.
    if (contents.includes(ON_NEW_INTENT)) return edited;
    edited.modResults.contents = contents
      .replace('import android.os.Build\n', 'import android.content.Intent\n$&')
      .replace(/^class MainActivity .*\n/m, `$&${ON_NEW_INTENT}`)
      .replace(/^ *super\.onCreate\(/m, '    if (savedInstanceState != null) intent = Intent()\n$&');
    return edited;
  });

export default withoutBackgroundModes(withOptionalCamera(withNewestIntent(config)));
