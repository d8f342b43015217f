import { type CheckinRecord } from '@/model/Checkin';
import { k } from '@/services/config';
import { kvstorage, storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';

// The locally stored check-in. The control tower requests are in `presence.ts`.

const { CHECKIN_RECORD, LAST_CHECKIN_RECORD, CHECKIN_ID, SUPERVISE_STORE, USER_ID } = k.storageKeys;
const { IS_USER_CHECKED_IN, SHOW_CROSS_CHECKIN, USER_IN_GEOFENCE } = k.storageKeys;

/** The current check-in, or `{}`. */
export const getCheckin = async (): Promise<CheckinRecord> =>
  (await readJson<CheckinRecord>(CHECKIN_RECORD)) ?? {};

/** Identifies a check-in in control tower requests. */
export type CheckinParams = ({ clusterId: unknown } | { storeId: unknown }) & {
  userId: string | null | undefined;
};

export const getCheckinParams = ({ store, cluster, userId }: CheckinRecord): CheckinParams =>
  cluster ? { clusterId: store?.clusterId, userId } : { storeId: store?.id, userId };

/** Survives check-out and logout, so a previous user's record is filtered out. */
export async function getLastCheckin(): Promise<CheckinRecord> {
  const record = (await readJson<CheckinRecord>(LAST_CHECKIN_RECORD)) ?? {};
  const userId = await storage.get(USER_ID);
  const isOwn = !userId || !record.userId || String(record.userId) === userId;
  return isOwn ? record : {};
}

export async function updateCheckinRecords(record: CheckinRecord): Promise<void> {
  const text = JSON.stringify(record);
  await storage.set(CHECKIN_RECORD, text);
  await storage.set(LAST_CHECKIN_RECORD, text);
}

/** Clears the current check-in, but keeps the one that `getLastCheckin` reads. */
export async function clearCheckin(): Promise<void> {
  await storage.removeItem(CHECKIN_RECORD);
  await storage.set(CHECKIN_ID, '');
  await storage.removeItem(USER_IN_GEOFENCE);
  kvstorage.delete(k.storageKeys.CHECKOUT_TRIED_AT);
  kvstorage.delete(k.storageKeys.PRESENCE_REPORT);
  await removeUserCheckedIn();
}

/** Supervisors see their stores' tasks and assign them to other workers. */
export async function isSupervisorAt(storeId: number): Promise<boolean> {
  const stores = await readJson<unknown[]>(SUPERVISE_STORE);
  return Array.isArray(stores) && stores.some((id) => Number(id) === storeId);
}

const readFlag = async (key: string) => (await readJson<boolean>(key)) ?? false;

const writeFlag = async (key: string, value: unknown) => {
  await storage.set(key, JSON.stringify(value || false));
};

export const isUserCheckedIn = () => readFlag(IS_USER_CHECKED_IN);
export const setUserCheckedIn = (value?: unknown) => writeFlag(IS_USER_CHECKED_IN, value);

/** Whether the store's task list requires a check-in first. */
export const showCrossCheckin = () => readFlag(SHOW_CROSS_CHECKIN);
export const setShowCrossCheckin = (value?: unknown) => writeFlag(SHOW_CROSS_CHECKIN, value);

export async function removeUserCheckedIn(): Promise<void> {
  await storage.removeItem(IS_USER_CHECKED_IN);
  await storage.removeItem(SHOW_CROSS_CHECKIN);
}
