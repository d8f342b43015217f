import { type CheckinRecord } from '@/model/Checkin';
import { strings } from '@/locales';
import { restartApp } from '@/platform/restart';
import { tracker } from '@/platform/tracker';
import { postRequestApiClient } from '@/services/api/clients';
import { k } from '@/services/config';
import { removeUserCheckedIn } from '@/services/presence';
import { storage } from '@/services/storage';
import { readJson } from '@/services/storedJson';

export type CheckOutType = 'manual' | 'auto';

/** Ends tracking with all its fences. Each step is tried, whatever became of the one before. */
export async function stopBGLocationContext(): Promise<void> {
  const steps = [() => tracker.changePace(false), tracker.removeFences, tracker.stop];
  for (const step of steps) await step().catch(() => {});
}

/** Tells the control tower; answers whether it agreed. */
export async function postCheckOut(record: CheckinRecord, type: CheckOutType): Promise<boolean> {
  const { store, cluster, userId, location } = record;
  const place = cluster ? { clusterId: store?.clusterId } : { storeId: store?.id };
  const body = { userId, type, location, locale: strings.language, ...place };
  const { error } = await postRequestApiClient(k.api.CONTROL_TOWER_CHECKOUT, body);
  return !error;
}

/** What the phone remembers of the check-in that has ended. The last record of all stays. */
export async function forgetCheckin(): Promise<void> {
  await storage.removeItem(k.storageKeys.CHECKIN_RECORD);
  await storage.set(k.storageKeys.CHECKIN_ID, '');
  await removeUserCheckedIn();
}

/** Outlives check-out and logout, so it may be that of somebody who used the phone before. */
export async function lastCheckin(): Promise<CheckinRecord> {
  const record = (await readJson<CheckinRecord>(k.storageKeys.LAST_CHECKIN_RECORD)) ?? {};
  const userId = await storage.get(k.storageKeys.USER_ID);
  const isOwn = !userId || !record.userId || String(record.userId) === userId;
  return isOwn ? record : {};
}

/**
 * Checks the worker out of the last store. Until the control tower agrees, the worker is still
 * checked in: the record, the fences and tracking stay as they are.
 */
export async function checkOutContext(
  type: CheckOutType = 'manual',
  restart = true,
): Promise<boolean> {
  const record = await lastCheckin();
  if (!record.store) {
    await stopBGLocationContext();
    return false;
  }
  if (!(await postCheckOut(record, type))) return false;
  await stopBGLocationContext();
  await forgetCheckin();
  if (restart) restartApp();
  return true;
}
