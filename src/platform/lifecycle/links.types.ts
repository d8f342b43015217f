export type Links = {
  /** Hands a link to the system; links of the app's own scheme come back through `watch`. */
  open: (url: string) => Promise<void>;
  canOpen: (url: string) => Promise<boolean>;
  openSettings: () => Promise<void>;
  /** The link that started the app. */
  initial: () => Promise<string | null>;
  /** Links that arrive while the app runs. The answer ends the subscription. */
  watch: (listener: (event: { url: string }) => void) => () => void;
};
