import { File } from 'expo-file-system';
import { type Files } from '@/platform/files.types';

/** Some cameras name a path and leave out that it is a file. */
const address = (uri: string) => (uri.startsWith('/') ? `file://${uri}` : uri);

/** The library describes only what its browser half can do, where that half is checked. */
type PhoneFile = {
  bytes: () => Promise<Uint8Array>;
  write: (bytes: Uint8Array) => void;
  delete: () => void;
};
const fileAt = (uri: string) => new File(address(uri)) as unknown as PhoneFile;

export const files: Files = {
  readBytes: (uri) => fileAt(uri).bytes(),
  writeBytes: async (uri, bytes) => fileAt(uri).write(bytes),
  remove: async (uri) => fileAt(uri).delete(),
  // The toolkit reads the file while it sends it, so that a photo never lies in memory whole.
  requestBody: async (uri) => ({ uri: address(uri) }),
};
