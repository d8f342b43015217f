import { type Quest } from '@/model/Quest';
import { type Destination } from '@/model/routeParams';
import { type TaskLinkParams } from '@/model/routeParams/task';
import { centralizeFeatureFlags } from '@/services/submission/taskSettings';

/** The task's form. Its steps read merged settings that the store's list normally computes. */
export function formOf(task: Quest, customParams?: TaskLinkParams): Destination {
  const quest = { ...task, meta: centralizeFeatureFlags(task) };
  return {
    route: 'FormScreen',
    params: {
      quest,
      batchedQuests: [quest],
      origin: 'quests',
      onNavigateBack: () => {},
      // Set even when undefined, to overwrite params that an earlier link left on the route.
      customParams,
    },
  };
}
