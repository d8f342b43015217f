export type PhotoLibrary = {
  /** Saves a copy to the device's photo library. */
  save: (uri: string) => Promise<void>;
};
