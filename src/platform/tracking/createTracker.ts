import { distanceBetween } from '@/lib/distance';
import { storedValue } from '@/lib/storedValue';
import { type Fix } from '@/platform/location/location.types';
import { fastStore } from '@/platform/storage/fastStore';
import {
  type HeadlessEvent,
  type PositionSource,
  type Rationale,
  type Tracker,
  type TrackerEvents,
} from '@/platform/tracking/tracker.types';
import { changeAccount, currentAccount, leaveAccount } from './accounts';
import * as fences from './geofences';
import { createPace } from './pace';
import { enqueue, upload } from './uploads';

const EXTRAS = 'TRACKER_EXTRAS';

/** Minimum distance between recorded positions. */
const DISTANCE_FILTER_KM = 0.02;

type Listeners = {
  [Name in keyof TrackerEvents]: Set<(event: TrackerEvents[Name]) => Promise<void> | void>;
};

/** The platform-independent part of the tracker. */
export function createTracker(source: PositionSource): Tracker {
  const listeners: Listeners = {
    location: new Set(),
    heartbeat: new Set(),
    geofence: new Set(),
    http: new Set(),
  };
  let onHeadless: (event: HeadlessEvent) => Promise<void> | void = () => {};
  let rationale: Rationale | undefined;
  let lastRecorded: Fix | undefined;

  const watchGeofences = () => source.watchGeofences(fences.watchedGeofences());

  const pace = createPace({
    isAvailable: source.isAvailable,
    changePace: (isMoving) => source.changePace(isMoving, rationale),
    onReturn: watchGeofences,
  });

  async function emit<Name extends keyof TrackerEvents>(name: Name, event: TrackerEvents[Name]) {
    await Promise.all(Array.from(listeners[name], (listener) => listener(event)));
  }

  const sync = () => upload((response) => void emit('http', response));

  async function onPosition(fix: Fix, checksGeofences: boolean) {
    const isMoving = await pace.onFix(fix);
    await emit('heartbeat', undefined);
    if (checksGeofences) {
      for (const fence of fences.watchedGeofences()) {
        const isInside = fences.isWithin(fence, fix);
        if (isInside !== undefined) await onGeofence(fence.identifier, isInside, fix);
      }
    }
    const isNear = (last: Fix) => distanceBetween(last.coords, fix.coords) < DISTANCE_FILTER_KM;
    if (lastRecorded && (!isMoving || isNear(lastRecorded))) return;
    lastRecorded = fix;
    const hasSession = listeners.location.size > 0;
    await Promise.all([
      record(fix),
      hasSession ? emit('location', fix) : onHeadless({ name: 'location', params: fix }),
    ]);
    // Android delivers each fix as a job that lasts until this resolves, and allows such jobs only
    // 30 minutes a day. Only a headless process has to wait, as it may be killed after the job.
    if (hasSession) sync().catch(() => {});
    else await sync();
  }

  async function record(fix: Fix) {
    const account = currentAccount();
    if (!account) return;
    const extras = storedValue<object>(fastStore.getString(EXTRAS)) ?? {};
    await enqueue({ worker: account.worker, position: { ...fix, extras } });
  }

  async function onGeofence(identifier: string, isInside: boolean, fix?: Fix) {
    const action = fences.changeOf(identifier, isInside);
    if (!action) return;
    await pace.onMovement();
    const event = { identifier, action, location: fix ?? lastRecorded };
    if (listeners.geofence.size) await emit('geofence', event);
    else await onHeadless({ name: 'geofence', params: event });
  }

  return {
    defineTasks: (handler) => {
      onHeadless = handler;
      source.define({ position: onPosition, fence: onGeofence, interruption: pace.interrupt });
    },
    ready: async ({ rationale: reason, ...account }) => {
      rationale = reason;
      changeAccount(account);
      // Retries, with the new token, uploads that an expired one held up.
      sync().catch(() => {});
      const enabled = await source.isRunning();
      // Also restores Android's foreground service, which cannot be started from the background.
      if (enabled) await pace.set(true).catch(() => {});
      return { enabled };
    },
    forgetWorker: () => {
      leaveAccount();
      sync().catch(() => {});
    },
    setRationale: (reason) => {
      rationale = reason;
    },
    isEnabled: source.isRunning,
    start: async () => {
      await source.start(rationale);
      await pace.set(true).catch(() => {});
      await watchGeofences();
    },
    stop: async () => {
      lastRecorded = undefined;
      await pace.stop(source.stop);
    },
    changePace: pace.set,
    setExtras: (extras) => fastStore.set(EXTRAS, JSON.stringify(extras)),
    addGeofence: (fence) => {
      fences.addGeofence(fence);
      return watchGeofences();
    },
    hasGeofence: (identifier) =>
      fences.watchedGeofences().some((fence) => fence.identifier === identifier),
    removeGeofence: (identifier) => {
      fences.removeGeofence(identifier);
      return watchGeofences();
    },
    removeGeofences: () => {
      fences.removeGeofences();
      return watchGeofences();
    },
    sync,
    on: (name, listener) => {
      listeners[name].add(listener);
      return () => listeners[name].delete(listener);
    },
  };
}
