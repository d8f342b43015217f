import { type Quest } from '@/model/Quest';
import { type Destination } from '@/model/routeParams';
import { type TaskLinkParams } from '@/model/routeParams/task';
import { centralizeFeatureFlags } from '@/services/submission/taskSettings';
import { resumesInWebForm } from './taskKinds';

/**
 * The form of a begun task, or of a whole batch if the task has `batchedQuests`. Its steps read merged
 * settings that the store's list normally computes.
 */
export function formOf(task: Quest, customParams?: TaskLinkParams): Destination {
  if (resumesInWebForm(task)) {
    const retailerName = task.store?.retailer?.name ?? '';
    return { route: 'TaskScreen', params: { showCamera: true, task, retailerName } };
  }
  return appFormOf(task, customParams);
}

/** The app's own form, which also tells the worker if the task is over or somebody else's. */
export function appFormOf(task: Quest, customParams?: TaskLinkParams): Destination {
  const orders = task.batchedQuests?.length ? task.batchedQuests : [task];
  const batchedQuests = orders.map((order) => ({ ...order, meta: centralizeFeatureFlags(order) }));
  return {
    route: 'FormScreen',
    params: {
      quest: batchedQuests[0],
      batchedQuests,
      origin: 'quests',
      onNavigateBack: () => {},
      // Set even when undefined, to overwrite params that an earlier link left on the route.
      customParams,
    },
  };
}
