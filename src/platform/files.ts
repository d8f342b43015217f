import { Directory, File, Paths } from 'expo-file-system';
import { type Files } from '@/platform/files.types';
import { FOLDER, isOlder, keptName, newName, ownName } from './keptName';

/** The library describes only what its browser half can do, where that half is checked. */
type PhoneFile = {
  uri: string;
  bytes: () => Promise<Uint8Array>;
  write: (bytes: Uint8Array) => void;
  copy: (to: PhoneFile) => Promise<void>;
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
const own = (uri: string) => fileNamed(ownName(uri));

export const files: Files = {
  keep: async (uri) => {
    folder().create({ idempotent: true });
    const copy = fileNamed(newName(/\.png$/i.test(uri) ? 'png' : 'jpg'));
    await (new File(address(uri)) as unknown as PhoneFile).copy(copy);
    return copy.uri;
  },
  addressOf: async (uri) => {
    const name = keptName(uri);
    return name ? fileNamed(name).uri : uri;
  },
  readBytes: async (uri) => own(uri).bytes(),
  writeBytes: async (uri, bytes) => own(uri).write(bytes),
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
