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

// A build carries the app's configuration along; tests read it where it is written.
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: jest.requireActual('../../app.config').default },
}));
