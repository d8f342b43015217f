import { DELIVERY_STATUS, type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { type Destination } from '@/model/routeParams';
import { type TaskLinkParams } from '@/model/routeParams/task';
import { formOf } from '@/services/quests/formOf';
import { isReservedBy } from '@/services/quests/questRules';

type Worker = { userId: string; userTypeId: number };

function storeListOf({ store, type, location }: Quest, worker: Worker): Destination | undefined {
  if (!store) return undefined;
  // The list measures distances from the location.
  return { route: 'QuestsScreen', params: { store, type, location, ...worker } };
}

/** The screen for resuming a task; undefined if it belongs to another worker. */
export function taskDestination(
  quest: Quest,
  worker: Worker,
  customParams?: TaskLinkParams,
): Destination | undefined {
  const { type, status, inProgressStatus } = quest;
  if (status === QUEST_STATUS.OPEN || status === QUEST_STATUS.RESERVED) {
    return storeListOf(quest, worker);
  }
  if (!isReservedBy(quest, worker.userId)) return undefined;

  // An order can have a batch id although no other order is left in the batch.
  const isBatch = (quest.batchedQuests?.length ?? 0) > 1;
  if (type === QUEST_TYPES.BELLVO_SHOPPER && !isBatch) {
    const isDelivered =
      inProgressStatus === DELIVERY_STATUS.RETURNED ||
      inProgressStatus === DELIVERY_STATUS.DELIVERED;
    return isDelivered ? formOf(quest) : storeListOf(quest, worker);
  }
  return status === QUEST_STATUS.IN_PROGRESS
    ? formOf(quest, customParams)
    : storeListOf(quest, worker);
}
