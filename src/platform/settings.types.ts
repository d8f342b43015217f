/** The settings that a build supplies; `app.config.ts` says where each comes from. */
export type Settings = {
  /** A development build: the gallery, the store's handle, the storage inspector. */
  devTools: boolean;
  /** Address of the backend, with no path. Empty in the browser: the page's own origin. */
  backendUrl: string;
};
