/** A GPS fix: one measured position. */
export type Fix = {
  coords: {
    latitude: number;
    longitude: number;
    /** Metres. */
    accuracy: number | null;
    altitude: number | null;
    heading: number | null;
    speed: number | null;
  };
  /** Milliseconds since the epoch. */
  timestamp: number;
  /** Whether the position comes from a mock location app. */
  mock: boolean;
};

export type FixOptions = {
  timeoutMs: number;
  /** Maximum age of a cached fix, in milliseconds. */
  maximumAge: number;
  /** Accuracy that a cached fix must have, in metres. */
  desiredAccuracy: number;
  /** Accepts an accuracy of a few hundred metres, which is faster. */
  isLowAccuracy?: boolean;
};

export type Location = {
  /** Whether location services are on, regardless of the app's permission. */
  isEnabled: () => Promise<boolean>;
  requestPermission: () => Promise<void>;
  /** Always settles within the timeout. Rejects with a `FixError`. */
  getFix: (options: FixOptions) => Promise<Fix>;
};
