/*
 * Turns a press on a held task's card into navigation, a deep link or a server request. Presses
 * enter through onPressAction, which finds the quest in the list, lets a required check-in take
 * precedence and then branches on the action type. Status changes go through sendAction, which
 * keeps the loader up while it sends the request and reloads the user and the list. Cancelling
 * takes two passes: `cancel` opens a screen or a dialog, and a choice confirmed through
 * onConfirmCancel then sends the request.
 */
import { useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { strings } from '@/locales';
import { DELIVERY_TYPES, type Quest, QUEST_TYPES } from '@/model/Quest';
import { type CancelOrderStatus } from '@/model/routeParams/marketplace';
import { showAlert } from '@/platform/dialogs/alert';
import { covers } from '@/screens/orders-handler/shared/checkinRules';
import { findByReference, orderedBatchQuests } from '@/screens/quests/shared/batches';
import { cancelQuestHandler } from '@/screens/quests/shared/cancelQuestHandler';
import { goToForm } from '@/screens/quests/shared/goToForm';
import { getCluster } from '@/services/api/graphqlApi';
import { requestForQuest } from '@/services/api/questActions';
import { endOwnTask } from '@/services/batch/endOrder';
import { markAsTaken } from '@/services/batch/takenOrders';
import { syncPresence } from '@/services/checkin/presence';
import { taskActionProperties, trackContinueTask } from '@/services/quests/events';
import { isUnanswered } from '@/services/quests/refusals';
import { hasInAppForm, resumesInWebForm } from '@/services/quests/taskKinds';
import { type QuestAction } from '@/services/quests/types';
import { useSession } from '@/services/session';
import { setBrandDomainByQuest } from '@/store/domain';
import { store } from '@/store/store';
import {
  analyticsTrack,
  getCheckin,
  isSoftReject,
  openBellvoDeepLinkForQuest,
  openFromPage,
  updateUserBusy,
  withTraceId,
} from '@/utils';
import { useLoadingView } from '../useLoadingView';
import { heldQuestRequiresCheckin } from './taskRules';
import { type HeldTasks } from './useHeldTasks';

const T = QUEST_TYPES;

/**
 * Goes unchanged into the request body as `action`, so a new member must be a value the endpoint
 * accepts.
 */
type StatusAction = 'START' | 'CANCEL_RESERVATION' | 'ABORT' | CancelOrderStatus;

/** Lets the loader's modal close first. */
const ALERT_DELAY_MS = 300;

const track = (event: string, source: 'RESERVATIONS_SCREEN' | 'TAKEN_TASKS_SCREEN', quest: Quest) =>
  analyticsTrack(event, taskActionProperties(source, quest));

function startQuestHandler(task: Quest): void {
  if (hasInAppForm(task)) return goToForm(task);
  const retailerName = task.store?.retailer?.name ?? '';
  openFromPage('QuestScreen', { showCamera: true, task, retailerName });
}

/** What the buttons of a held task's card do. One action runs at a time. */
export function useTaskActions(list: HeldTasks) {
  const session = useSession();
  const { userId, userTypeId } = session;
  const [taskToCancel, setTaskToCancel] = useState<Quest | null>(null);
  const { isLoading, withLoading } = useLoadingView();
  const { runExclusive } = useExclusive();

  // Works on the list's own copy of the quest, found by id, so a press on a quest that has since
  // left the list does nothing.
  async function questActionHandler({ type, payload }: QuestAction): Promise<unknown> {
    const quest = list.getQuests().find(({ id }) => id === payload.id);
    if (!quest) return;
    // Set before any branch runs, so that the check-in and the screens opened below already work
    // with the quest's brand. A quest without a brand leaves the stored domain as it was.
    if (quest.meta?.brand) store.dispatch(setBrandDomainByQuest(quest.meta.brand));
    // The check-in replaces the action: goToCheckin receives the quest but not the type, so the
    // pressed action is not resumed from here.
    if (heldQuestRequiresCheckin(type, quest)) return withLoading(() => goToCheckin(quest));

    switch (type) {
      case 'START':
        return start(quest);
      case 'OPEN_DEEP_LINK':
        return continueTask(quest);
      case 'UPLOAD_EVIDENCE':
      case 'CONTINUE_BATCH':
        return goToForm(quest);
      case 'CANCEL':
      case 'MANUAL_END':
        return cancel(quest, type === 'MANUAL_END');
    }
  }

  async function goToCheckin(quest: Quest): Promise<void> {
    // Renamed because `store` is already the app's state store in this module.
    const { store: place, location, type, brand } = quest;
    if (!place) return;
    // A second check-in at the cluster would replace the first one and restart the app.
    const isCheckedIn = covers(await getCheckin(), place.id);
    // When the cluster request brings no data, control falls through to the ordinary check-in of
    // the single store.
    if (!isCheckedIn && session.userTypeData.meta?.supportClustering && place.clusterId) {
      const { data: cluster } = await getCluster(place.clusterId);
      if (cluster) return openFromPage('CheckinCluster', { cluster, userId });
    }
    openFromPage('QuestsScreen', {
      quest,
      location,
      store: place,
      type,
      userId,
      userTypeId,
      brand,
    });
  }

  // Three paths: other types open at once with no request, delivery types open after a successful
  // START, and BELLVO_SHOPPER sends START but is opened by afterSuccess.
  async function start(quest: Quest): Promise<void> {
    const isOrder = DELIVERY_TYPES.includes(quest.type);
    const isPicking = isOrder && quest.type !== T.DELIVERY_SHOPPER;
    track(isPicking ? 'SELECT_START_PICKING' : 'SELECT_START_TASK', 'RESERVATIONS_SCREEN', quest);
    if (!isOrder && quest.type !== T.BELLVO_SHOPPER) return startQuestHandler(quest);

    const isStarted = await sendAction('START', quest);
    // sendAction has reloaded the list by now, so the quest is looked up again to open its current
    // copy; the pressed one serves when there is no match.
    if (isStarted && isOrder)
      startQuestHandler(findByReference(list.getQuests(), quest.id) ?? quest);
  }

  function continueTask(quest: Quest): void {
    // A BELLVO_SHOPPER quest for which isSoftReject holds skips the deep link and continues inside
    // the app like the other types.
    if (quest.type === T.BELLVO_SHOPPER && !isSoftReject(quest.countSoftReject)) {
      track('SELECT_OPEN_IN_BELLVO_APP', 'TAKEN_TASKS_SCREEN', quest);
      return void openBellvoDeepLinkForQuest(quest, session);
    }
    trackContinueTask(quest);
    if (resumesInWebForm(quest)) startQuestHandler(quest);
    else goToForm(quest);
  }

  // `manually` matters to the BELLVO_SHOPPER branch alone; the other types take the same path for
  // CANCEL and MANUAL_END.
  function cancel(quest: Quest, manually: boolean): void {
    if (quest.type === T.BELLVO_SHOPPER) {
      track(
        manually ? 'SELECT_FINISH_MANUALLY' : 'SELECT_CANCEL_TASK',
        'TAKEN_TASKS_SCREEN',
        quest,
      );
      openFromPage('CancelBellvoScreen', { quest, manually, onNavigateBack: () => {} });
    } else if (DELIVERY_TYPES.includes(quest.type)) {
      const source = 'RESERVATIONS_SCREEN';
      track('SELECT_CANCEL_TASK', source, quest);
      const onNavigateBack = () => void syncPresence();
      openFromPage('CancelGenericScreen', { quest, source, onNavigateBack });
    } else if (quest.type === T.SHOPPER) {
      setTaskToCancel(quest);
    } else {
      // Goes through onConfirmCancel so that the request gets an exclusive run of its own, apart
      // from the press that opened the dialog. `actions` is declared further down, which works
      // because the callback runs later.
      cancelQuestHandler(quest, (action) => actions.onConfirmCancel(action, quest));
    }
  }

  /** Sends the action, then reloads regardless of the outcome. Resolves to whether it succeeded. */
  const sendAction = (action: StatusAction, quest: Quest) =>
    withLoading(async () => {
      const body = { locale: strings.language, userId, action };
      const { error, traceId } = await requestForQuest(body, quest.id);
      // A START whose error counts as unanswered is marked like a success; any other error leaves
      // the quest unmarked.
      if (action === 'START' && (!error || isUnanswered(error))) markAsTaken(quest);
      if (!error) afterSuccess(action, quest);

      // Both reloads are awaited inside the job, so the loader stays up until they end and `start`
      // can rely on a fresh list.
      await session.updateUserData();
      await list.fetchQuests();
      if (error) {
        const message = withTraceId(error.statusText || strings.errorMessage, traceId);
        // The timer is not awaited: the job ends, the loader starts to close, and the alert
        // follows 300 ms later.
        setTimeout(() => showAlert(strings.errorTitle, message), ALERT_DELAY_MS);
      }
      void list.rankingUserInfoRequest();
      return !error;
    });

  // Runs before the reloads. A START of a delivery type needs nothing here, since `start` opens it
  // afterwards.
  function afterSuccess(action: StatusAction, quest: Quest): void {
    if (action === 'MANUALLY') return;
    if (action !== 'START') endOwnTask(quest);
    else if (quest.type === T.BELLVO_SHOPPER) {
      void updateUserBusy(userId, orderedBatchQuests(quest));
      void openBellvoDeepLinkForQuest(quest, session);
    }
  }

  const actions = useStable({
    onPressAction: (action: QuestAction) => void runExclusive(() => questActionHandler(action)),
    onConfirmCancel(action: Exclude<StatusAction, 'START'>, quest: Quest): void {
      void runExclusive(() => sendAction(action, quest));
    },
    onDismissCancel: () => setTaskToCancel(null),
    // Skips runExclusive, so a refresh can overlap an action. The loader then counts 2 jobs and
    // hides when both have ended.
    onRefresh: () => void withLoading(list.fetchQuests),
  });

  return { ...actions, taskToCancel, isLoading };
}
