import { openTable } from '../storage/database.web';
import { type Files } from './files.types';
import { isOlder, storedName, newName, requireStoredName } from './storedName';

const run = openTable('quorvi-pictures');

/** Object URLs by file name, valid until the page unloads. */
const objectUrls = new Map<string, string>();

const mimeTypeOf = (name: string) => (name.endsWith('.png') ? 'image/png' : 'image/jpeg');

async function read(name: string): Promise<Uint8Array<ArrayBuffer>> {
  const bytes: unknown = await run('readonly', (store) => store.get(name));
  if (!bytes) throw new Error('The picture is gone');
  return bytes as Uint8Array<ArrayBuffer>;
}

const write = (name: string, bytes: Uint8Array) =>
  run('readwrite', (store) => store.put(bytes, name));

function createUrl(name: string, bytes: Uint8Array<ArrayBuffer>): string {
  const url = URL.createObjectURL(new Blob([bytes], { type: mimeTypeOf(name) }));
  // The fragment carries the name, so the image can be found after the object URL has expired.
  const uri = `${url}#${name}`;
  objectUrls.set(name, uri);
  return uri;
}

export const files: Files = {
  keep: async (uri) => {
    const bytes = new Uint8Array(await (await fetch(uri)).arrayBuffer());
    const name = newName(bytes);
    await write(name, bytes);
    URL.revokeObjectURL(uri);
    return createUrl(name, bytes);
  },
  resolveUri: async (uri) => {
    const name = storedName(uri);
    if (!name) return uri;
    return objectUrls.get(name) ?? createUrl(name, await read(name));
  },
  readBytes: async (uri) => read(requireStoredName(uri)),
  writeBytes: async (uri, bytes) => {
    await write(requireStoredName(uri), bytes);
  },
  remove: async (uri) => {
    const name = requireStoredName(uri);
    URL.revokeObjectURL((objectUrls.get(name) ?? uri).replace(/#.*/, ''));
    objectUrls.delete(name);
    await run('readwrite', (store) => store.delete(name));
  },
  prune: async (before, isUsed) => {
    for (const name of (await run('readonly', (store) => store.getAllKeys())).map(String)) {
      if (!isOlder(name, before) || isUsed(name)) continue;
      await run('readwrite', (store) => store.delete(name));
    }
  },
  requestBody: async (uri) => {
    const name = requireStoredName(uri);
    return new Blob([await read(name)], { type: mimeTypeOf(name) });
  },
};
