import { type CheckinRecord } from '@/model/Checkin';
import { push } from '@/platform/push';
import { type ApiResult, postRequestApiClient } from '@/services/api/clients';
import { getCheckin } from '@/services/checkin';
import { k } from '@/services/config';
import { getCheckinId, getCheckinParams } from '@/services/presence';
import { storage } from '@/services/storage';
import { readJson } from '@/services/storedJson';

const { CHECKIN_RECORD, LAST_CHECKIN_RECORD, CHECKIN_ID, USER_IN_ORDER_HANDLER } = k.storageKeys;

/** The copy outlives the check-out. */
export async function updateCheckinRecords(record: CheckinRecord): Promise<void> {
  const text = JSON.stringify(record);
  await storage.set(CHECKIN_RECORD, text);
  await storage.set(LAST_CHECKIN_RECORD, text);
}

/** Asks under which number the control tower knows the check-in; submissions carry it. */
export async function storeCheckinId(userTypeId: number): Promise<string | number> {
  const record = await getCheckin();
  const id = record.store ? await getCheckinId(record, userTypeId) : '';
  if (id) await storage.set(CHECKIN_ID, JSON.stringify(id));
  return id;
}

export const knownCheckinId = async (userTypeId: number): Promise<string | number> =>
  (await readJson<string | number>(CHECKIN_ID)) || storeCheckinId(userTypeId);

/** Only a plain "no such check-in" counts: no answer at all says nothing. */
export async function isEndedByServer(record: CheckinRecord, userType: number): Promise<boolean> {
  const params = { ...getCheckinParams(record), userType };
  const { error }: ApiResult = await postRequestApiClient(k.api.CONTROL_TOWER_CHECKIN_INFO, params);
  return error?.statusCode === 404;
}

export const saveOrderHandlerFlag = (isOn: boolean): void =>
  push.sendTags({ [USER_IN_ORDER_HANDLER]: isOn ? '1' : '0' });
