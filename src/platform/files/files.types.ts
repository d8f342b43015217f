/**
 * The pictures that the app keeps, in one folder that the system never clears. Only what lies there
 * is read, changed, sent or deleted: an address may also come from the server or an old record.
 */
export type Files = {
  /**
   * Takes a picture that was just made for the app into the folder; it must be a JPEG or a PNG. The
   * answer is what to remember it by.
   */
  keep: (uri: string) => Promise<string>;
  /**
   * Where a kept picture can be shown from now: an update of the app moves the folder, a reload of
   * the page ends its addresses. Any other address stays as it is.
   */
  resolveUri: (uri: string) => Promise<string>;
  readBytes: (uri: string) => Promise<Uint8Array>;
  /** Either the whole picture is changed, or it stays as it was. */
  writeBytes: (uri: string, bytes: Uint8Array) => Promise<void>;
  remove: (uri: string) => Promise<void>;
  /** Removes what was taken in before that time, unless its name is still in use. */
  prune: (before: number, isUsed: (name: string) => boolean) => Promise<void>;
  /** What a request takes as its body to send the file as it is. */
  requestBody: (uri: string) => Promise<unknown>;
};
