import { TASK_STATUS } from '@/model/cardStatus';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { groupHeldBatches } from '@/screens/quests/shared/batches';
import { getCommonCardFields } from '@/services/quests/cards';
import {
  formatCardTime,
  formatDeliveryTemporal,
  formatPickingAndDeliveryTaskReserved,
} from '@/services/quests/orderCards';
import { questIsPickingAndDeliveryLayout } from '@/services/quests/taskKinds';
import { centralizeFeatureFlags } from '@/services/submission/taskSettings';

/** Resolves each task's settings and groups the batches. The given records are also in the store. */
export const prepareHeldQuests = (quests: readonly Quest[]): Quest[] =>
  groupHeldBatches(quests.map((quest) => ({ ...quest, meta: centralizeFeatureFlags(quest) })));

/**
 * Unlike in a store's list, every card counts as the worker's own. Only an order that is still being
 * picked is disabled; the backend does not say here by whom it is.
 */
export function getHeldCard(quest: Quest): FormattedQuest {
  const card: FormattedQuest = {
    ...getCommonCardFields(quest),
    status: TASK_STATUS.reservedByMe,
    store: quest.store?.name ?? undefined,
  };
  if (quest.type === QUEST_TYPES.DELIVERY_TEMPORAL) return formatDeliveryTemporal(card, quest);
  if (!questIsPickingAndDeliveryLayout(quest)) return card;

  const { pickingAndDelivery: order } = formatPickingAndDeliveryTaskReserved(card, quest);
  const pickingEndTime = formatCardTime(quest.pickingAndDelivery?.pickupWindowEndTime);
  return {
    ...card,
    pickingAndDelivery: order && { ...order, startTime: undefined, pickingEndTime },
  };
}

/** Keeps the identity of each card that has not changed, so that its row does not render again. */
export function rebuildCards(quests: readonly Quest[], previous: readonly FormattedQuest[]) {
  const byId = new Map(previous.map((card) => [card.id, card]));
  return quests.map(getHeldCard).map((card) => {
    const before = byId.get(card.id);
    return before && JSON.stringify(before) === JSON.stringify(card) ? before : card;
  });
}

/** Unlike in a store's list, "ALL" matches no action and shifts are not exempt. */
export const heldQuestRequiresCheckin = (action: string, { meta }: Quest): boolean =>
  [meta?.task, meta?.brand, meta?.store].some(
    (level) => level?.requireCheckin === true && level.requireCheckinTo === action,
  );
