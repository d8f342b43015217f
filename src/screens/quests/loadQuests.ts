import { type Quest } from '@/model/Quest';
import { UserTypeId } from '@/model/User';
import {
  getEligibleQuestsByStore,
  getQuestById,
  getQuestsByStore,
  getQuestsByUser,
  type StoreQuestsQuery,
} from '@/services/api/graphqlApi';
import { addMembers, groupBatches, missingMembers } from './shared/batches';
import { withSettings } from './shared/storeSettings';

type Layout = {
  showOrderHandlersLayout: boolean;
  /** The worker is not checked in and looks at what could be booked. */
  isBooking: boolean;
};

/** Asks for the tasks that the list shows: the store's, or the worker's own where orders come by invitation. */
export async function evaluateQuestsRequest(
  request: StoreQuestsQuery,
  { showOrderHandlersLayout, isBooking }: Layout,
) {
  const { userId } = request;
  if (showOrderHandlersLayout && !isBooking) {
    const evaluatedQuests = await getQuestsByUser({ userId });
    return { eventType: 'get-quests-by-user', evaluatedQuests };
  }
  // The worker's own list keeps up with the store's.
  void getQuestsByUser({ userId });
  const isTrainee = request.userTypeId === UserTypeId.TRAINEE && !showOrderHandlersLayout;
  const ask = isTrainee ? getQuestsByStore : getEligibleQuestsByStore;
  return { eventType: 'get-quests-by-store', evaluatedQuests: await ask(request) };
}

/** Tasks as served become those that the list holds: settings resolved, batches whole and as one. */
export async function prepareQuests(
  served: readonly Quest[],
  userId: string,
  asksForCheckin: boolean,
): Promise<Quest[]> {
  const answers = await Promise.all(
    missingMembers(served).map((questId) => getQuestById({ questId })),
  );
  const members = answers.flatMap(({ data }) => (data ? [data] : []));
  const all = addMembers(served, members, userId);
  return groupBatches(all.map((quest) => withSettings(quest, asksForCheckin)));
}
