const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'woff2');
// The settings are written into the script, and a script from the cache would keep older ones.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

module.exports = config;
