/** Two projects: the app's tests run as on an iPhone; those of the service, the scripts and the e2e helpers in Node. */
const { watchPlugins: _, passWithNoTests: __, ...app } = require('jest-expo/ios/jest-preset');
// Use React Native's test environment: Expo's requires Jest 30.
const { testEnvironment } = require('@react-native/jest-preset');

const aliases = {
  '^@/(.*)$': '<rootDir>/src/$1',
  '^@service/(.*)$': '<rootDir>/service/$1',
  '^@assets/(.*)$': '<rootDir>/assets/$1',
};

/** Without this folder, `scripts/test.mjs` knows that nothing has been compiled yet. */
const cacheDirectory = '<rootDir>/build/jest';

/** Packages that Babel must compile, since they consist of ES modules or source code. */
const COMPILED_PACKAGES = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@react-navigation',
  'standard-navigation',
  '@sentry/react-native',
  '@shopify/flash-list',
  '@lottiefiles',
  '@dicebear',
  '@reduxjs',
  'immer',
  'marked',
  'react-redux',
  'redux',
  'reselect',
];

const transformIgnorePatterns = [
  `/node_modules/(?!(${COMPILED_PACKAGES.join('|')}))`,
  '/node_modules/react-native-reanimated/plugin/',
  '/node_modules/@react-native/babel-preset/',
];

/**
 * Globals that Jest passes to every module as parameters, since looking them up is slow. A module can't declare a
 * variable with one of these names. Don't add globals that tests replace, such as `Date`.
 */
const sandboxInjectedGlobals = 'Array Error JSON Map Math Number Object Set String WeakMap'.split(' ');

module.exports = {
  testTimeout: 30_000,
  projects: [
    {
      ...app,
      testEnvironment,
      displayName: 'app',
      cacheDirectory,
      sandboxInjectedGlobals,
      roots: ['<rootDir>/src'],
      resolver: 'react-native-reanimated/jest/resolver.js',
      setupFiles: [...app.setupFiles, '<rootDir>/scripts/jest/setup.js'],
      setupFilesAfterEnv: ['<rootDir>/scripts/jest/timeouts.js', '<rootDir>/scripts/jest/crashes.js'],
      moduleNameMapper: { ...app.moduleNameMapper, ...aliases },
      transformIgnorePatterns,
    },
    {
      displayName: 'service',
      cacheDirectory,
      sandboxInjectedGlobals,
      roots: ['<rootDir>/service', '<rootDir>/scripts', '<rootDir>/e2e'],
      testEnvironment: 'node',
      testMatch: ['**/*.test.ts'],
      transform: { '\\.m?[jt]sx?$': 'babel-jest' },
      moduleNameMapper: aliases,
      transformIgnorePatterns,
    },
  ],
};
