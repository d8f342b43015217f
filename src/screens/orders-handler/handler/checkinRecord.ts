import { type CheckinRecord } from '@/model/Checkin';
import { push } from '@/platform/vendors/push';
import { type ApiError } from '@/services/api/clients';
import { getCheckin } from '@/services/checkin/checkin';
import { requestCheckinInfo, getCheckinId } from '@/services/checkin/presence';
import { k } from '@/services/config';
import { refusalOf } from '@/services/quests/refusals';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';

const { CHECKIN_ID, USER_IN_ORDER_HANDLER } = k.storageKeys;

/** Fetches and stores the control tower's check-in id, which submissions include. */
export async function storeCheckinId(userTypeId: number): Promise<string | number> {
  const record = await getCheckin();
  const id = record.store ? await getCheckinId(record, userTypeId) : '';
  if (id) await storage.set(CHECKIN_ID, JSON.stringify(id));
  return id;
}

export const knownCheckinId = async (userTypeId: number): Promise<string | number> =>
  (await readJson<string | number>(CHECKIN_ID)) || storeCheckinId(userTypeId);

/** Only a 404 counts: a network error says nothing about the check-in. */
export async function isEndedByServer(record: CheckinRecord, userType: number): Promise<boolean> {
  const { error } = await requestCheckinInfo(record, userType);
  return error?.statusCode === 404;
}

/** Whether a check-in that failed with `error` went through, and only its response was lost. */
export async function isCheckedInDespite(
  error: ApiError,
  record: CheckinRecord,
  userType: number,
): Promise<boolean> {
  if (refusalOf(error).kind !== 'unanswered') return false;
  return !(await requestCheckinInfo(record, userType)).error;
}

export const saveOrderHandlerFlag = (isOn: boolean): void =>
  push.sendTags({ [USER_IN_ORDER_HANDLER]: isOn ? '1' : '0' });
