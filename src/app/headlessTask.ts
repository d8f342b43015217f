import { tracker } from '@/platform/tracking/tracker';
import { type HeadlessEvent } from '@/platform/tracking/tracker.types';
import { repeatLostReport } from '@/services/checkin/presence';
import { onGeofenceContext, repeatCheckOut } from '@/services/fences/geofenceContext';
import { stopIfLoggedInElsewhere } from '@/services/fences/otherLogin';

/**
 * Handles tracker events if the OS started the app for them, until the worker opens it. The OS stays
 * awake until this resolves.
 */
export async function headlessTask(event: HeadlessEvent): Promise<void> {
  if (event.name === 'geofence') return onGeofenceContext(event.params);
  if (await stopIfLoggedInElsewhere()) return;
  await repeatCheckOut();
  await Promise.all([repeatLostReport(), tracker.sync()]);
}
