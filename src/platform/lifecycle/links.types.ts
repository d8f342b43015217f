export type Links = {
  /** Opens a URL. Links with the app's own scheme come back through `watch`. */
  open: (url: string) => Promise<void>;
  /** A browser blocks a new window unless it opens right after a press. */
  opensOnlyAfterPress: boolean;
  canOpen: (url: string) => Promise<boolean>;
  /** A page cannot open the browser's settings, so on the web this shows the hint instead. */
  openSettings: (browserHint: string) => Promise<void>;
  /** The link that launched the app. */
  initial: () => Promise<string | null>;
  /** Subscribes to links that arrive while the app runs. Returns an unsubscribe function. */
  watch: (listener: (event: { url: string }) => void) => () => void;
};
