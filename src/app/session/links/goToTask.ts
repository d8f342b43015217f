import { DELIVERY_STATUS, type Quest, QUEST_STATUS, QUEST_TYPES } from '@/model/Quest';
import { type RouteName } from '@/model/routes';
import { centralizeFeatureFlags } from '@/services/submission/taskSettings';

export type Worker = { userId: string; userTypeId: number };

type Destination = { route: RouteName; params: object };

/** The task's own form. Its steps read settings that a store's list would have worked out. */
export function formOf(task: Quest, customParams?: object): Destination {
  const quest = { ...task, meta: centralizeFeatureFlags(task) };
  return {
    route: 'FormScreen',
    params: {
      quest,
      batchedQuests: [quest],
      origin: 'quests',
      onNavigateBack: () => {},
      // Named also when there are none: those of an earlier link may stand in the form's route.
      customParams,
    },
  };
}

const storeListOf = ({ store, type, location }: Quest, worker: Worker): Destination => ({
  route: 'QuestsScreen',
  // The list measures distances from the location.
  params: { store, type, location, ...worker },
});

/** Where a worker goes on with a task; nowhere when it is somebody else's. */
export function taskDestination(
  quest: Quest,
  worker: Worker,
  customParams?: object,
): Destination | undefined {
  const { type, status, inProgressStatus } = quest;
  if (status === QUEST_STATUS.OPEN || status === QUEST_STATUS.RESERVED) {
    return storeListOf(quest, worker);
  }
  if (!worker.userId || quest.reservation?.userId !== worker.userId) return undefined;

  if (type === QUEST_TYPES.BELLVO_SHOPPER && !quest.batching?.batchId) {
    const isDelivered =
      inProgressStatus === DELIVERY_STATUS.RETURNED ||
      inProgressStatus === DELIVERY_STATUS.DELIVERED;
    return isDelivered ? formOf(quest) : storeListOf(quest, worker);
  }
  return status === QUEST_STATUS.IN_PROGRESS
    ? formOf(quest, customParams)
    : storeListOf(quest, worker);
}
