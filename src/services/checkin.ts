import { type CheckinRecord } from '@/model/Checkin';
import { k } from '@/services/config';
import { readJson } from './storedJson';

/** The check-in that the worker is in; an empty record outside of one. */
export const getCheckin = async (): Promise<CheckinRecord> =>
  (await readJson<CheckinRecord>(k.storageKeys.CHECKIN_RECORD)) ?? {};
