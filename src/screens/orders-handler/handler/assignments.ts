import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { isBatchReference } from '@/model/references';
import { k } from '@/services/config';
import { openFromPage } from '@/services/navigation/navigation';
import { onQuestsScreenEventDispatch } from '@/services/quests/events';
import { kvstorage } from '@/services/storage/storage';
import { isHeldBy, withBatchMembers } from '../shared/invitationRules';
import { type OrdersHandlerContext, showErrorAlert, trackOrdersEvent } from './context';
import { getForcedAssignment, getBatchMembers } from './controlTower';
import { loadOrders } from './loadOrders';
import { type Ringer } from './ringer';

const RING_MS = 6000;

const shownKey = (reference: string) =>
  `${k.storageKeys.SHOWED_ASSIGNMENT_NOTIFICATION}/${reference}`;

/** Forced assignments: orders that the control tower assigns without an invitation. */
export function createAssignments(
  context: OrdersHandlerContext,
  { notifyPopup, stopSound }: Ringer,
) {
  const { get, set, list, session } = context;

  /** Shows each assignment once, whether it came from the socket or a deep link. */
  function show(quest: Quest) {
    const key = shownKey(quest.batching?.batchId || quest.id);
    if (kvstorage.getString(key) === '1') return;
    kvstorage.set(key, '1');
    notifyPopup(RING_MS);
    set({ forceAssignedQuest: quest });
  }

  async function handleForceAssignmentDeepLink(reference: string): Promise<void> {
    if (get().isLeaving) return;
    const response = await getForcedAssignment(context, reference);
    if (!response) return;
    const assigned = response.quest;
    if (!assigned) {
      void list.fetchQuests(true);
      return showErrorAlert(strings.review_the_orders);
    }

    const { userId } = session();
    const members = await getBatchMembers(context, assigned);
    if (get().isLeaving) return;
    const quest = withBatchMembers(assigned, members, userId);
    if (!isHeldBy(quest, userId)) {
      const reason = 'QUEST_ASSIGNED_TO_OTHER_USER';
      trackOrdersEvent(context, 'assignment_received_failed', { quest: reference, reason });
      return showErrorAlert(strings.taskAlreadyTaken);
    }
    if (list.isFocused()) return show(quest);
    openFromPage('QuestsScreen', { ...list.params(), forceAssignedQuest: quest });
  }

  async function onStartQuest(reference: string): Promise<void> {
    if (!(await loadOrders(context)) || get().isLeaving) return;
    if (isBatchReference(reference)) return list.goToBatchForm(reference);
    await list.questActionHandler({ type: 'START', payload: { id: reference } });
  }

  const close = () => {
    stopSound();
    set({ forceAssignedQuest: null });
  };

  return {
    handleForceAssignmentDeepLink,
    onStartQuest,
    showFromRoute: show,

    closeAssigned: () => {
      void list.fetchQuests(true);
      close();
    },

    startAssigned: async (quest: Quest): Promise<void> => {
      const start = () => {
        set({ popupQuest: null });
        void onStartQuest(quest.batching?.batchId || quest.id);
      };
      const isSplit = await list.isSplitHybrid(quest);
      close();
      // If the split fails, the order is still available in the list.
      if (isSplit) return list.askDelivery(quest, start, () => void list.fetchQuests(true));
      start();
      onQuestsScreenEventDispatch('SELECT_START_TASK', 'ORDER_HANDLER_SCREEN', quest, true);
    },
  };
}
