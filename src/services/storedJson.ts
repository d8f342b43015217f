import { storage } from '@/services/storage';

/** A stored value that is missing or cannot be read counts as none. */
export async function readJson<Value>(key: string): Promise<Value | undefined> {
  try {
    return (JSON.parse((await storage.get(key)) || 'null') as Value | null) ?? undefined;
  } catch {
    return undefined;
  }
}
