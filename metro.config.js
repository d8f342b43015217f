const { join } = require('node:path');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const { extra } = getConfig(__dirname).exp;
const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm', 'woff2');
// Settings are inlined into the bundle, so changing them must invalidate Metro's cache.
config.cacheVersion = JSON.stringify(extra);

// Inline requires evaluate a module on first use instead of at start-up.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.transformer.asyncRequireModulePath = join(__dirname, 'src/platform/bundler/asyncRequire.js');

const unscaledText = join(__dirname, 'src/platform/bundler/unscaledText.js');
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const resolve = resolveRequest ?? context.resolveRequest;
  // Only development builds can open the gallery. Left in, it would move every component that it
  // shows into the browser's shared chunk.
  if (name === './gallery/Gallery' && !extra.devTools) return { type: 'empty' };
  const { originModulePath: origin } = context;
  // Redirects React Native's own imports of Text, except the one in TextInput.
  const isText = platform !== 'web' && /^\.{1,2}\/.*Text\/Text$/.test(name);
  if (isText && /react-native\/(index|Libraries\/(?!Components\/TextInput).*)\.js$/.test(origin)) {
    return { type: 'sourceFile', filePath: unscaledText };
  }
  return resolve(context, name, platform);
};

module.exports = config;
