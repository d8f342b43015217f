import { Directory, File, Paths } from 'expo-file-system';
import { type Files } from './files.types';
import { FOLDER, isOlder, storedName, newName, requireStoredName } from './storedName';

/** The library describes only what its browser half can do, where that half is checked. */
type PhoneFile = {
  uri: string;
  exists: boolean;
  size: number;
  open: (mode: 'r') => { readBytes: (length: number) => Uint8Array; close: () => void };
  bytes: () => Promise<Uint8Array>;
  write: (bytes: Uint8Array) => void;
  move: (to: PhoneFile, options?: { overwrite: boolean }) => Promise<void>;
  delete: () => void;
};
type PhoneFolder = {
  exists: boolean;
  create: (options: { idempotent: boolean }) => void;
  list: () => { name: string }[];
};

/** Some cameras name a path and leave out that it is a file. */
const address = (uri: string) => (uri.startsWith('/') ? `file://${uri}` : uri);

const directory = () => new Directory(Paths.document, FOLDER);
const folder = () => directory() as unknown as PhoneFolder;
const fileNamed = (name: string) => new File(directory(), name) as unknown as PhoneFile;
const own = (uri: string) => fileNamed(requireStoredName(uri));

function startOf(picture: PhoneFile): Uint8Array {
  const open = picture.open('r');
  try {
    return open.readBytes(2);
  } finally {
    open.close();
  }
}

/** A phone that is full, or that ends the app, would leave half a picture behind. */
async function replace(name: string, bytes: Uint8Array) {
  const fresh = fileNamed(`${name}.new`);
  try {
    fresh.write(bytes);
    if (fresh.size !== bytes.length) throw new Error('The phone is full');
    await fresh.move(fileNamed(name), { overwrite: true });
  } catch (error) {
    if (fresh.exists) fresh.delete();
    throw error;
  }
}

export const files: Files = {
  keep: async (uri) => {
    folder().create({ idempotent: true });
    const picture = new File(address(uri)) as unknown as PhoneFile;
    const kept = fileNamed(newName(startOf(picture)));
    // A copy would need room for two.
    await picture.move(kept);
    return kept.uri;
  },
  resolveUri: async (uri) => {
    const name = storedName(uri);
    return name ? fileNamed(name).uri : uri;
  },
  readBytes: async (uri) => own(uri).bytes(),
  writeBytes: async (uri, bytes) => replace(requireStoredName(uri), bytes),
  remove: async (uri) => own(uri).delete(),
  prune: async (before, isUsed) => {
    if (!folder().exists) return;
    for (const { name } of folder().list()) {
      if (isOlder(name, before) && !isUsed(name)) fileNamed(name).delete();
    }
  },
  // The toolkit reads the file while it sends it, so that a photo never lies in memory whole.
  requestBody: async (uri) => ({ uri: own(uri).uri }),
};
