import { storedValue } from '@/lib/storedValue';
import { storage } from './storage';

/** What stands under that name in the asynchronous store. */
export const readJson = async <Value>(key: string): Promise<Value | undefined> =>
  storedValue<Value>(await storage.get(key));
