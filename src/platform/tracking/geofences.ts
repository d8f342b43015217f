import { distanceBetween } from '@/lib/distance';
import { storedValue } from '@/lib/storedValue';
import { type Fix } from '@/platform/location/location.types';
import { fastStore } from '@/platform/storage/fastStore';
import { type Geofence, type GeofenceEvent } from '@/platform/tracking/tracker.types';

/** `isInside` is unknown until the first report. */
type WatchedFence = Geofence & { isInside?: boolean };

const KEY = 'TRACKER_FENCES';

const save = (fences: readonly WatchedFence[]) => fastStore.set(KEY, JSON.stringify(fences));

export const watchedGeofences = (): WatchedFence[] =>
  storedValue<WatchedFence[]>(fastStore.getString(KEY)) ?? [];

export function addGeofence(fence: Geofence): void {
  save([...watchedGeofences().filter(({ identifier }) => identifier !== fence.identifier), fence]);
}

export function removeGeofence(identifier: string): void {
  save(watchedGeofences().filter((fence) => fence.identifier !== identifier));
}

export const removeGeofences = (): void => fastStore.delete(KEY);

/**
 * Systems repeat the state of every fence at each registration. Only a change is news, and being
 * outside from the start is none: a worker may check in well away from the store.
 */
export function changeOf(
  identifier: string,
  isInside: boolean,
): GeofenceEvent['action'] | undefined {
  const fences = watchedGeofences();
  const fence = fences.find((candidate) => candidate.identifier === identifier);
  if (!fence || fence.isInside === isInside) return undefined;
  const isNews = isInside || fence.isInside !== undefined;
  save(fences.map((other) => (other === fence ? { ...fence, isInside } : other)));
  if (!isNews) return undefined;
  return isInside ? 'ENTER' : 'EXIT';
}

/** Undefined while the position is too vague to say that the fence was left. */
export function isWithin(fence: Geofence, { coords }: Fix): boolean | undefined {
  const metres = distanceBetween(fence, coords) * 1000;
  if (metres <= fence.radius) return true;
  return metres > fence.radius + (coords.accuracy ?? 0) ? false : undefined;
}
