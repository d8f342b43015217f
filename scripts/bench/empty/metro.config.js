const { getDefaultConfig } = require('expo/metro-config');
const { resolve } = require('node:path');

// Shares the app's node_modules, so that both builds use the same package versions.
const app = resolve(__dirname, '../../..');
const config = getDefaultConfig(__dirname);
config.watchFolders = [resolve(app, 'node_modules')];
config.resolver.nodeModulesPaths = [resolve(app, 'node_modules')];

module.exports = config;
