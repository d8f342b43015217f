import { fastStore } from '@/platform/storage/fastStore';
import { createTracker } from '@/platform/tracking/createTracker';
import { type Fix } from '../location/location.types';
import { browserFix } from '../location/location.web';
import { watchedPosition } from '../location/watchedPosition.web';
import { type PositionSource } from './tracker.types';

/** Persisted, so that tracking resumes after a page reload as it does after a reboot. */
const RUNNING = 'TRACKER_RUNNING';

let report: Parameters<PositionSource['define']>[0] | undefined;
let unsubscribe: (() => void) | undefined;
let last: Fix | undefined;

const isRunning = () => fastStore.getBoolean(RUNNING) === true;

function reportFix(fix: Fix) {
  last = fix;
  report?.position(fix, true).catch((error: unknown) => console.warn('Position lost', error));
}

function startWatch() {
  unsubscribe ??= watchedPosition.follow((position) => reportFix(browserFix(position)));
}

const source: PositionSource = {
  define: (reporters) => {
    report = reporters;
    if (isRunning()) startWatch();
  },
  isRunning: async () => isRunning(),
  isAvailable: async () => true,
  start: async () => {
    fastStore.set(RUNNING, true);
    startWatch();
  },
  stop: async () => {
    fastStore.delete(RUNNING);
    unsubscribe?.();
    unsubscribe = undefined;
    last = undefined;
  },
  changePace: async () => {},
  // Like a phone, reports the initial state of a new geofence immediately.
  watchGeofences: async () => {
    if (last) reportFix(last);
  },
};

export const tracker = createTracker(source);
