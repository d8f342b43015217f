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
/** Node.js has a `navigator` only since version 21, in the machine's language and without a position. */
const navigator = {
  language: 'es-MX',
  geolocation: {
    getCurrentPosition: (_: unknown, onError: (error: { code: number }) => void) =>
      onError({ code: 2 }),
    watchPosition: () => 1,
    clearWatch: () => {},
  },
};

for (const [name, value] of Object.entries({ localStorage, navigator })) {
  Object.defineProperty(globalThis, name, { configurable: true, writable: true, value });
}

// A build embeds the app config; tests read it straight from app.config.ts.
jest.mock('expo-constants', () => ({
  __esModule: true,
  default: { expoConfig: jest.requireActual('../../app.config').default },
}));
