import { Directory, File, Paths } from 'expo-file-system';
import { type Files, type NativeFile } from './files.types';
import { FOLDER, isOlder, storedName, newName, requireStoredName } from './storedName';

type NativeDirectory = {
  exists: boolean;
  create: (options: { idempotent: boolean }) => void;
  list: () => { name: string }[];
};

/** Some cameras return a bare path without the file scheme. */
const toFileUri = (uri: string) => (uri.startsWith('/') ? `file://${uri}` : uri);

const directory = () => new Directory(Paths.document, FOLDER);
const folder = () => directory() as unknown as NativeDirectory;
const fileNamed = (name: string) => new File(directory(), name) as unknown as NativeFile;
const storedFile = (uri: string) => fileNamed(requireStoredName(uri));

function readMagicBytes(picture: NativeFile): Uint8Array {
  const open = picture.open('r');
  try {
    return open.readBytes(2);
  } finally {
    open.close();
  }
}

/**
 * Writes through a temporary file, so a full disk or a killed app cannot leave a truncated image.
 */
function writeAtomically(name: string, bytes: Uint8Array) {
  const temp = fileNamed(`${name}.new`);
  try {
    temp.write(bytes);
    if (temp.size !== bytes.length) throw new Error('The phone is full');
    temp.moveSync(fileNamed(name), { overwrite: true });
  } catch (error) {
    if (temp.exists) temp.delete();
    throw error;
  }
}

export const files: Files = {
  keep: async (uri) => {
    folder().create({ idempotent: true });
    const picture = new File(toFileUri(uri)) as unknown as NativeFile;
    const stored = fileNamed(newName(readMagicBytes(picture)));
    // Move rather than copy, which would need twice the space.
    picture.moveSync(stored);
    return stored.uri;
  },
  resolveUri: async (uri) => {
    const name = storedName(uri);
    return name ? fileNamed(name).uri : uri;
  },
  readBytes: async (uri) => storedFile(uri).bytesSync(),
  writeBytes: async (uri, bytes) => writeAtomically(requireStoredName(uri), bytes),
  remove: async (uri) => storedFile(uri).delete(),
  prune: async (before, isUsed) => {
    if (!folder().exists) return;
    for (const { name } of folder().list()) {
      if (isOlder(name, before) && !isUsed(name)) fileNamed(name).delete();
    }
  },
  // React Native streams a `{ uri }` body from disk, so the photo is never fully in memory.
  requestBody: async (uri) => ({ uri: storedFile(uri).uri }),
};
