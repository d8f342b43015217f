import { storageKeys } from '@/services/config/storageKeys';
import {
  getAccessToken,
  getOAuthToken,
  getRefreshToken,
  kvstorage,
  setOAuthToken,
  storage,
} from './storage';

test.each([
  ['no JSON', '', '', null],
  ['"a text"', '', '', null],
  ['{"access_token":"a"}', 'a', '', { access_token: 'a' }],
  ['{"refresh_token":"r","scope":"x"}', '', 'r', { refresh_token: 'r', scope: 'x' }],
])('tolerates the stored token value %s', (text, access, refresh, record) => {
  kvstorage.set(storageKeys.OAUTH_TOKEN, text);
  expect([getAccessToken(), getRefreshToken(), getOAuthToken()]).toEqual([access, refresh, record]);
});

test('a renewed token is used even if the storage is full', () => {
  const write = jest.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('The disk is full');
  });
  setOAuthToken({ access_token: 'renewed' });
  expect(getAccessToken()).toBe('renewed');
  write.mockRestore();
});

test('storage distinguishes a missing key from a failure', async () => {
  expect(await storage.set('FILTERS', 'á\n{}')).toBe('OK');
  expect(await storage.get('FILTERS')).toBe('á\n{}');
  expect(await storage.getAll()).toEqual(['FILTERS']);
  await storage.removeItem('FILTERS');
  expect(await storage.get('FILTERS')).toBeUndefined();

  jest.spyOn(IDBDatabase.prototype, 'transaction').mockImplementation(() => {
    throw new Error('The disk is full');
  });
  expect(await storage.set('FILTERS', '')).toBeNull();
  expect(await storage.get('FILTERS')).toBeNull();
});
