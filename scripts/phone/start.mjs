// Smoke test: runs an Android or iOS bundle in a Node.js VM and waits for its first screen. There is
// no layout and every native module is a stub; it shows that the bundle starts without browser APIs.
//   node scripts/phone/start.mjs android BUNDLE.js
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createContext, runInContext } from 'node:vm';
import { root } from '../install.mjs';
import { expoModules, nativeModules, stub } from './native.mjs';

const { getConfig } = createRequire(import.meta.url)('expo/config');

/** Nobody is logged in, and no permission has been requested yet. */
const FIRST_SCREEN_TEST_ID = 'locationScreen-allowButton';
const START_TIMEOUT_MS = 20_000;

const [os, bundle] = process.argv.slice(2);
const errors = [];
const onError = (error) => errors.push(error?.stack ?? String(error));
process.on('uncaughtException', onError).on('unhandledRejection', onError);

/** The test ids of everything rendered so far. */
const rendered = new Set();
function collectTestIds({ props, children }) {
  rendered.add(props.testID);
  children.forEach(collectTestIds);
}

/** The initial props of every native text view. */
const texts = [];

/** metro.config.js swaps `Text` by matching React Native's file paths, which an upgrade can change. */
function checkFontScalingIsOff() {
  const scaled = texts.filter((props) => props.allowFontScaling !== false);
  if (texts.length === 0) onError(`No text was rendered on ${os}, so font scaling is unchecked`);
  if (scaled.length > 0) {
    onError(`Font scaling is on for ${scaled.length} of ${texts.length} texts on ${os}`);
  }
}

const view = (props, children = []) => ({ props, children });
const fabric = {
  createNode: (_tag, name, _root, props) => {
    if (name === 'RCTText') texts.push(props);
    return view(props);
  },
  cloneNode: ({ props, children }) => view(props, [...children]),
  cloneNodeWithNewChildren: ({ props }, children) => view(props, children),
  cloneNodeWithNewProps: ({ props, children }, next) => view({ ...props, ...next }, [...children]),
  cloneNodeWithNewChildrenAndProps: ({ props }, children, next) =>
    view({ ...props, ...next }, children),
  appendChild: (parent, child) => {
    parent.children.push(child);
    return parent;
  },
  createChildSet: () => [],
  appendChildToSet: (set, child) => set.push(child),
  completeRoot: (_tag, set) => set.forEach(collectTestIds),
  unstable_getCurrentEventPriority: () => 32,
};

const phone = createContext({
  ...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate },
  ...{ queueMicrotask, btoa, atob, TextEncoder },
  requestAnimationFrame: (callback) => setTimeout(callback, 16),
  cancelAnimationFrame: clearTimeout,
  RN$Bridgeless: true,
  RN$enableMicrotasksInReact: true,
  RN$registerCallableModule: () => {},
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  __nativeComponentRegistry__hasComponent: () => true,
  nativeFabricUIManager: stub(fabric),
  nativeModuleProxy: nativeModules(os, onError),
});
phone.global = phone;
runInContext(
  `// Hermes implements only these parts of Intl.
  const known = ['Collator', 'DateTimeFormat', 'NumberFormat', 'getCanonicalLocales'];
  for (const name of Object.getOwnPropertyNames(Intl)) if (!known.includes(name)) delete Intl[name];

  class EventEmitter {
    addListener() {
      return { remove() {} };
    }
  }
  class NativeModule extends EventEmitter {}
  class SharedObject extends EventEmitter {}
  class SharedRef extends SharedObject {}
  var expo = { EventEmitter, NativeModule, SharedObject, SharedRef, getViewConfig: () => null };`,
  phone,
);
phone.expo.modules = expoModules(os, getConfig(root).exp.extra);

const emptyStore = new Proxy({}, { get: () => () => undefined });
phone.nativeModuleProxy.NitroModules.install = () => {
  phone.NitroModulesProxy = { createHybridObject: () => stub({ createMMKV: () => emptyStore }) };
};

try {
  runInContext(readFileSync(bundle, 'utf8'), phone, { filename: bundle });
  phone.RN$AppRegistry.runApplication('Dovra', { rootTag: 1, initialProps: {}, fabric: true });
} catch (error) {
  onError(error);
}

const deadline = Date.now() + START_TIMEOUT_MS;
setInterval(() => {
  if (rendered.has(FIRST_SCREEN_TEST_ID)) checkFontScalingIsOff();
  else if (Date.now() > deadline) onError(`The first screen did not render on ${os}`);
  else if (errors.length === 0) return;
  errors.forEach((error) => console.error(`${error}\n`));
  process.exit(errors.length > 0 ? 1 : 0);
}, 50);
