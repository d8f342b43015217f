import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { isBatchReference } from '@/model/references';
import { k } from '@/services/config';
import { openFromPage } from '@/services/navigation/navigation';
import { onQuestsScreenEventDispatch } from '@/services/quests/events';
import { kvstorage } from '@/services/storage/storage';
import { isHeldBy, withMembers } from '../shared/invitationRules';
import { getForced, getMembers } from './controlTower';
import { type Desk, tellFailure, trackOrders } from './desk';
import { loadOrders } from './loadOrders';
import { type Ring } from './ring';

const RING_MS = 6000;

const shownKey = (reference: string) =>
  `${k.storageKeys.SHOWED_ASSIGNMENT_NOTIFICATION}/${reference}`;

/** Orders that the control tower gives to the worker without asking. */
export function createAssignments(desk: Desk, { notifyPopup, stopSound }: Ring) {
  const { get, set, list, session } = desk;

  /** Each is shown once, whatever told of it. */
  function show(quest: Quest) {
    const key = shownKey(quest.batching?.batchId || quest.id);
    if (kvstorage.getString(key) === '1') return;
    kvstorage.set(key, '1');
    notifyPopup(RING_MS);
    set({ forceAssignedQuest: quest });
  }

  async function handleForceAssignmentDeepLink(reference: string): Promise<void> {
    if (get().isLeaving) return;
    const answer = await getForced(desk, reference);
    if (!answer) return;
    const assigned = answer.data?.data;
    if (!assigned) {
      void list.fetchQuests(true);
      return tellFailure(strings.review_the_orders);
    }

    const { userId } = session();
    const members = await getMembers(desk, assigned);
    if (get().isLeaving) return;
    const quest = withMembers(assigned, members, userId);
    if (!isHeldBy(quest, userId)) {
      const reason = 'QUEST_ASSIGNED_TO_OTHER_USER';
      trackOrders(desk, 'assignment_received_failed', { quest: reference, reason });
      return tellFailure(strings.taskAlreadyTaken);
    }
    if (list.isFocused()) return show(quest);
    openFromPage('QuestsScreen', { ...list.params(), forceAssignedQuest: quest });
  }

  async function onStartQuest(reference: string): Promise<void> {
    if (!(await loadOrders(desk)) || get().isLeaving) return;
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
      // Should that fail, the order is found in the list.
      if (isSplit) return list.askDelivery(quest, start, () => void list.fetchQuests(true));
      start();
      onQuestsScreenEventDispatch('SELECT_START_TASK', 'ORDER_HANDLER_SCREEN', quest, true);
    },
  };
}
