import 'fake-indexeddb/auto';

const values = new Map<string, string>();

/** An in-memory `localStorage` for the web modules of the device layer. */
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

// Newer versions of Node.js define `navigator.language`; tests expect Spanish on every machine.
if (globalThis.navigator) {
  Object.defineProperty(globalThis.navigator, 'language', { configurable: true, value: 'es-MX' });
}

// A build embeds the app config; tests read it straight from app.config.ts.
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: jest.requireActual('../../app.config').default },
}));
