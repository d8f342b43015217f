import { isRecent } from '@/lib/isRecent';
import { strings } from '@/locales';
import { GEOFENCE_STATUS } from '@/model/Submission';
import { type GeofenceEvent } from '@/platform/tracking/tracker.types';
import { getQuestById } from '@/services/api/graphqlApi';
import { sendNotification } from '@/services/api/restApi';
import { standingOf } from '@/services/batch/workLeft';
import { getLastCheckin } from '@/services/checkin/checkin';
import { updateUserStatus } from '@/services/checkin/presence';
import { k } from '@/services/config';
import { emitAppEvent } from '@/services/events';
import { kvstorage, storage } from '@/services/storage/storage';
import { type store as appStore, store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { checkOutContext, restartWhenIdle } from './checkOut';
import { removeDropOffFences } from './dropOffFences';
import { shouldAutoCheckOut, classifyFenceEvent } from './fenceRules';
import { stopIfLoggedInElsewhere } from './otherLogin';
import { scheduleReminder } from './reminders';

const REMINDER_DELAY_MS = 10 * 60 * 1000;

const CHECKOUT_RETRY_MS = 60_000;

const { USER_IN_GEOFENCE, USER_ENABLE_AUTO_CHECKOUT, USER_PHONE } = k.storageKeys;
/** Stored from an automatic check-out's first attempt until it is answered. */
const { CHECKOUT_TRIED_AT } = k.storageKeys;

type AppStore = Pick<typeof appStore, 'dispatch' | 'getState'>;

async function notifyWorker(text: string): Promise<void> {
  const phone = await storage.get(USER_PHONE);
  if (phone) await sendNotification(phone, text);
}

/**
 * Handles store and drop-off geofence events. The headless task also calls it, without `app`;
 * drop-off events are then ignored.
 */
export async function onGeofenceContext(event: GeofenceEvent, app?: AppStore): Promise<void> {
  const transition = classifyFenceEvent(event);
  switch (transition.kind) {
    case 'storeWarning':
      return exitStoreGeofenceHandler('warning');
    case 'storeEntered':
      await storage.set(USER_IN_GEOFENCE, '1');
      kvstorage.delete(CHECKOUT_TRIED_AT);
      emitAppEvent('storeFenceCrossed');
      return updateUserStatus();
    case 'storeLeft':
      await storage.set(USER_IN_GEOFENCE, '0');
      emitAppEvent('storeFenceCrossed');
      return exitStoreGeofenceHandler('store');
    case 'dropOff':
      if (app && !event.location?.mock)
        await onDropOff(app, transition.questId, transition.isInside);
  }
}

/** Records when the courier entered the wider drop-off geofence. */
export function handleNearGeofence(event: GeofenceEvent, { dispatch }: AppStore): void {
  const transition = classifyFenceEvent(event);
  if (transition.kind !== 'nearDropOff' || !transition.isInside) return;
  dispatch(SubmissionActions.setGeofenceTimestamp(transition.questId, Date.now()));
}

/**
 * Whether the order is no longer the worker's. The task list may not have loaded yet, so the backend
 * is asked about an order that it lacks.
 */
async function hasEnded(questId: string, getState: AppStore['getState']): Promise<boolean> {
  const { quests, submission } = getState();
  if (quests.reservations.some(({ id }) => id === questId)) return false;
  const { data } = await getQuestById({ questId });
  return !!data && standingOf(data, submission.ownerId) !== 'expected';
}

async function onDropOff({ dispatch, getState }: AppStore, questId: string, isInside: boolean) {
  const { ENTER, EXIT } = GEOFENCE_STATUS;
  dispatch(SubmissionActions.setGeofenceAtDropoff(isInside ? ENTER : EXIT, questId));
  // Read it now: another worker may be logged in when the reminder fires.
  const phone = isInside && (await storage.get(USER_PHONE));
  if (!phone) return;
  // An order that ended while its task was closed has kept its geofences.
  if (await hasEnded(questId, getState)) return removeDropOffFences(questId);
  scheduleReminder(REMINDER_DELAY_MS, () => {
    const hasArrived = getState().submission.quests[questId]?.atDropOff;
    if (!hasArrived) void sendNotification(phone, strings.geofence_warning_at_dropoff_message);
  });
  await sendNotification(phone, strings.geofence_enter_at_dropoff_message);
}

async function exitStoreGeofenceHandler(fence: 'warning' | 'store'): Promise<void> {
  // In the headless task the store may still be rehydrating, and a courier must not look idle.
  await storeReady;
  const isEnabledForWorker = (await storage.get(USER_ENABLE_AUTO_CHECKOUT)) === '1';
  const isDue = () => {
    const { quests, submission } = store.getState();
    return shouldAutoCheckOut(quests.reservations, submission.quests, isEnabledForWorker);
  };
  const { store: place } = await getLastCheckin();
  if (!place?.id || !isDue()) return;
  if (fence === 'store') kvstorage.set(CHECKOUT_TRIED_AT, Date.now());
  // The check-in is then the other phone's.
  if (await stopIfLoggedInElsewhere(true)) return kvstorage.delete(CHECKOUT_TRIED_AT);
  // The worker may have taken an order during that request.
  if (!isDue()) return;

  if (fence === 'warning') return notifyWorker(strings.checkout_warning_message);
  if (!(await checkOutContext('auto', false))) return;
  emitAppEvent('checkedOut');
  await notifyWorker(strings.checkout_message);
  // Not awaited: the OS waits for this event's handler, and the worker may take long.
  void restartWhenIdle();
}

/**
 * Call as positions arrive. Repeats an automatic check-out whose request got lost, or the worker would
 * be offered orders at home.
 */
export async function repeatCheckOut(): Promise<void> {
  const triedAt = kvstorage.getNumber(CHECKOUT_TRIED_AT);
  if (triedAt && !isRecent(triedAt, CHECKOUT_RETRY_MS)) await exitStoreGeofenceHandler('store');
}
