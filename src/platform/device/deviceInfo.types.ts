export type DeviceInfo = {
  brand: string;
  systemVersion: string;
  /** Stable for as long as the app is installed. */
  deviceId: () => Promise<string>;
};
