import { type FastStore } from '@/platform/fastStore.types';

const prefix = 'quorvi:';

function read(key: string): unknown {
  const text = localStorage.getItem(prefix + key);
  if (text === null) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}

export const fastStore: FastStore = {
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
