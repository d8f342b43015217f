import { type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracking/tracker';
import { removeTaskStart } from '@/services/checkin/taskStart';
import { storageKeys } from '@/services/config/storageKeys';
import { getBGLocationExtras } from '@/services/location/locationExtras';
import { isTaskOpen } from '@/services/navigation/taskStack';
import { storage } from '@/services/storage/storage';
import { QuestsActions } from '@/store/quests';
import { store, storeReady } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';

/** Lets the screens render the new list before the tracker's extras are written. */
const EXTRAS_DELAY_MS = 500;

/**
 * Merges a response into the cached task list. A short response gives the order of the tasks but
 * few fields, so the rest comes from the cache. With no response the cache is kept: a courier who
 * goes offline is still in the middle of the delivery.
 */
export function mergeReservations(
  cached: readonly Quest[],
  response: readonly Quest[] | null,
  userId: string,
): Quest[] {
  const own = cached.filter(({ reservation }) => String(reservation?.userId ?? userId) === userId);
  if (!response) return own;
  return response.map((quest) => ({ ...own.find(({ id }) => id === quest.id), ...quest }));
}

export async function saveReservations(
  userId: string,
  result: { data: Quest[] | null; error: unknown },
  isShort: boolean,
): Promise<void> {
  await storeReady;
  // Another worker may have logged in while the request was in flight.
  const current = await storage.get(storageKeys.USER_ID);
  if (current && current !== String(userId)) return;
  const cached = store.getState().quests.reservations;
  const isComplete = !result.error && !isShort;
  store.dispatch({
    type: QuestsActions.actionTypes.GET_QUESTS_BY_USER,
    payload: isComplete
      ? (result.data ?? [])
      : mergeReservations(cached, result.error ? null : (result.data ?? []), String(userId)),
  });
  const isOwner = String(store.getState().submission.ownerId) === String(userId);
  if (result.data && !result.error && isOwner && !isTaskOpen()) {
    const before = Object.keys(store.getState().submission.quests);
    store.dispatch(SubmissionActions.removeExpiredSubmissions());
    store.dispatch(SubmissionActions.removeAbandonedVisits());
    const { quests } = store.getState().submission;
    // A visit that is offered again under its old id is begun anew.
    for (const id of before) if (!quests[id]) void removeTaskStart(userId, id);
  }
  setTimeout(() => tracker.setExtras(getBGLocationExtras()), EXTRAS_DELAY_MS);
}
