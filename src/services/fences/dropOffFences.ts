/*
 * Adds and removes the geofences around an order's drop-off point. Each order has up to two, a
 * near one and a wider one, whose identifiers are a prefix plus the order's id.
 * `classifyFenceEvent` splits them again, so both sides must use the same prefixes.
 */
import { type Quest } from '@/model/Quest';
import { type GeofenceSettings } from '@/model/TaskSettings';
import { tracker } from '@/platform/tracking/tracker';
import { isStoredAsCancelled } from '@/services/batch/workLeft';
import { k } from '@/services/config';
import { type SessionFunctions } from '@/services/session';
import { readRecord } from '@/store/readRecord';

export const geofenceSettingsOf = (order: Quest): GeofenceSettings =>
  order.meta?.brand?.geofenceSettings || {};

/** Starts monitoring the drop-off and its surroundings, if the brand uses geofences. */
export function addDropOffFences(order: Quest, addGeoFence: SessionFunctions['addGeoFence']): void {
  const { isEnabled, radius, nearGeofenceRadius } = geofenceSettingsOf(order);
  const record = readRecord(order.id);
  // The worker may have corrected the address before taking the order along.
  const center =
    record?.addressSuggested.dropOffLocation ?? order.pickingAndDelivery?.dropOffLocation;
  if (!isEnabled || !radius || radius < 0 || !center) return;
  if (isStoredAsCancelled(order, record)) return;
  addGeoFence(k.PREFIX_GEOFENCE + order.id, center, radius);
  // The wider geofence is optional, and is only added along with the main one.
  if (nearGeofenceRadius && nearGeofenceRadius > 0) {
    addGeoFence(k.PREFIX_NEARGEOFENCE + order.id, center, nearGeofenceRadius);
  }
}

export async function removeDropOffFences(questId: string): Promise<void> {
  for (const prefix of [k.PREFIX_GEOFENCE, k.PREFIX_NEARGEOFENCE]) {
    // Caught per geofence, so that a failure on the first doesn't leave the second in place.
    await tracker.removeGeofence(prefix + questId).catch(() => {});
  }
}
