/** Files that the app made, such as photos, by the address that the camera gave them. */
export type Files = {
  readBytes: (uri: string) => Promise<Uint8Array>;
  writeBytes: (uri: string, bytes: Uint8Array) => Promise<void>;
  remove: (uri: string) => Promise<void>;
  /** What a request takes as its body to send the file as it is. */
  requestBody: (uri: string) => Promise<unknown>;
};
