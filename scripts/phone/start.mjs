// Starts a phone's script without a phone and waits for its first page. Nothing is measured or
// painted, and nothing native is real; it shows that the script runs where there is no browser.
//   node scripts/phone/start.mjs android BUNDLE.js
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { createContext, runInContext } from 'node:vm';
import { root } from '../install.mjs';
import { expoModules, nativeModules, willing } from './native.mjs';

const { getConfig } = createRequire(import.meta.url)('expo/config');

/** Nobody is logged in, and the phone has not been asked for anything yet. */
const FIRST_PAGE = 'locationScreen-allowButton';
const PATIENCE_MS = 20_000;

const [os, bundle] = process.argv.slice(2);
const errors = [];
const tell = (error) => errors.push(error?.stack ?? String(error));
process.on('uncaughtException', tell).on('unhandledRejection', tell);

/** The test ids of everything that was ever drawn. */
const drawn = new Set();
function note({ props, children }) {
  drawn.add(props.testID);
  children.forEach(note);
}

const view = (props, children = []) => ({ props, children });
const screen = {
  createNode: (_tag, _name, _root, props) => view(props),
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
  completeRoot: (_tag, set) => set.forEach(note),
  unstable_getCurrentEventPriority: () => 32,
};

const phone = createContext({
  ...{ setTimeout, clearTimeout, setInterval, clearInterval, setImmediate, clearImmediate },
  ...{ queueMicrotask, btoa, atob, TextEncoder },
  requestAnimationFrame: (draw) => setTimeout(draw, 16),
  cancelAnimationFrame: clearTimeout,
  RN$Bridgeless: true,
  RN$enableMicrotasksInReact: true,
  RN$registerCallableModule: () => {},
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => ({}),
  RN$LegacyInterop_UIManager_getDefaultEventTypes: () => ({}),
  __nativeComponentRegistry__hasComponent: () => true,
  nativeFabricUIManager: willing(screen),
  nativeModuleProxy: nativeModules(os, tell),
});
phone.global = phone;
runInContext(
  `// The phones' engine knows no more languages than these need.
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
  phone.NitroModulesProxy = { createHybridObject: () => willing({ createMMKV: () => emptyStore }) };
};

try {
  runInContext(readFileSync(bundle, 'utf8'), phone, { filename: bundle });
  phone.RN$AppRegistry.runApplication('Dovra', { rootTag: 1, initialProps: {}, fabric: true });
} catch (error) {
  tell(error);
}

const giveUpAt = Date.now() + PATIENCE_MS;
setInterval(() => {
  const isOver = errors.length > 0 || Date.now() > giveUpAt;
  if (!isOver && !drawn.has(FIRST_PAGE)) return;
  if (isOver) console.error(errors.join('\n\n') || `The first page did not come on ${os}`);
  process.exit(isOver ? 1 : 0);
}, 50);
