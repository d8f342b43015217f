import Storage from 'expo-sqlite/kv-store';
import { type AsyncStore } from './asyncStore.types';
import { storeCall } from './storeCalls';

export const asyncStore: AsyncStore = {
  getItem: (key) => storeCall(() => Storage.getItem(key)),
  setItem: (key, value) => storeCall(() => Storage.setItem(key, value)),
  removeItem: (key) => storeCall(() => Storage.removeItem(key)),
  getAllKeys: () => storeCall(() => Storage.getAllKeys()),
};
