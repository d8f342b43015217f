import 'fake-indexeddb/auto';

const values = new Map<string, string>();

/** What the browser's device layer keeps its small values in. */
const localStorage: Storage = {
  get length() {
    return values.size;
  },
  key: (index) => [...values.keys()][index] ?? null,
  getItem: (key) => values.get(key) ?? null,
  setItem: (key, value) => void values.set(key, String(value)),
  removeItem: (key) => void values.delete(key),
  clear: () => values.clear(),
};
Object.assign(globalThis, { localStorage });

// Newer versions of Node.js have a language of their own; the texts of tests are Spanish everywhere.
if (globalThis.navigator) {
  Object.defineProperty(globalThis.navigator, 'language', { configurable: true, value: 'es-MX' });
}

// A build carries the app's configuration along; tests read it where it is written.
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: jest.requireActual('../../app.config').default },
}));
