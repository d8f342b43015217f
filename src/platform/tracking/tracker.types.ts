import { type Fix } from '../location/location.types';

export type Geofence = {
  identifier: string;
  latitude: number;
  longitude: number;
  /** Metres. */
  radius: number;
};

export type GeofenceEvent = {
  identifier: string;
  action: 'ENTER' | 'EXIT';
  /** The fix that triggered the event, if known. */
  location: Fix | undefined;
};

/** The response to one position upload. Status 0 means that there was none. */
export type UploadResponse = { status: number; responseText: string };

export type TrackerEvents = {
  location: Fix;
  /** Every fix, recorded or not: a clock that keeps ticking while Android pauses timers. */
  heartbeat: undefined;
  geofence: GeofenceEvent;
  http: UploadResponse;
};

/** An event delivered while no listener is subscribed: the OS started the app only for the event. */
export type HeadlessEvent =
  { name: 'location'; params: Fix } | { name: 'geofence'; params: GeofenceEvent };

export type Rationale = {
  title: string;
  message: string;
  positiveAction: string;
  negativeAction: string;
};

export type TrackerOptions = {
  /** Where positions are posted, one request each. */
  url: string;
  token: string;
  /** The token's owner. A new token for the same worker is also used for their queued positions. */
  worker: string;
  /** Shown before the OS asks for the background location permission. */
  rationale: Rationale;
};

/**
 * Records and uploads GPS positions, and monitors geofences. Keeps running after the app is closed
 * and after a reboot, until it is stopped.
 */
export type Tracker = {
  /** Must be called on every JS start, or the OS drops background events. */
  defineTasks: (onHeadless: (event: HeadlessEvent) => Promise<void> | void) => void;
  /** Applies the options, and resolves to whether the tracker is running. */
  ready: (options: TrackerOptions) => Promise<{ enabled: boolean }>;
  /** On logout. The worker's token is kept until their queued positions are uploaded. */
  forgetWorker: () => void;
  setRationale: (rationale: Rationale) => void;
  isEnabled: () => Promise<boolean>;
  start: () => Promise<void>;
  stop: () => Promise<void>;
  /** Switches between high accuracy and low power now. Movement and rest also do so. */
  changePace: (isMoving: boolean) => Promise<void>;
  /** Attached to every position recorded from now on. */
  setExtras: (extras: object) => void;
  /** Replaces any geofence with the same identifier. */
  addGeofence: (fence: Geofence) => Promise<void>;
  hasGeofence: (identifier: string) => boolean;
  removeGeofence: (identifier: string) => Promise<void>;
  removeGeofences: () => Promise<void>;
  /** Uploads the queued positions. */
  sync: () => Promise<void>;
  on: <Name extends keyof TrackerEvents>(
    name: Name,
    listener: (event: TrackerEvents[Name]) => Promise<void> | void,
  ) => () => void;
};

/** The platform-specific part of the tracker. */
export type PositionSource = {
  define: (report: {
    /** `checksGeofences`: the OS is not monitoring geofences, so check them against this fix. */
    position: (fix: Fix, checksGeofences: boolean) => Promise<void>;
    fence: (identifier: string, isInside: boolean, fix?: Fix) => Promise<void>;
    /** The OS has dropped the geofences. */
    interruption: () => void;
  }) => void;
  isRunning: () => Promise<boolean>;
  /** Whether location services are on, and the app may use them. */
  isAvailable: () => Promise<boolean>;
  start: (rationale: Rationale | undefined) => Promise<void>;
  stop: () => Promise<void>;
  changePace: (isMoving: boolean, rationale: Rationale | undefined) => Promise<void>;
  watchGeofences: (fences: readonly Geofence[]) => Promise<void>;
};
