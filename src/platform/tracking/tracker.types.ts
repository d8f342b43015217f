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
  /** The position that told, as far as the device says. */
  location: Fix | undefined;
};

/** What the server answered to one position; status 0 when nothing came back. */
export type UploadResponse = { status: number; responseText: string };

export type TrackerEvents = { location: Fix; geofence: GeofenceEvent; http: UploadResponse };

/** What happens while no part of the interface listens, such as after the app was closed. */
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
  /** Whose token it is: a new one of the same worker also carries what waits under the old. */
  worker: string;
  /** Why the app wants to know positions all the time, said before the system asks. */
  rationale: Rationale;
};

/**
 * Records the worker's way, uploads it and watches fences. It goes on after the app is closed and
 * after the phone restarts, until it is stopped.
 */
export type Tracker = {
  /** To be called at every start of the script, or the system drops what it wants to hand over. */
  defineTasks: (onHeadless: (event: HeadlessEvent) => Promise<void> | void) => void;
  /** Takes over the options and says whether the tracker runs. */
  ready: (options: TrackerOptions) => Promise<{ enabled: boolean }>;
  /** The worker leaves: the token goes with the last position that waits for it. */
  forgetWorker: () => void;
  setRationale: (rationale: Rationale) => void;
  isEnabled: () => Promise<boolean>;
  start: () => Promise<void>;
  stop: () => Promise<void>;
  /** Moving costs battery; standing still, the device looks less closely. */
  changePace: (isMoving: boolean) => Promise<void>;
  /** Goes along with every position from now on. */
  setExtras: (extras: object) => void;
  /** A fence of the same identifier is replaced. */
  addGeofence: (fence: Geofence) => Promise<void>;
  removeGeofence: (identifier: string) => Promise<void>;
  removeGeofences: () => Promise<void>;
  /** Uploads what waits. */
  sync: () => Promise<void>;
  on: <Name extends keyof TrackerEvents>(
    name: Name,
    listener: (event: TrackerEvents[Name]) => Promise<void> | void,
  ) => () => void;
};

/** What each target does in its own way. */
export type PositionSource = {
  define: (report: {
    /** `tellsFences`: the system does not watch the fences, so the position has to tell. */
    position: (fix: Fix, tellsFences: boolean) => Promise<void>;
    fence: (identifier: string, isInside: boolean, fix?: Fix) => Promise<void>;
  }) => void;
  isRunning: () => Promise<boolean>;
  start: (rationale: Rationale | undefined) => Promise<void>;
  stop: () => Promise<void>;
  changePace: (isMoving: boolean, rationale: Rationale | undefined) => Promise<void>;
  watchGeofences: (fences: readonly Geofence[]) => Promise<void>;
};
