/** @jest-environment-options {"customExportConditions": ["node"]} */
import { URL as NodeUrl } from 'node:url';
import { type Files } from './files.types';
import { storedName } from './storedName';

// Expo's URL polyfill, which Jest loads, cannot create object URLs.
Object.assign(URL, {
  createObjectURL: NodeUrl.createObjectURL,
  revokeObjectURL: NodeUrl.revokeObjectURL,
});

/** Simulates an app restart by reloading the module. */
function restarted(): Files {
  jest.resetModules();
  return jest.requireActual<{ files: Files }>('@/platform/files/files').files;
}

const bytes = Uint8Array.of(0xff, 0xd8, 0xff, 0xd9);

test('a stored image is readable by its original URI after a restart', async () => {
  const before = restarted();
  const shot = { headers: new Headers(), arrayBuffer: async () => bytes.buffer };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(shot as Response);
  const storedUri = await before.keep('blob:http://localhost/shot');
  expect(await before.resolveUri(storedUri)).toBe(storedUri);

  const after = restarted();
  const now = await after.resolveUri(storedUri);
  expect(now).not.toBe(storedUri);
  expect(now).toMatch(/^blob:/);
  expect([...(await after.readBytes(storedUri))]).toEqual([...bytes]);

  await after.remove(storedUri);
  await expect(after.readBytes(storedUri)).rejects.toThrow();
});

test('prune deletes only old, unused images', async () => {
  const files = restarted();
  const uriOf = (time: number, name: string) => `blob:a#${time.toString(36)}-${name}.jpg`;
  const [old, used, recent] = [uriOf(1000, 'old'), uriOf(1000, 'used'), uriOf(3000, 'young')];
  for (const picture of [old, used, recent]) await files.writeBytes(picture, bytes);
  await files.prune(2000, (name) => name.includes('used'));
  await expect(files.readBytes(old)).rejects.toThrow();
  expect([...(await files.readBytes(used)), ...(await files.readBytes(recent))]).toHaveLength(8);
});

test('refuses to read, upload or delete files outside the app storage', async () => {
  const files = restarted();
  for (const other of ['https://a.b/evidence/photo.jpg', 'blob:http://a/1', 'file:///DCIM/a.jpg']) {
    await expect(files.requestBody(other)).rejects.toThrow();
    await expect(files.remove(other)).rejects.toThrow();
    await expect(files.readBytes(other)).rejects.toThrow();
    expect(await files.resolveUri(other)).toBe(other);
  }
});

test.each([
  ['file:///var/old-install/Documents/evidence/m1-a.jpg', 'm1-a.jpg'],
  ['/data/user/0/app/files/evidence/m1-a.png', 'm1-a.png'],
  ['blob:http://localhost/1-2#m1-a.jpg', 'm1-a.jpg'],
  ['file:///app/evidence/../tokens.jpg', undefined],
  ['file:///app/files/session.json', undefined],
  ['https://a.b/evidence/photo.jpg', undefined],
])('the stored name of %s is %s', (uriOf, name) => expect(storedName(uriOf)).toBe(name));
