/** Tells which advertisement or invitation an installation came from. */
export type Attribution = {
  start: (options: { key: string; iosAppId: string }) => void;
  identify: (userId: string) => void;
};
