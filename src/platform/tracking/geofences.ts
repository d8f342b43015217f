import { distanceBetween } from '@/lib/distance';
import { storedValue } from '@/lib/storedValue';
import { type Fix } from '@/platform/location/location.types';
import { fastStore } from '@/platform/storage/fastStore';
import { type Geofence, type GeofenceEvent } from '@/platform/tracking/tracker.types';

/**
 * `isInside` is unknown until the first report. `wasInside` is what was known of the same geofence
 * before it was added again.
 */
type WatchedGeofence = Geofence & { isInside?: boolean; wasInside?: boolean };

const KEY = 'TRACKER_FENCES';

const save = (fences: readonly WatchedGeofence[]) => fastStore.set(KEY, JSON.stringify(fences));

export const watchedGeofences = (): WatchedGeofence[] =>
  storedValue<WatchedGeofence[]>(fastStore.getString(KEY)) ?? [];

export function addGeofence(fence: Geofence): void {
  const fences = watchedGeofences();
  const old = fences.find(({ identifier }) => identifier === fence.identifier);
  const isSame =
    old?.latitude === fence.latitude &&
    old.longitude === fence.longitude &&
    old.radius === fence.radius;
  const wasInside = isSame ? (old.isInside ?? old.wasInside) : undefined;
  save([...fences.filter((other) => other !== old), { ...fence, wasInside }]);
}

export function removeGeofence(identifier: string): void {
  save(watchedGeofences().filter((fence) => fence.identifier !== identifier));
}

export const removeGeofences = (): void => fastStore.delete(KEY);

/**
 * The OS repeats every geofence's state on each registration, so only changes are reported.
 * Starting outside is not an exit: a worker may check in far from the store.
 */
export function changeOf(
  identifier: string,
  isInside: boolean,
): GeofenceEvent['action'] | undefined {
  const fences = watchedGeofences();
  const fence = fences.find((candidate) => candidate.identifier === identifier);
  if (!fence || fence.isInside === isInside) return undefined;
  const isTransition = isInside || fence.isInside !== undefined || fence.wasInside === true;
  save(fences.map((other) => (other === fence ? { ...fence, isInside } : other)));
  if (!isTransition) return undefined;
  return isInside ? 'ENTER' : 'EXIT';
}

/** Undefined if the fix is too inaccurate to be sure that it is outside. */
export function isWithin(fence: Geofence, { coords }: Fix): boolean | undefined {
  const metres = distanceBetween(fence, coords) * 1000;
  if (metres <= fence.radius) return true;
  return metres > fence.radius + (coords.accuracy ?? 0) ? false : undefined;
}
