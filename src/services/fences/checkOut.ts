import { pause } from '@/lib/pause';
import { strings } from '@/locales';
import { type CheckinRecord } from '@/model/Checkin';
import { restartApp } from '@/platform/lifecycle/restart';
import { tracker } from '@/platform/tracking/tracker';
import { postRequestApiClient } from '@/services/api/clients';
import { isConclusiveRefusal } from '@/services/api/result';
import { clearCheckin, getCheckinParams, getLastCheckin } from '@/services/checkin/checkin';
import { k } from '@/services/config';
import { isWorkOpen } from '@/services/navigation/taskStack';
import { kvstorage } from '@/services/storage/storage';

const IDLE_CHECK_MS = 1000;

type CheckOutType = 'manual' | 'auto';

/** Stops tracking and removes all geofences. Every step runs even if an earlier one fails. */
export async function stopBGLocationContext(): Promise<void> {
  const steps = [() => tracker.changePace(false), tracker.removeGeofences, tracker.stop];
  for (const step of steps) await step().catch(() => {});
}

/** Returns the error, if the control tower did not accept the check-out. */
export async function postCheckOut(record: CheckinRecord, type: CheckOutType) {
  const { error } = await postRequestApiClient(k.api.CONTROL_TOWER_CHECKOUT, {
    ...getCheckinParams(record),
    type,
    location: record.location,
    locale: strings.language,
  });
  return error;
}

/**
 * Checks the worker out of the last store. If the request fails the worker is still checked in, so
 * the record, the geofences and tracking are left as they are.
 */
export async function checkOutContext(
  type: CheckOutType = 'manual',
  restart = true,
): Promise<boolean> {
  const record = await getLastCheckin();
  if (!record.store) {
    await stopBGLocationContext();
    return false;
  }
  const error = await postCheckOut(record, type);
  // Repeating it would not help.
  if (error && isConclusiveRefusal(error)) kvstorage.delete(k.storageKeys.CHECKOUT_TRIED_AT);
  if (error) return false;
  await stopBGLocationContext();
  await clearCheckin();
  if (restart) restartApp();
  return true;
}

/** Restarts the app, whose screens still show the check-in, once there is no work to lose. */
export async function restartWhenIdle(): Promise<void> {
  while (isWorkOpen()) await pause(IDLE_CHECK_MS);
  restartApp();
}
