const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Compile this empty app in the same way as Nuvra, because benchmarks compare the two.
config.transformer.getTransformOptions = require('../../../metro.config').transformer.getTransformOptions;

// This app has no packages of its own. It uses the main app's.
config.watchFolders = [join(__dirname, '../../../node_modules')];

module.exports = config;
