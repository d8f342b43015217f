import { fastStore } from '@/platform/storage/fastStore';
import { createTracker } from '@/platform/tracking/createTracker';
import { type Fix } from '../location/location.types';
import { browserFix } from '../location/location.web';
import { watchedPosition } from '../location/watchedPosition.web';
import { type PositionSource } from './tracker.types';

/** A page that is loaded again goes on tracking, as a phone does after a restart. */
const RUNNING = 'TRACKER_RUNNING';

let report: Parameters<PositionSource['define']>[0] | undefined;
let endWatch: (() => void) | undefined;
let last: Fix | undefined;

const isRunning = () => fastStore.getBoolean(RUNNING) === true;

function tell(fix: Fix) {
  last = fix;
  report?.position(fix, true).catch((error: unknown) => console.warn('Position lost', error));
}

function startWatch() {
  endWatch ??= watchedPosition.follow((position) => tell(browserFix(position)));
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
    endWatch?.();
    endWatch = undefined;
    last = undefined;
  },
  changePace: async () => {},
  // Like a phone, the browser says at once where the worker stands to a new fence.
  watchGeofences: async () => {
    if (last) tell(last);
  },
};

export const tracker = createTracker(source);
