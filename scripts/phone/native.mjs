// What a script finds around itself on a phone, as far as it needs that to start.
import { randomFillSync } from 'node:crypto';

/** Does nothing, and answers every other call with a promise of nothing. */
export const willing = (known = {}) =>
  new Proxy(known, {
    get: (target, name) => {
      if (name in target || typeof name === 'symbol' || name === 'then') return target[name];
      return name === 'getConstants' ? () => ({}) : () => Promise.resolve();
    },
  });

const withConstants = (values) => willing({ getConstants: () => values });

/** Modules that a script asks for only to find out whether they are there. */
const absent = [
  ...['EXDevLauncher', 'ExpoGo', 'ExpoUpdates', 'LogBox', 'NativeModulesProxy'],
  ...['NativePerformanceCxx', 'NativeUnimoduleProxy'],
];

/** Makes each module when it is first asked for. */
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

/** Modules of the toolkit and of most libraries. */
export function nativeModules(os, tellError) {
  const isAndroid = os === 'android';
  const system = isAndroid ? { Version: 34 } : { osVersion: '18.0', interfaceIdiom: 'phone' };
  const Dimensions = isAndroid
    ? { windowPhysicalPixels: physical, screenPhysicalPixels: physical }
    : { window, screen: window };
  return registry(
    {
      AppState: withConstants({ initialAppState: 'active' }),
      Appearance: willing({ getColorScheme: () => 'light' }),
      DeviceInfo: withConstants({ Dimensions }),
      ExceptionsManager: willing({ reportException: ({ message }) => tellError(message) }),
      I18nManager: withConstants({ isRTL: false, localeIdentifier: 'es_MX' }),
      NativeMicrotasksCxx: { queueMicrotask },
      NativeDOMCxx: willing({ linkRootNode: () => ({}) }),
      PlatformConstants: withConstants({ ...system, reactNativeVersion: { major: 0, minor: 85 } }),
      RNCNetInfo: willing({ getCurrentState: async () => ({ isInternetReachable: true }) }),
      RNCSafeAreaContext: withConstants({ initialWindowMetrics }),
      SourceCode: withConstants({ scriptURL: 'file:///app/main.jsbundle' }),
      StatusBarManager: withConstants({ HEIGHT: 24 }),
    },
    () => willing(),
  );
}

/** Its objects are willing too, also those of the script's own classes that extend it. */
const willingClass = (known) =>
  class {
    constructor() {
      return willing(Object.assign(Object.create(new.target.prototype), known));
    }
  };

/** Of a database without rows. */
const NativeStatement = willingClass({
  runAsync: async () => ({ changes: 0, firstRowValues: [] }),
  getColumnNamesAsync: async () => [],
});

/** Modules of the second toolkit, which offer classes as well. */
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
    return new Proxy(willing(members), {
      get: (module, member) => {
        const isClass = /^[A-Z][a-z]/.test(String(member)) && !(member in members);
        return isClass ? (members[member] = willingClass()) : module[member];
      },
    });
  });
}
