import { type Quest } from '@/model/Quest';
import { tracker } from '@/platform/tracking/tracker';
import { storageKeys } from '@/services/config/storageKeys';
import { getBGLocationExtras } from '@/services/location/locationExtras';
import { storage } from '@/services/storage/storage';
import { QuestsActions } from '@/store/quests';
import { store, storeReady } from '@/store/store';

/** Writing the extras waits until the screens that react to the new list have drawn. */
const EXTRAS_DELAY_MS = 500;

/**
 * What the worker's task list becomes with a reply. A short reply names the tasks in their order
 * but knows little of them: the rest comes from the records held. Without a reply the tasks held
 * stay: a courier who loses the network is still in the middle of the delivery.
 */
export function mergeReservations(
  held: readonly Quest[],
  reply: readonly Quest[] | null,
  userId: string,
): Quest[] {
  const own = held.filter(({ reservation }) => (reservation?.userId ?? userId) === userId);
  if (!reply) return own;
  return reply.map((quest) => ({ ...own.find(({ id }) => id === quest.id), ...quest }));
}

export async function saveReservations(
  userId: string,
  result: { data: Quest[] | null; error: unknown },
  isShort: boolean,
): Promise<void> {
  await storeReady;
  // The worker who asked may have left meanwhile, and another one logged in.
  const current = await storage.get(storageKeys.USER_ID);
  if (current && current !== String(userId)) return;
  const held = store.getState().quests.reservations;
  const isComplete = !result.error && !isShort;
  store.dispatch({
    type: QuestsActions.actionTypes.GET_QUESTS_BY_USER,
    payload: isComplete
      ? (result.data ?? [])
      : mergeReservations(held, result.error ? null : (result.data ?? []), String(userId)),
  });
  setTimeout(() => tracker.setExtras(getBGLocationExtras()), EXTRAS_DELAY_MS);
}
