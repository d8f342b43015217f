/**
 * The app's images, stored in one directory that the OS never clears. Only files in it can be read,
 * written, uploaded or deleted, because a URI may also come from the server or an old record.
 */
export type Files = {
  /** Moves a temporary JPEG or PNG into the directory. Resolves to the URI to store. */
  keep: (uri: string) => Promise<string>;
  /**
   * The current URI of a stored image: an app update moves the directory, and a page reload
   * invalidates blob URLs. Any other URI is returned unchanged.
   */
  resolveUri: (uri: string) => Promise<string>;
  readBytes: (uri: string) => Promise<Uint8Array>;
  /** Atomic: a failed write leaves the image unchanged. */
  writeBytes: (uri: string, bytes: Uint8Array) => Promise<void>;
  remove: (uri: string) => Promise<void>;
  /** Deletes the unused images that were stored before the given time. */
  prune: (before: number, isUsed: (name: string) => boolean) => Promise<void>;
  /** A request body that uploads the file's raw bytes. */
  requestBody: (uri: string) => Promise<unknown>;
};

/** The part of expo-file-system that we use. Under `tsconfig.web.json` its types lack these members. */
export type NativeFile = {
  uri: string;
  /** Android only. */
  contentUri: string;
  exists: boolean;
  size: number;
  open: (mode: 'r') => { readBytes: (length: number) => Uint8Array; close: () => void };
  bytesSync: () => Uint8Array;
  write: (bytes: Uint8Array) => void;
  moveSync: (to: NativeFile, options?: { overwrite: boolean }) => void;
  delete: () => void;
};
