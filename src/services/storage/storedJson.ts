import { storedValue } from '@/lib/storedValue';
import { storage } from './storage';

/** Reads and parses a value from `storage`; undefined if it is missing or invalid. */
export const readJson = async <Value>(key: string): Promise<Value | undefined> =>
  storedValue<Value>(await storage.get(key));
