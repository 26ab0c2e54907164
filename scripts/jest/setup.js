/** What a phone has and the test runner lacks. */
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

// Without sizes the list draws nothing.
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
    useVideoPlayer: (_source, prepare) =>
      useState(() => {
        const player = createVideoPlayer();
        prepare?.(player);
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

// There is no view that could be told to play or to turn a page.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('@react-native/jest-preset/jest/mocks/RendererProxy'),
  dispatchCommand: () => undefined,
}));

// The real one keeps timers running, and Jest from ending.
jest.mock('@sentry/react-native', () => ({
  init: jest.fn(),
  setUser: jest.fn(),
  addBreadcrumb: jest.fn(),
  captureException: jest.fn(),
  captureMessage: jest.fn(),
  wrap: (component) => component,
}));

// No translations, so every text shows in English at once; `jest.unmock` brings the real files back.
jest.mock('i18next-http-backend', () => ({
  __esModule: true,
  default: { type: 'backend', init: () => undefined, read: (_language, _namespace, done) => done(null, {}) },
}));

// What the app tells its own developers would bury what the tests say.
jest.spyOn(console, 'info').mockImplementation(() => undefined);

// Tests read the English fallbacks, so every text would count as missing and set a timer.
jest.mock('@/translations/missing', () => ({ translationState: {}, recordMissing: jest.fn() }));

// Jest looks like Expo's trial app to it, which can't receive push messages.
jest.mock('expo-notifications/build/warnOfExpoGoPushUsage', () => ({ warnOfExpoGoPushUsage: jest.fn() }));

// The user has answered the phone's own question.
jest.mock('expo-notifications/build/NotificationPermissions', () => {
  const answer = async () => ({ granted: true, ios: {} });
  return { getPermissionsAsync: answer, requestPermissionsAsync: answer };
});

// Numbers are written as in English, whatever this computer's language.
const { toLocaleString: write } = Number.prototype;
Number.prototype.toLocaleString = function (language = 'en-US', options) {
  return write.call(this, language, options);
};

// The usual mock remembers every call, and React asks for the time at every component.
performance.now = Date.now;

// React keeps a stack with every element, for its warnings alone.
Object.defineProperty(
  require('react').__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE,
  'recentlyCreatedOwnerStacks',
  { get: () => Number.POSITIVE_INFINITY, set: () => undefined },
);

// Jest's 100 callers with every error are slow and fill the memory.
Error.stackTraceLimit = 10;

// React Native asks for a module whenever one of its names is used, and Jest takes its time to answer.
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
