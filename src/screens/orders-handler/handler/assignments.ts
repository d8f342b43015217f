import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { isBatchReference } from '@/model/references';
import { findByReference } from '@/screens/quests/shared/batches';
import { markAsTaken } from '@/services/batch/takenOrders';
import { k } from '@/services/config';
import { openFromPage } from '@/services/navigation/navigation';
import { isWebFormOpen } from '@/services/navigation/taskStack';
import { onQuestsScreenEventDispatch } from '@/services/quests/events';
import { isReservedBy } from '@/services/quests/questRules';
import { kvstorage } from '@/services/storage/storage';
import { isHeldBy, lostAssignmentText, withBatchMembers } from '../shared/invitationRules';
import { type OrdersHandlerContext, showErrorAlert, trackOrdersEvent } from './context';
import { getForcedAssignment, getBatchMembers } from './controlTower';
import { loadOrders } from './loadOrders';
import { type Ringer } from './ringer';

const RING_MS = 6000;

const shownKey = ({ id }: Quest) => `${k.storageKeys.SHOWED_ASSIGNMENT_NOTIFICATION}/${id}`;

const reservationKey = ({ reservation }: Quest) => `${reservation?.userId} ${reservation?.date}`;

/** Forced assignments: orders that the control tower assigns without an invitation. */
export function createAssignments(
  context: OrdersHandlerContext,
  { notifyPopup, stopSound }: Ringer,
) {
  const { get, set, list, session } = context;

  /**
   * The orders whose reservation has not been shown. The socket and a deep link can both report it,
   * and the same order can be assigned again later.
   */
  function newOrdersOf(quest: Quest): Quest[] {
    const orders = quest.batchedQuests?.length ? quest.batchedQuests : [quest];
    return orders
      .filter((order) => isReservedBy(order, session().userId))
      .filter((order) => kvstorage.getString(shownKey(order)) !== reservationKey(order));
  }

  function show(quest: Quest) {
    const orders = newOrdersOf(quest);
    if (!orders.length) return;
    orders.forEach((order) => kvstorage.set(shownKey(order), reservationKey(order)));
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
      const text = lostAssignmentText(quest, userId);
      if (!text) return;
      const reason = 'QUEST_ASSIGNED_TO_OTHER_USER';
      trackOrdersEvent(context, 'assignment_received_failed', { quest: reference, reason });
      return showErrorAlert(text);
    }
    // Opening the list would close a web form. The order is in the list afterwards.
    if (list.isFocused() || isWebFormOpen()) return show(quest);
    // A repeated report must not take the worker out of the order that they have begun.
    if (!newOrdersOf(quest).length) return;
    openFromPage('QuestsScreen', { ...list.params(), forceAssignedQuest: quest });
  }

  /**
   * A supervisor sees one store's tasks, but the check-in can also bring orders of the other stores in
   * its cluster.
   */
  const isMissingInList = (reference: string) =>
    get().supervisorSession && !findByReference(list.quests(), reference);

  async function onStartQuest(reference: string, isReserved = false): Promise<void> {
    if (!(await loadOrders(context)) || get().isLeaving) return;
    if (isReserved && isMissingInList(reference)) {
      if (list.isFocused()) openFromPage('ReservationsScreen', { opensTasks: true });
      return;
    }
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
        markAsTaken(quest);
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
