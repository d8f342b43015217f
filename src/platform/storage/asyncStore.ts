import Storage from 'expo-sqlite/kv-store';
import { type AsyncStore } from './asyncStore.types';

export const asyncStore: AsyncStore = {
  getItem: (key) => Storage.getItem(key),
  setItem: (key, value) => Storage.setItem(key, value),
  removeItem: (key) => Storage.removeItem(key),
  getAllKeys: () => Storage.getAllKeys(),
};
