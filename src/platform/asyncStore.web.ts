import { type AsyncStore } from './asyncStore.types';
import { openTable } from './database.web';

const run = openTable('quorvi');

export const asyncStore: AsyncStore = {
  getItem: async (key) => {
    const value: unknown = await run('readonly', (store) => store.get(key));
    return typeof value === 'string' ? value : null;
  },
  setItem: async (key, value) => {
    await run('readwrite', (store) => store.put(value, key));
  },
  removeItem: async (key) => {
    await run('readwrite', (store) => store.delete(key));
  },
  getAllKeys: async () => (await run('readonly', (store) => store.getAllKeys())).map(String),
};
