import { fastStore } from '@/platform/fastStore';
import { type Fix } from '@/platform/location.types';
import { browserFix } from './location.web';
import { type PositionSource } from '@/platform/tracker.types';
import { createTracker } from '@/platform/tracking/createTracker';

/** A page that is loaded again goes on tracking, as a phone does after a restart. */
const RUNNING = 'TRACKER_RUNNING';

let report: Parameters<PositionSource['define']>[0] | undefined;
let watch: number | undefined;
let last: Fix | undefined;

const isRunning = () => fastStore.getBoolean(RUNNING) === true;

function tell(fix: Fix) {
  last = fix;
  report?.position(fix, true).catch((error: unknown) => console.warn('Position lost', error));
}

function startWatch() {
  watch ??= navigator.geolocation?.watchPosition(
    (position) => tell(browserFix(position)),
    () => {},
    { enableHighAccuracy: true },
  );
}

const source: PositionSource = {
  define: (reporters) => {
    report = reporters;
    if (isRunning()) startWatch();
  },
  isRunning: async () => isRunning(),
  start: async () => {
    fastStore.set(RUNNING, true);
    startWatch();
  },
  stop: async () => {
    fastStore.delete(RUNNING);
    if (watch !== undefined) navigator.geolocation.clearWatch(watch);
    watch = undefined;
    last = undefined;
  },
  changePace: async () => {},
  // Like a phone, the browser says at once where the worker stands to a new fence.
  watchFences: async () => {
    if (last) tell(last);
  },
};

export const tracker = createTracker(source);
