const { getDefaultConfig } = require('expo/metro-config');
const { resolve } = require('node:path');

// The same packages as the app's: only what is built on them differs.
const app = resolve(__dirname, '../../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [resolve(app, 'node_modules')];
config.resolver.nodeModulesPaths = [resolve(app, 'node_modules')];

module.exports = config;
