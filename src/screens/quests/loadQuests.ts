import { type Quest } from '@/model/Quest';
import { UserTypeId } from '@/model/User';
import {
  getEligibleQuestsByStore,
  getQuestsByStore,
  getQuestsByUser,
  type StoreQuestsQuery,
} from '@/services/api/graphqlApi';
import { groupBatches } from './shared/batches';
import { withMissingMembers } from './shared/fetchMembers';
import { withSettings } from './shared/storeSettings';

type Layout = {
  showOrderHandlersLayout: boolean;
  /** The worker is not checked in and is browsing bookable shifts. */
  isBooking: boolean;
};

/** Fetches the store's tasks or, in the orders-handler layout, the worker's own. */
export async function evaluateQuestsRequest(
  request: StoreQuestsQuery,
  { showOrderHandlersLayout, isBooking }: Layout,
) {
  const { userId } = request;
  if (showOrderHandlersLayout && !isBooking) {
    const evaluatedQuests = await getQuestsByUser({ userId });
    return { eventType: 'get-quests-by-user', evaluatedQuests };
  }
  // Also refresh the worker's own task list in the background.
  void getQuestsByUser({ userId });
  const isTrainee = request.userTypeId === UserTypeId.TRAINEE && !showOrderHandlersLayout;
  const fetchByStore = isTrainee ? getQuestsByStore : getEligibleQuestsByStore;
  return { eventType: 'get-quests-by-store', evaluatedQuests: await fetchByStore(request) };
}

/** Fetches missing batch members, resolves each task's settings and groups the batches. */
export async function prepareQuests(
  fetched: readonly Quest[],
  userId: string,
  asksForCheckin: boolean,
): Promise<Quest[]> {
  const all = await withMissingMembers(fetched, userId);
  return groupBatches(all.map((quest) => withSettings(quest, asksForCheckin)));
}
