import { type Quest } from '@/model/Quest';
import {
  findByReference,
  groupHeldBatches,
  orderedBatchQuests,
} from '@/screens/quests/shared/batches';
import { withMissingMembers } from '@/screens/quests/shared/fetchMembers';
import { getQuestsByUser } from '@/services/api/graphqlApi';
import { store } from '@/store/store';

/** The order with the rest of its batch in `batchedQuests`, as the task lists group it. */
export async function withBatch(quest: Quest, userId: string): Promise<Quest> {
  const batchId = quest.batching?.batchId;
  if (!batchId) return quest;
  // If the request fails, the store still has the last known list. Without it, a lost response would
  // leave orders out of the batch.
  await getQuestsByUser({ userId });
  const others = store
    .getState()
    .quests.reservations.filter(
      ({ id, batching }) => id !== quest.id && batching?.batchId === batchId,
    );
  const orders = await withMissingMembers([quest, ...others], userId);
  const task = findByReference(groupHeldBatches(orders), quest.id);
  return task ? { ...quest, batchedQuests: orderedBatchQuests(task) } : quest;
}
