const { join } = require('node:path');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'woff2');
// The settings are written into the script, and a script from the cache would keep older ones.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// A module runs when something of it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.transformer.asyncRequireModulePath = join(__dirname, 'src/platform/bundler/asyncRequire.js');

const unscaledText = join(__dirname, 'src/platform/bundler/unscaledText.js');
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const resolve = resolveRequest ?? context.resolveRequest;
  const { originModulePath: origin } = context;
  // Every displayed text, but not what the toolkit draws within an input field.
  const isText = platform !== 'web' && /^\.{1,2}\/.*Text\/Text$/.test(name);
  if (isText && /react-native\/(index|Libraries\/(?!Components\/TextInput).*)\.js$/.test(origin)) {
    return { type: 'sourceFile', filePath: unscaledText };
  }
  return resolve(context, name, platform);
};

module.exports = config;
