const asyncRequire = require('expo/internal/async-require-module');

/**
 * The bundler puts what several parts of the app share into one script, and would load it before the
 * first screen, which needs none of it. `scripts/lateSharedScript.mjs` leaves its address here
 * instead, and the first part that is loaded on demand brings it along.
 */
let shared;

function loadShared(address) {
  shared ??= new Promise((resolve, reject) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = resolve;
    script.onerror = () => {
      shared = undefined;
      script.remove();
      reject(new Error(`${address} did not load`));
    };
    document.head.append(script);
  });
  return shared;
}

function asyncRequireAfterShared(...wanted) {
  const address = globalThis.sharedScript;
  if (!address) return asyncRequire(...wanted);
  return loadShared(address).then(() => asyncRequire(...wanted));
}

module.exports = Object.assign(asyncRequireAfterShared, asyncRequire);
