import { type FastStore } from './fastStore.types';
import { lazyStore } from './lazyStore';

function memory(): FastStore {
  const values = new Map<string, unknown>([['token', 'old']]);
  const get = (key: string) => values.get(key) as never;
  return {
    getString: get,
    getNumber: get,
    getBoolean: get,
    set: (key, value) => void values.set(key, value),
    delete: (key) => void values.delete(key),
  };
}

test('buffers writes while locked and flushes them before the first read', () => {
  const inner = memory();
  let unlocked = false;
  const store = lazyStore(() => (unlocked ? inner : null));

  expect(store.getString('token')).toBeUndefined();
  store.set('token', 'new');
  store.set('count', 2);
  store.delete('count');
  expect(store.getString('token')).toBe('new');
  expect(inner.getString('token')).toBe('old');

  unlocked = true;
  expect(store.getNumber('count')).toBeUndefined();
  expect(inner.getString('token')).toBe('new');
});

test('keeps a value in memory while the disk is full, and writes it later', () => {
  const inner = memory();
  const isFull = jest.spyOn(inner, 'set').mockImplementation(() => {
    throw new Error('Failed to set value');
  });
  const store = lazyStore(() => inner);
  store.set('token', 'new');
  expect([store.getString('token'), inner.getString('token')]).toEqual(['new', 'old']);

  isFull.mockRestore();
  expect(store.getString('count')).toBeUndefined();
  expect(inner.getString('token')).toBe('new');
});
