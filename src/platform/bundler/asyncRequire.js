const asyncRequire = require('expo/internal/async-require-module');

/**
 * The bundler puts what several parts of the app share into one script, and would load it before the
 * first screen, which needs none of it. `scripts/lateSharedScript.mjs` leaves its address here
 * instead, and the first part that is loaded on demand brings it along. The toolkit's own loader
 * fetches it once, and again after a failure.
 */
function asyncRequireAfterShared(...wanted) {
  const { sharedScript, __loadBundleAsync } = globalThis;
  if (!sharedScript) return asyncRequire(...wanted);
  return __loadBundleAsync(sharedScript).then(() => asyncRequire(...wanted));
}

module.exports = Object.assign(asyncRequireAfterShared, asyncRequire);
