const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Compiled as the app is.
config.transformer.getTransformOptions = require('../../../metro.config').transformer.getTransformOptions;

// It has no packages of its own: it is built with the app's.
config.watchFolders = [join(__dirname, '../../../node_modules')];

module.exports = config;
