export type DeviceInfo = {
  /** The maker's brand. */
  brand: string;
  systemVersion: string;
  /** Stays the same as long as the app is installed. */
  deviceId: () => Promise<string>;
};
