// Stubs of the native modules, just enough for the Android and iOS bundles to start.
import { randomFillSync } from 'node:crypto';

/** An object on which every method that is not in `known` is an async no-op. */
export const stub = (known = {}) =>
  new Proxy(known, {
    get: (target, name) => {
      if (name in target || typeof name === 'symbol' || name === 'then') return target[name];
      return name === 'getConstants' ? () => ({}) : () => Promise.resolve();
    },
  });

const withConstants = (values) => stub({ getConstants: () => values });

/** Optional modules, which the bundle only probes for. */
const absent = [
  ...['EXDevLauncher', 'ExpoGo', 'ExpoUpdates', 'LogBox', 'NativeModulesProxy'],
  ...['NativePerformanceCxx', 'NativeUnimoduleProxy'],
];

/** Creates each module on first access. */
const registry = (known, make) =>
  new Proxy(known, {
    get: (modules, name) => (absent.includes(name) ? undefined : (modules[name] ??= make(name))),
  });

const window = { width: 360, height: 800, scale: 3, fontScale: 1 };
const physical = { width: 1080, height: 2400, scale: 3, fontScale: 1, densityDpi: 480 };
const initialWindowMetrics = {
  frame: { x: 0, y: 0, width: 360, height: 800 },
  insets: { top: 24, right: 0, bottom: 24, left: 0 },
};

/** The TurboModules of React Native and of most libraries. */
export function nativeModules(os, onError) {
  const isAndroid = os === 'android';
  const system = isAndroid ? { Version: 34 } : { osVersion: '18.0', interfaceIdiom: 'phone' };
  const Dimensions = isAndroid
    ? { windowPhysicalPixels: physical, screenPhysicalPixels: physical }
    : { window, screen: window };
  return registry(
    {
      AppState: withConstants({ initialAppState: 'active' }),
      Appearance: stub({ getColorScheme: () => 'light' }),
      DeviceInfo: withConstants({ Dimensions }),
      ExceptionsManager: stub({ reportException: ({ message }) => onError(message) }),
      I18nManager: withConstants({ isRTL: false, localeIdentifier: 'es_MX' }),
      NativeMicrotasksCxx: { queueMicrotask },
      NativeDOMCxx: stub({ linkRootNode: () => ({}) }),
      PlatformConstants: withConstants({ ...system, reactNativeVersion: { major: 0, minor: 86 } }),
      RNCNetInfo: stub({ getCurrentState: async () => ({ isInternetReachable: true }) }),
      RNCSafeAreaContext: withConstants({ initialWindowMetrics }),
      SourceCode: withConstants({ scriptURL: 'file:///app/main.jsbundle' }),
      StatusBarManager: withConstants({ HEIGHT: 24 }),
    },
    () => stub(),
  );
}

/** A class whose instances are stubs, including those of subclasses in the bundle. */
const stubClass = (known) =>
  class {
    constructor() {
      return stub(Object.assign(Object.create(new.target.prototype), known));
    }
  };

/** An expo-sqlite statement on an empty database. */
const NativeStatement = stubClass({
  runAsync: async () => ({ changes: 0, firstRowValues: [] }),
  getColumnNamesAsync: async () => [],
});

/** Expo modules, which also export classes. */
export function expoModules(os, extra) {
  const manifest = { name: 'App', slug: 'app', version: '1.0.0', extra };
  const locale = { languageTag: 'es-MX', languageCode: 'es', regionCode: 'MX' };
  const known = {
    ExponentConstants: { manifest: os === 'android' ? JSON.stringify(manifest) : manifest },
    ExpoCrypto: { getRandomValues: (bytes) => randomFillSync(bytes) },
    ExpoLocalization: { getLocales: () => [locale] },
    ExpoSecureStore: { getValueWithKeySync: () => null },
    ExpoSQLite: { defaultDatabaseDirectory: '/data', NativeStatement },
  };
  return registry({}, (name) => {
    const members = known[name] ?? {};
    return new Proxy(stub(members), {
      get: (module, member) => {
        const isClass = /^[A-Z][a-z]/.test(String(member)) && !(member in members);
        return isClass ? (members[member] = stubClass()) : module[member];
      },
    });
  });
}
