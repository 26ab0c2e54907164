require('react-native-gesture-handler/jestSetup');

jest.mock('react-native-reanimated', () => ({
  ...require('react-native-reanimated/mock'),
  css: { keyframes: (frames) => frames },
  cubicBezier: () => 'ease',
  useReducedMotion: () => false,
}));

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);

// Gives lists a size. Without one, they render no rows.
require('@shopify/flash-list/jestSetup');

jest.mock('expo-secure-store', () => {
  const keychain = new Map();
  return {
    getItemAsync: async (name) => keychain.get(name) ?? null,
    setItemAsync: async (name, value) => void keychain.set(name, value),
    deleteItemAsync: async (name) => void keychain.delete(name),
  };
});

jest.mock('expo-network', () => {
  const online = { isConnected: true, isInternetReachable: true };
  return {
    getNetworkStateAsync: async () => online,
    addNetworkStateListener: () => ({ remove: () => undefined }),
    useNetworkState: () => online,
  };
});

jest.mock('expo-video', () => {
  const { useState } = require('react');
  const { View } = require('react-native');
  const createVideoPlayer = () => ({
    play: jest.fn(),
    pause: jest.fn(),
    replay: jest.fn(),
    replace: jest.fn(),
    replaceAsync: jest.fn(async () => undefined),
    release: jest.fn(),
    addListener: jest.fn(() => ({ remove: jest.fn() })),
  });
  return {
    VideoView: View,
    createVideoPlayer,
    useVideoPlayer: (_source, setUp) =>
      useState(() => {
        const player = createVideoPlayer();
        setUp?.(player);
        return player;
      })[0],
  };
});

jest.mock('react-native-webview', () => {
  const { createElement, useImperativeHandle } = require('react');
  const { View } = require('react-native');
  const WebView = ({ ref, ...props }) => {
    useImperativeHandle(ref, () => ({ injectJavaScript: jest.fn(), stopLoading: jest.fn() }), []);
    return createElement(View, props);
  };
  return { __esModule: true, default: WebView, WebView };
});

// Ignore commands to native views, such as playing an animation. There are no native views here.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('@react-native/jest-preset/jest/mocks/RendererProxy'),
  dispatchCommand: () => undefined,
}));

// The real module may start timers that keep Jest from exiting.
jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  setUser: jest.fn(),
  addBreadcrumb: jest.fn(),
  captureException: jest.fn(),
  captureMessage: jest.fn(),
  wrap: (component) => component,
}));

// Without translation files, every text shows in English right away. Tests of translations call `jest.unmock`.
jest.mock('i18next-http-backend', () => ({
  __esModule: true,
  default: {
    type: 'backend',
    init: () => undefined,
    read: (_language, _namespace, callback) => callback(null, {}),
  },
}));

jest.spyOn(console, 'info').mockImplementation(() => undefined);

// Without translation files, the app would record every text as missing, and start timers to log them.
jest.mock('@/translations/missing', () => ({ translationState: {}, recordMissing: jest.fn() }));

// expo-notifications mistakes Jest for the Expo Go app, and would warn that push notifications don't work there.
jest.mock('expo-notifications/build/warnOfExpoGoPushUsage', () => ({ warnOfExpoGoPushUsage: jest.fn() }));

jest.mock('expo-notifications/build/NotificationPermissions', () => {
  const getPermissions = async () => ({ granted: true, ios: {} });
  return { getPermissionsAsync: getPermissions, requestPermissionsAsync: getPermissions };
});

// Format numbers as in English, whatever the language of this computer is.
const { toLocaleString: formatNumber } = Number.prototype;
Number.prototype.toLocaleString = function (language = 'en-US', options) {
  return formatNumber.call(this, language, options);
};

// React calls this function for every component. React Native's mock would record each call, which takes up memory.
performance.now = Date.now;

// React captures stack traces of elements up to a limit, which is slow. Pretend that the limit has been reached.
Object.defineProperty(
  require('react').__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE,
  'recentlyCreatedOwnerStacks',
  { get: () => Number.POSITIVE_INFINITY, set: () => undefined },
);

// Jest sets this to 100, which makes every error slow and large.
Error.stackTraceLimit = 10;

// React Native calls `require` every time one of its exports is used, which is slow in Jest. Remember the results.
const native = require('react-native');
for (const [name, { get }] of Object.entries(Object.getOwnPropertyDescriptors(native))) {
  if (!get) continue;
  const getOnce = () => {
    const value = get();
    Object.defineProperty(native, name, { value });
    return value;
  };
  Object.defineProperty(native, name, { get: getOnce });
}
