/** @jest-environment node */
import { URL as NodeUrl } from 'node:url';
import { type Files } from './files.types';
import { storedName } from './storedName';

// Tests run with the phone's addresses, which make none for pictures.
Object.assign(URL, {
  createObjectURL: NodeUrl.createObjectURL,
  revokeObjectURL: NodeUrl.revokeObjectURL,
});

/** The app as it is after a restart: what it held in memory is gone. */
function restarted(): Files {
  jest.resetModules();
  return jest.requireActual<{ files: Files }>('@/platform/files/files').files;
}

const bytes = Uint8Array.of(0xff, 0xd8, 0xff, 0xd9);

test('a kept picture outlives the app, under the address that it was remembered by', async () => {
  const before = restarted();
  const shot = { headers: new Headers(), arrayBuffer: async () => bytes.buffer };
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(shot as Response);
  const remembered = await before.keep('blob:http://localhost/shot');
  expect(await before.resolveUri(remembered)).toBe(remembered);

  const after = restarted();
  const now = await after.resolveUri(remembered);
  expect(now).not.toBe(remembered);
  expect(now).toMatch(/^blob:/);
  expect([...(await after.readBytes(remembered))]).toEqual([...bytes]);

  await after.remove(remembered);
  await expect(after.readBytes(remembered)).rejects.toThrow();
});

test('old pictures that nothing mentions any more make room', async () => {
  const files = restarted();
  const address = (time: number, name: string) => `blob:a#${time.toString(36)}-${name}.jpg`;
  const [old, used, young] = [address(1000, 'old'), address(1000, 'used'), address(3000, 'young')];
  for (const picture of [old, used, young]) await files.writeBytes(picture, bytes);
  await files.prune(2000, (name) => name.includes('used'));
  await expect(files.readBytes(old)).rejects.toThrow();
  expect([...(await files.readBytes(used)), ...(await files.readBytes(young))]).toHaveLength(8);
});

test('files of others are neither read, sent nor deleted', async () => {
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
])('%s is kept as %s', (address, name) => expect(storedName(address)).toBe(name));
