import { storedValue } from '@/lib/storedValue';
import { type FastStore } from './fastStore.types';
import { lazyStore } from './lazyStore';

const prefix = 'quorvi:';

const read = (key: string) => storedValue<unknown>(localStorage.getItem(prefix + key));

const browserStore: FastStore = {
  getString: (key) => {
    const value = read(key);
    return typeof value === 'string' ? value : undefined;
  },
  getNumber: (key) => {
    const value = read(key);
    return typeof value === 'number' ? value : undefined;
  },
  getBoolean: (key) => {
    const value = read(key);
    return typeof value === 'boolean' ? value : undefined;
  },
  set: (key, value) => localStorage.setItem(prefix + key, JSON.stringify(value)),
  delete: (key) => localStorage.removeItem(prefix + key),
};

export const fastStore: FastStore = lazyStore(() => browserStore);
