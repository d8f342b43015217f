import { isRecent } from '@/lib/isRecent';
import { storedValue } from '@/lib/storedValue';
import { type CheckinRecord } from '@/model/Checkin';
import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { appState } from '@/platform/lifecycle/appState';
import { tracker } from '@/platform/tracking/tracker';
import { type ApiResult, postRequestApiClient } from '@/services/api/clients';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { isConclusiveRefusal } from '@/services/api/result';
import { isStoredAsCancelled } from '@/services/batch/workLeft';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { onAppEvent } from '@/services/events';
import { stopIfLoggedInElsewhere } from '@/services/fences/otherLogin';
import { isTaskOpen, webFormInView } from '@/services/navigation/taskStack';
import { isBegun } from '@/services/quests/cancelRules';
import { isSoftReject } from '@/services/quests/taskKinds';
import { kvstorage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { store as appStore } from '@/store/store';
import { getCheckin, getCheckinParams } from './checkin';
import { openOffer } from './openOffer';
import { dueReport, type LastReport, type Presence } from './presenceRules';
import { saveTaskStart } from './taskStart';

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

export const isConnectedUser = (connected: boolean, required: boolean): boolean =>
  required ? connected : true;

// The rest keeps the control tower informed whether the worker is free. A free worker whom it takes
// for busy gets no offers, and an offer to a busy one closes the open task.

const SYNC_INTERVAL_MS = 60_000;

/** How long the platform may still list a submitted task as in progress. */
const LIST_DELAY_MS = 5 * 60_000;

const requests: Record<Presence, { path: string; failure?: string }> = {
  busy: { path: k.api.CONTROL_TOWER_USER_BUSY, failure: 'update-user-busy' },
  ready: { path: k.api.CONTROL_TOWER_USER_READY },
  backToStore: { path: k.api.CONTROL_TOWER_USER_BACK_STORE, failure: 'update-user-back-store' },
};

/** Stored until the check-in ends. */
type StoredReport = LastReport & {
  /** Of the last task. */
  maxTimeToReturn?: number | null;
  repeatedAt: number;
  /** Ids of the tasks begun since the last "ready". Reading the instructions does not count. */
  begun: readonly string[];
};

/** A check-in makes the worker ready. */
const noReport: StoredReport = {
  state: 'ready',
  isAnswered: true,
  isTaskOver: false,
  repeatedAt: 0,
  begun: [],
};

const readReport = (): StoredReport => ({
  ...noReport,
  ...storedValue<StoredReport>(kvstorage.getString(k.storageKeys.PRESENCE_REPORT)),
});

const saveReport = (changes: Partial<StoredReport>): void =>
  kvstorage.set(k.storageKeys.PRESENCE_REPORT, JSON.stringify({ ...readReport(), ...changes }));

const maxTimeToReturnOf = (quest: Quest | undefined) => quest?.meta?.brand?.maxTimeToReturn;

const saveBegun = (quests: readonly Quest[]): void =>
  saveReport({
    maxTimeToReturn: maxTimeToReturnOf(quests[0]),
    begun: [...new Set([...readReport().begun, ...quests.map(({ id }) => id)])],
  });

let queue = Promise.resolve();

/** One report after the other, or a late "ready" would undo the next task's "busy". */
const enqueue = (step: () => Promise<void>) => (queue = queue.catch(() => {}).then(step));

/** Until a started task is reported. Syncs then skip their lookups, which can take most of a minute. */
let isStartDue = false;
/** Ends the lookups that are running. */
let skipLookups = () => {};

let syncTimer: ReturnType<typeof setTimeout> | undefined;

/** Runs while the worker is checked in. */
function scheduleSync(): void {
  clearTimeout(syncTimer);
  syncTimer = setTimeout(() => {
    if (appState.current() === 'active') void syncPresence();
    else scheduleSync();
  }, SYNC_INTERVAL_MS);
}

async function send(state: Presence, checkin: CheckinRecord): Promise<void> {
  const { maxTimeToReturn, begun } = readReport();
  const stillBegun = state === 'busy' ? begun : [];
  saveReport({ state, isAnswered: false, isTaskOver: false, begun: stillBegun });
  const place = getCheckinParams(checkin);
  const params = state === 'backToStore' ? { ...place, maxTimeToReturn } : place;
  const { path, failure } = requests[state];
  const { error, traceId } = await postRequestApiClient(path, params);
  if (error && failure) errorTrack(new Error(failure), { error, params, traceId });
  // It also counts for a check-in that has begun meanwhile, as it may have arrived after that.
  if (!(await getCheckin()).store) return;
  saveReport({ state, isAnswered: !error || isConclusiveRefusal(error) });
}

/** Call when tasks start: saves the start time and marks a checked-in worker as busy. */
export async function updateUserBusy(userId: string, quests: readonly Quest[]): Promise<void> {
  isStartDue = true;
  skipLookups();
  const report = enqueue(async () => {
    isStartDue = false;
    const checkin = await getCheckin();
    if (!checkin.store) return;
    scheduleSync();
    saveBegun(quests);
    await send('busy', checkin);
  });
  await Promise.all([saveTaskStart(userId, quests), report]);
}

function isInProgress(listed: Quest): boolean {
  const { quests, submission } = appStore.getState();
  // The short response has few fields.
  const quest = { ...quests.reservations.find(({ id }) => id === listed.id), ...listed };
  const record = submission.quests[quest.id];
  if (quest.status !== QUEST_STATUS.IN_PROGRESS || isStoredAsCancelled(quest, record)) return false;
  // A task that was sent back can wait until the worker begins to correct it.
  if (isSoftReject(quest.countSoftReject) && !readReport().begun.includes(quest.id)) return false;
  // An order that may be submitted again can be in progress again already.
  const mayBeReopened = quest.pickingAndDelivery?.allowResubmission === true;
  return mayBeReopened || !isRecent(record?.submissionTimestamp ?? 0, LIST_DELAY_MS);
}

/** Without a geofence, which only some user types get, nothing would report the return. */
async function hasLeftStore(): Promise<boolean> {
  // Stored as the string "0" in some places and as a number in others.
  const isOutside = Number((await readJson(k.storageKeys.USER_IN_GEOFENCE)) ?? 1) === 0;
  return isOutside && tracker.hasGeofence(k.storageKeys.CURRENT_STORE);
}

/** `isEvent`: the platform expects a report, such as at the end of a task. */
async function findDueReport(isEvent: boolean, hasTaskInProgress: boolean) {
  const isAway = await hasLeftStore();
  const checkin = await getCheckin();
  const last = readReport();
  // At the store, "ready" is then repeated: the end of a task may have gone unnoticed.
  const isTaskOver = last.isTaskOver || (isEvent && !isAway);
  const worker = { hasTaskOpen: isTaskOpen(), hasTaskInProgress, hasLeftStore: isAway };
  const state = checkin.store && dueReport({ ...last, isTaskOver }, worker);
  return state && { state, checkin };
}

async function sync(isEvent: boolean): Promise<void> {
  const { store: place, userId } = await getCheckin();
  if (!place) return;
  scheduleSync();
  const webForm = webFormInView();
  if (webForm) saveBegun([webForm]);
  if (!(await findDueReport(isEvent, false)) || isStartDue) return;

  const wasTaskOpen = isTaskOpen();
  // Noted before the requests, so that it is repeated if they get lost.
  if (!wasTaskOpen && readReport().state !== 'ready') saveReport({ isTaskOver: true });
  const skipped = new Promise<null>((resolve) => (skipLookups = () => resolve(null)));
  // The check-in is then the other phone's.
  const isElsewhere = !isEvent && (await Promise.race([stopIfLoggedInElsewhere(true), skipped]));
  if (isElsewhere) return clearTimeout(syncTimer);
  const quests = wasTaskOpen ? [] : await Promise.race([loadQuests(userId ?? ''), skipped]);
  if (!quests) return;
  if (!isEvent && openOffer.get().isOpen) return;
  // Everything may have changed during the requests.
  const due = await findDueReport(isEvent, quests.some(isInProgress));
  // A task that was closed meanwhile has queued a sync of its own, which loads the task list.
  if (wasTaskOpen && !isTaskOpen()) return;
  if (due) return send(due.state, due.checkin);
  saveReport({ isTaskOver: false });
}

async function loadQuests(userId: string): Promise<Quest[] | null> {
  const { data, error, traceId } = await getQuestsByUser({ userId }, true);
  if (error) errorTrack(new Error('get-quest-by-user'), { error, userId, traceId });
  return data;
}

/** Reports the worker's state if the platform does not know it yet. */
export const syncPresence = (): Promise<void> => enqueue(() => sync(false));

/**
 * Call as positions arrive. In the background, where timers hardly run, it repeats a report that got
 * lost.
 */
export async function repeatLostReport(): Promise<void> {
  const { isAnswered, isTaskOver, repeatedAt } = readReport();
  if (appState.current() === 'active' || (isAnswered && !isTaskOver)) return;
  if (isRecent(repeatedAt, SYNC_INTERVAL_MS)) return;
  saveReport({ repeatedAt: Date.now() });
  await syncPresence();
}

/** Syncs each minute, and whenever a task's page opens or closes. Returns an unsubscribe function. */
export function watchTasks(): () => void {
  let wasOpen = false;
  scheduleSync();
  return onAppEvent('navigated', () => {
    const isOpen = isTaskOpen();
    if (isOpen !== wasOpen) void syncPresence();
    wasOpen = isOpen;
  });
}

/**
 * Call when a task ends: marks the worker as ready, or as returning to the store. Without a task, it
 * catches up on one whose end went unnoticed.
 */
export const updateUserStatus = (quest?: Quest): Promise<void> =>
  enqueue(async () => {
    if (quest && (await getCheckin()).store) {
      // It may be sent back while another task keeps the worker busy.
      const begun = readReport().begun.filter((id) => id !== quest.id);
      saveReport({ isTaskOver: true, maxTimeToReturn: maxTimeToReturnOf(quest), begun });
    }
    await sync(true);
  });

/**
 * Call after a cancellation went through, with the task as it was before. Beginning it reported the
 * worker busy, and a busy worker is offered no orders.
 */
export async function updateUserStatusAfterCancel(quest: Quest): Promise<void> {
  if (isBegun(quest, appStore.getState().submission.quests)) await updateUserStatus(quest);
}
