import { type Quest } from '@/model/Quest';
import { batchQuestIds } from '@/model/references';
import { removeTaskStart } from '@/services/checkin/taskStart';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';

/** How often this phone has taken an order, by its id. */
const timesTaken = new Map<string, number>();

/** Tells an order's reservations apart while the app runs. They may have no date. */
export const reservationKeyOf = ({ id, reservation }: Quest): string =>
  `${id} ${reservation?.date} ${timesTaken.get(id) ?? 0}`;

/**
 * Call once the worker has taken, accepted or started a task on this phone. What is stored about
 * earlier reservations of its orders is void then, also if the new one has no date.
 */
export function markAsTaken({
  id,
  batching,
  batchedQuests,
}: Pick<Quest, 'id' | 'batching' | 'batchedQuests'>): void {
  const batchIds = [id, batching?.batchId].flatMap(batchQuestIds);
  const memberIds = batchedQuests?.map((order) => order.id) ?? [];
  for (const questId of new Set([...batchIds, ...memberIds])) {
    timesTaken.set(questId, (timesTaken.get(questId) ?? 0) + 1);
    const { submission } = store.getState();
    if (readRecord(questId)?.cancelledReservation !== undefined) {
      void removeTaskStart(submission.ownerId ?? '', questId);
    }
    store.dispatch(SubmissionActions.setTakenAgain(true, questId));
  }
}
