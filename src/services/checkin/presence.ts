import { type CheckinRecord } from '@/model/Checkin';
import { type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { SUBMISSION_STEP } from '@/model/Submission';
import { tracker } from '@/platform/tracking/tracker';
import { type ApiResult, postRequestApiClient } from '@/services/api/clients';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { isConclusiveRefusal } from '@/services/api/result';
import { isStoredAsCancelled } from '@/services/batch/workLeft';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { getCurrentRoute } from '@/services/navigation/navigation';
import { isTaskOpen } from '@/services/navigation/taskStack';
import { isBegun } from '@/services/quests/cancelRules';
import { readJson } from '@/services/storage/storedJson';
import { store as appStore } from '@/store/store';
import { getCheckin } from './checkin';
import { saveTaskStart } from './taskStart';

/** Identifies a check-in in control tower requests. */
export type CheckinParams = ({ clusterId: unknown } | { storeId: unknown }) & {
  userId: string | null | undefined;
};

export const getCheckinParams = ({ store, cluster, userId }: CheckinRecord): CheckinParams =>
  cluster ? { clusterId: store?.clusterId, userId } : { storeId: store?.id, userId };

type CheckinInfo = { checkinId?: string | number };

/** A 404 means that the check-in has ended. */
export const requestCheckinInfo = (
  record: CheckinRecord,
  userType: number | null | undefined,
): Promise<ApiResult<CheckinInfo>> =>
  postRequestApiClient(k.api.CONTROL_TOWER_CHECKIN_INFO, {
    ...getCheckinParams(record),
    userType,
  });

/** Undefined when the request fails. */
export const getCheckinInfo = async (record: CheckinRecord, userType: number | null | undefined) =>
  (await requestCheckinInfo(record, userType)).data ?? undefined;

export const getCheckinId = async (record: CheckinRecord, userType: number | null | undefined) =>
  (await getCheckinInfo(record, userType))?.checkinId ?? '';

const BUSY_RETRY_MS = 60_000;

let busyReport: Promise<void> = Promise.resolve();
let busyTimer: ReturnType<typeof setTimeout> | undefined;

/** Call when tasks start: saves the start time and marks a checked-in worker as busy. */
export async function updateUserBusy(userId: string, quests: readonly Quest[]): Promise<void> {
  busyReport = saveTaskStart(userId, quests).then(reportBusy);
  await busyReport;
}

/** A lost report is repeated: a worker who seems idle gets offers that close the task. */
async function reportBusy(): Promise<void> {
  clearTimeout(busyTimer);
  const record = await getCheckin();
  if (!record.store) return;
  const params = getCheckinParams(record);
  const { error, traceId } = await postRequestApiClient(k.api.CONTROL_TOWER_USER_BUSY, params);
  if (!error) return;
  errorTrack(new Error('update-user-busy'), { error, params, traceId });
  if (!isConclusiveRefusal(error)) busyTimer = setTimeout(repeatBusy, BUSY_RETRY_MS);
}

/** An order that is picked in Bellvo's app has no page in this one. */
const isInClientApp = () =>
  appStore
    .getState()
    .quests.reservations.some(
      ({ type, status }) =>
        type === QUEST_TYPES.BELLVO_SHOPPER && status === QUEST_STATUS.IN_PROGRESS,
    );

function repeatBusy(): void {
  if (!isTaskOpen() && !isInClientApp()) return;
  const isSubmitting = getCurrentRoute()?.name === SUBMISSION_STEP.FORM_SUBMISSION;
  if (isSubmitting) busyTimer = setTimeout(repeatBusy, BUSY_RETRY_MS);
  else busyReport = reportBusy();
}

/**
 * Call when a task ends: marks the worker as ready, or as returning to the store. Without a geofence,
 * which only some user types get, nothing would report the return, so they are ready at once.
 *
 * Without a task, it catches up on one whose end went unnoticed. An open task is left alone then: the
 * platform lists a visit to a store like one that has not begun, and an offer would close its form.
 */
export async function updateUserStatus(quest?: Quest): Promise<void> {
  const earlierReport = busyReport;
  const record = await getCheckin();
  if (!record.store) return;
  const userId = record.userId ?? '';
  const { data: quests, error, traceId } = await getQuestsByUser({ userId }, true);
  if (error) errorTrack(new Error('get-quest-by-user'), { error, userId, traceId });
  const { quests: cached, submission } = appStore.getState();
  const isInProgress = ({ id, status }: Quest) => {
    // The short response has no reservations.
    const listed = cached.reservations.find((each) => each.id === id) ?? {};
    const isCancelled = isStoredAsCancelled(listed, submission.quests[id]);
    return status === QUEST_STATUS.IN_PROGRESS && !isCancelled;
  };
  if (!quests || quests.some(isInProgress)) return;
  // "Busy" arriving last would keep the worker from getting orders.
  await earlierReport.catch(() => {});
  const isWorking = isTaskOpen();
  if (!quest && isWorking) return;
  if (!isWorking) clearTimeout(busyTimer);

  // Stored as the string "1" in some places and as a number in others.
  const isInStore = Number(await readJson(k.storageKeys.USER_IN_GEOFENCE)) === 1;
  if (isInStore || !tracker.hasGeofence(k.storageKeys.CURRENT_STORE)) {
    await postRequestApiClient(k.api.CONTROL_TOWER_USER_READY, getCheckinParams(record));
  } else if (quest) {
    await reportReturningToStore(record, quest);
  }
}

/**
 * Call after a cancellation went through, with the task as it was before. Beginning it reported the
 * worker busy, and a busy worker is offered no orders.
 */
export async function updateUserStatusAfterCancel(quest: Quest): Promise<void> {
  if (isBegun(quest, appStore.getState().submission.quests)) await updateUserStatus(quest);
}

async function reportReturningToStore(record: CheckinRecord, quest: Quest) {
  const maxTimeToReturn = quest.meta?.brand?.maxTimeToReturn;
  const params = { ...getCheckinParams(record), maxTimeToReturn };
  const { error, traceId } = await postRequestApiClient(
    k.api.CONTROL_TOWER_USER_BACK_STORE,
    params,
  );
  if (error) errorTrack(new Error('update-user-back-store'), { error, params, traceId });
}

export const isConnectedUser = (connected: boolean, required: boolean): boolean =>
  required ? connected : true;
