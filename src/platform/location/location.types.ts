/** One position as the device measured it. */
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
  /** The position comes from an app that simulates one. */
  mock: boolean;
};

export type FixOptions = {
  timeoutMs: number;
  /** Milliseconds: a fix that is not older will do. */
  maximumAge: number;
  /** Metres: an older fix must be at least this good. */
  desiredAccuracy: number;
  /** A position to some hundred metres will do, and comes sooner. */
  isLowAccuracy?: boolean;
};

export type Location = {
  /** Whether the device finds positions at all; the app's permission is another matter. */
  isEnabled: () => Promise<boolean>;
  requestPermission: () => Promise<void>;
  /** Ends within the time-out, whatever the device does. Fails with a `FixError`. */
  getFix: (options: FixOptions) => Promise<Fix>;
};
