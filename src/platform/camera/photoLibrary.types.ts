export type PhotoLibrary = {
  /** Puts a copy among the worker's own photos. */
  save: (uri: string) => Promise<void>;
};
