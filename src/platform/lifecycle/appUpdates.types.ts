export type UpdateStatus =
  | 'checking'
  | 'alreadySyncing'
  | 'downloading'
  | 'awaitingUser'
  | 'installing'
  | 'upToDate'
  | 'ignored'
  | 'installed'
  | 'failed';

export type UpdateListeners = {
  onStatus: (status: UpdateStatus) => void;
  /** From 0 to 1. */
  onProgress: (fraction: number) => void;
  /** Asked once the update is downloaded. If not, the update waits until the app next starts. */
  mayRestart: () => boolean;
};

/** Over-the-air updates of the JS bundle. */
export type AppUpdates = {
  /** Downloads the latest update, if there is one, and restarts the app with it. Never rejects. */
  sync: (listeners: UpdateListeners) => Promise<void>;
  /** Identifies the running update. Empty for the bundle that the app was built with. */
  runningLabel: () => string;
};
