import { tracker } from '@/platform/tracking/tracker';
import { type HeadlessEvent } from '@/platform/tracking/tracker.types';
import { onGeofenceContext } from '@/services/fences/geofenceContext';

/** What the tracker reports while the app is closed. The system waits for it before it sleeps again. */
export async function headlessTask(event: HeadlessEvent): Promise<void> {
  if (event.name === 'geofence') await onGeofenceContext(event.params);
  else await tracker.sync();
}
