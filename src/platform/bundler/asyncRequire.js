const asyncRequire = require('expo/internal/async-require-module');

/**
 * Expo puts the modules that lazy bundles share into one script and would load it before the first
 * screen, which needs none of it. `scripts/deferSharedChunk.mjs` stores its URL in `sharedScript`
 * instead, and the first dynamic import loads it. Expo's loader fetches it once, and again after a
 * failure.
 */
function asyncRequireAfterShared(...wanted) {
  const { sharedScript, __loadBundleAsync } = globalThis;
  if (!sharedScript) return asyncRequire(...wanted);
  return __loadBundleAsync(sharedScript).then(() => asyncRequire(...wanted));
}

module.exports = Object.assign(asyncRequireAfterShared, asyncRequire);
