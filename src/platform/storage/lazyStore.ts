import { type FastStore } from './fastStore.types';

type Value = string | number | boolean;

/**
 * Wraps a store that may refuse access. After a reboot the keychain is locked until the first
 * unlock, and the app can be woken before that; a full disk takes no writes. What could not be
 * written is kept in memory, and every access tries again.
 */
export function lazyStore(open: () => FastStore | null): FastStore {
  let opened: FastStore | null = null;
  const pendingWrites = new Map<string, Value | undefined>();

  const readPending =
    <Type extends Value>(type: 'string' | 'number' | 'boolean') =>
    (key: string) => {
      const value = pendingWrites.get(key);
      return typeof value === type ? (value as Type) : undefined;
    };
  const memory = {
    getString: readPending<string>('string'),
    getNumber: readPending<number>('number'),
    getBoolean: readPending<boolean>('boolean'),
  };

  function writePending(): void {
    opened ??= open();
    if (!opened) return;
    for (const [key, value] of pendingWrites) {
      try {
        if (value === undefined) opened.delete(key);
        else opened.set(key, value);
        pendingWrites.delete(key);
      } catch {
        // The disk is full.
      }
    }
  }

  /** Where the latest value of a key is. */
  function sourceOf(key: string) {
    writePending();
    return opened && !pendingWrites.has(key) ? opened : memory;
  }

  function write(key: string, value: Value | undefined): void {
    pendingWrites.set(key, value);
    writePending();
  }

  return {
    getString: (key) => sourceOf(key).getString(key),
    getNumber: (key) => sourceOf(key).getNumber(key),
    getBoolean: (key) => sourceOf(key).getBoolean(key),
    set: write,
    delete: (key) => write(key, undefined),
  };
}
