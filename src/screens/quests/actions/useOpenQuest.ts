/*
 * Picks the way a task opens and takes the worker there. `startQuestHandler` prefers an in-app
 * form and otherwise opens the task page, while `goToBatchForm` first looks the reference up in
 * the loaded list. Tasks with the QUORVI form type are reported to the backend first, and a failed
 * report keeps their form closed.
 */
import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { TrainingStatus } from '@/model/User';
import { showAlert } from '@/platform/dialogs/alert';
import { type OrdersHandler } from '@/screens/orders-handler/shared/types';
import { reportTraining } from '@/services/account/training';
import { hasInAppForm } from '@/services/quests/taskKinds';
import { useSession, userDataOf } from '@/services/session';
import { openBellvoDeepLinkForQuest, openFromPage, storage, withTraceId } from '@/utils';
import { findByReference } from '../shared/batches';
import { goToForm } from '../shared/goToForm';
import { type QuestList } from '../useQuestList';

/** Opens a task in the in-app form, a web form or the client's app. */
export function useOpenQuest(params: QuestsScreenParams, list: QuestList, handler: OrdersHandler) {
  const session = useSession();

  function goToBatchForm(reference: string): void {
    const quest = findByReference(list.get().quests, reference);
    if (!quest) return;
    // A batch reference is a prefix followed by the member ids: `BTCH2,x` splits into two parts
    // and holds one task, `BTCH1,a,b,c` splits into four and holds three.
    const isBatchOfOne = reference.split(',').length === 2;
    if (isBatchOfOne && quest.type === QUEST_TYPES.BELLVO_SHOPPER) openClientApp(quest);
    else goToForm(quest);
  }

  function openClientApp(quest: Quest): void {
    void openBellvoDeepLinkForQuest(quest, userDataOf(session));
  }

  async function startQuestHandler(task: Quest): Promise<void> {
    // A task without a reservation gets this worker's on a copy, so the object in the list stays
    // unchanged.
    const quest = task.reservation ? task : { ...task, reservation: { userId: params.userId } };
    if (hasInAppForm(quest)) {
      if (quest.formType !== 'QUORVI' || (await reportInStore(quest))) goToForm(quest);
      return;
    }
    // An invitation on screen takes priority.
    if (handler.getState().popupQuest) return;
    openFromPage('TaskScreen', {
      showCamera: true,
      task: quest,
      retailerName: quest.store?.retailer?.name ?? '',
      onGoBack: () => void list.fetchQuests(true),
    });
  }

  /** Reports the worker's current store and task to the backend. Returns whether that succeeded. */
  async function reportInStore(quest: Quest): Promise<boolean> {
    void storage.set('TEMPORARY_HELPER_TRAINING_ID', String(quest.store?.id ?? ''));
    void storage.set('TEMPORARY_HELPER_TRAINING_TASK_ID', quest.id);

    list.set({ isFullScreenLoading: true });
    const failedTrace = await reportTraining(TrainingStatus.IN_STORE, quest);
    // Cleared before the result is checked, so the overlay goes away on failure too, ahead of the
    // alert.
    list.set({ isFullScreenLoading: false });
    // Success is `undefined`, and a string is the trace id of a failure. Compare with `undefined`
    // rather than by truthiness, or an empty trace id would pass as success.
    if (failedTrace === undefined) return true;
    showAlert('', withTraceId(strings.networkError, failedTrace));
    return false;
  }

  return { goToForm, goToBatchForm, openClientApp, startQuestHandler };
}

export type OpenQuest = ReturnType<typeof useOpenQuest>;
