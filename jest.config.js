/**
 * Two projects: the app's tests run as on an iPhone, the local service's and the workshop's in plain Node.
 */
const { watchPlugins: _, passWithNoTests: __, ...app } = require('jest-expo/ios/jest-preset');
// Expo's own is made for Jest 30.
const { testEnvironment } = require('@react-native/jest-preset');

const aliases = {
  '^@/(.*)$': '<rootDir>/src/$1',
  '^@service/(.*)$': '<rootDir>/service/$1',
  '^@assets/(.*)$': '<rootDir>/assets/$1',
};

/** Beside the other builds, so that a fresh clone can be told by it. */
const cacheDirectory = '<rootDir>/build/jest';

/** Packages that ship as ES modules, or as source, and so must pass through Babel. */
const TRANSFORMED = [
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
  `/node_modules/(?!(${TRANSFORMED.join('|')}))`,
  '/node_modules/react-native-reanimated/plugin/',
  '/node_modules/@react-native/babel-preset/',
];

/**
 * Jest takes its time over every global that a module names. These it hands to each module, which therefore can't
 * declare one of them itself; what tests replace, such as `Date`, mustn't be among them.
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
      setupFilesAfterEnv: ['<rootDir>/scripts/jest/patience.js', '<rootDir>/scripts/jest/crashes.js'],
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
