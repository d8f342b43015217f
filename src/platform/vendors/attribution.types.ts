/** Install attribution, through AppsFlyer. */
export type Attribution = {
  start: (options: { key: string; iosAppId: string }) => void;
  identify: (userId: string) => void;
};
