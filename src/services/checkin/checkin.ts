import { type CheckinRecord } from '@/model/Checkin';
import { k } from '@/services/config';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';

// What the phone remembers of a check-in. What the control tower is told of it: `presence.ts`.

const { CHECKIN_RECORD, LAST_CHECKIN_RECORD, CHECKIN_ID, USER_ID } = k.storageKeys;
const { IS_USER_CHECKED_IN, SHOW_CROSS_CHECKIN, USER_IN_GEOFENCE } = k.storageKeys;

/** The check-in that the worker is in; an empty record outside of one. */
export const getCheckin = async (): Promise<CheckinRecord> =>
  (await readJson<CheckinRecord>(CHECKIN_RECORD)) ?? {};

/** Outlives check-out and logout, so it may be that of somebody who used the phone before. */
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

/** Once the check-in has ended, also by one elsewhere. The last record of all stays. */
export async function clearCheckin(): Promise<void> {
  await storage.removeItem(CHECKIN_RECORD);
  await storage.set(CHECKIN_ID, '');
  await storage.removeItem(USER_IN_GEOFENCE);
  await removeUserCheckedIn();
}

const readFlag = async (key: string) => (await readJson<boolean>(key)) ?? false;

const writeFlag = async (key: string, value: unknown) => {
  await storage.set(key, JSON.stringify(value || false));
};

export const isUserCheckedIn = () => readFlag(IS_USER_CHECKED_IN);
export const setUserCheckedIn = (value?: unknown) => writeFlag(IS_USER_CHECKED_IN, value);

/** Whether the store's task list asks for a check-in before anything else. */
export const showCrossCheckin = () => readFlag(SHOW_CROSS_CHECKIN);
export const setShowCrossCheckin = (value?: unknown) => writeFlag(SHOW_CROSS_CHECKIN, value);

export async function removeUserCheckedIn(): Promise<void> {
  await storage.removeItem(IS_USER_CHECKED_IN);
  await storage.removeItem(SHOW_CROSS_CHECKIN);
}
