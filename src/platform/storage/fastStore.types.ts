/** A synchronous key-value store for small values, such as the token and the language. */
export type FastStore = {
  getString: (key: string) => string | undefined;
  getNumber: (key: string) => number | undefined;
  getBoolean: (key: string) => boolean | undefined;
  set: (key: string, value: string | number | boolean) => void;
  delete: (key: string) => void;
};
