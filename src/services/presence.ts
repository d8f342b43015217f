import { type CheckinRecord } from '@/model/Checkin';
import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { deviceInfo } from '@/platform/deviceInfo';
import { strings } from '@/locales';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { storage } from '@/services/storage';
import { postRequestApiClient, putRequest } from './api/clients';
import { getQuestsByUser } from './api/graphqlApi';
import { getCheckin } from './checkin';
import { readJson } from './storedJson';

/** How requests to the control tower name a check-in. */
export type CheckinParams = ({ clusterId: unknown } | { storeId: unknown }) & {
  userId: string | null | undefined;
};

export const getCheckinParams = ({ store, cluster, userId }: CheckinRecord): CheckinParams =>
  cluster ? { clusterId: store?.clusterId, userId } : { storeId: store?.id, userId };

/** Nothing when the control tower does not answer. */
export async function getCheckinInfo(record: CheckinRecord, userType: number | null | undefined) {
  const { data } = await postRequestApiClient<{ checkinId?: string | number }>(
    k.api.CONTROL_TOWER_CHECKIN_INFO,
    { ...getCheckinParams(record), userType },
  );
  return data ?? undefined;
}

export const getCheckinId = async (record: CheckinRecord, userType: number | null | undefined) =>
  (await getCheckinInfo(record, userType))?.checkinId ?? '';

/** A task starts: its time is noted, and a worker who is checked in gets no other meanwhile. */
export async function updateUserBusy(): Promise<void> {
  await storage.set(k.storageKeys.START_TASK_TIMESTAMP, JSON.stringify(Date.now()));
  const record = await getCheckin();
  if (!record.store) return;
  const params = getCheckinParams(record);
  const { error, traceId } = await postRequestApiClient(k.api.CONTROL_TOWER_USER_BUSY, params);
  if (error) errorTrack(new Error('update-user-busy'), { error, params, traceId });
}

/** A task has ended: the worker is ready for the next, or on the way back to the store. */
export async function updateUserStatus(quest?: Quest): Promise<void> {
  const record = await getCheckin();
  if (!record.store) return;
  const userId = record.userId ?? '';
  const { data: quests, error, traceId } = await getQuestsByUser({ userId }, true);
  if (error) errorTrack(new Error('get-quest-by-user'), { error, userId, traceId });
  if (!quests || quests.some(({ status }) => status === QUEST_STATUS.IN_PROGRESS)) return;

  // Stored as the text "1" by some writers and as the number by others.
  const isInStore = Number(await readJson(k.storageKeys.USER_IN_GEOFENCE)) === 1;
  if (isInStore) {
    await postRequestApiClient(k.api.CONTROL_TOWER_USER_READY, getCheckinParams(record));
  } else if (quest) {
    await reportWayBack(record, quest);
  }
}

async function reportWayBack(record: CheckinRecord, quest: Quest) {
  const maxTimeToReturn = quest.meta?.brand?.maxTimeToReturn;
  const params = { ...getCheckinParams(record), maxTimeToReturn };
  const { error, traceId } = await postRequestApiClient(
    k.api.CONTROL_TOWER_USER_BACK_STORE,
    params,
  );
  if (error) errorTrack(new Error('update-user-back-store'), { error, params, traceId });
}

const readFlag = async (key: string) => (await readJson<boolean>(key)) ?? false;

const writeFlag = async (key: string, value: unknown) => {
  await storage.set(key, JSON.stringify(value || false));
};

const { IS_USER_CHECKED_IN, SHOW_CROSS_CHECKIN } = k.storageKeys;

export const isUserCheckedIn = () => readFlag(IS_USER_CHECKED_IN);
export const setUserCheckedIn = (value?: unknown) => writeFlag(IS_USER_CHECKED_IN, value);

/** Whether the store's task list asks for a check-in before anything else. */
export const showCrossCheckin = () => readFlag(SHOW_CROSS_CHECKIN);
export const setShowCrossCheckin = (value?: unknown) => writeFlag(SHOW_CROSS_CHECKIN, value);

export async function removeUserCheckedIn(): Promise<void> {
  await storage.removeItem(IS_USER_CHECKED_IN);
  await storage.removeItem(SHOW_CROSS_CHECKIN);
}

export const isConnectedUser = (connected: boolean, required: boolean): boolean =>
  required ? connected : true;

let lastSeenAppInfo = '';

/**
 * Tells the backend which app and device the worker uses: once in every run, and again when its
 * own copy has changed since the last look.
 */
export function maybeUpdateUserAppInfo(appInfo: unknown): void {
  const seen = JSON.stringify(appInfo) ?? 'none';
  if (seen === lastSeenAppInfo) return;
  lastSeenAppInfo = seen;
  void sendAppInfo();
}

async function sendAppInfo() {
  const appInfo = {
    version: k.device.APP_VERSION,
    platform: k.device.PLATFORM,
    language: strings.language,
    brand: deviceInfo.brand,
    systemVersion: deviceInfo.systemVersion,
    deviceId: await deviceInfo.deviceId(),
  };
  await putRequest(k.api.USER_APP_INFO, { appInfo });
}
