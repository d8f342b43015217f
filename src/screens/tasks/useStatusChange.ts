import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { UserTypeId } from '@/model/User';
import { showAlert } from '@/platform/alert';
import { type ApiError } from '@/services/api/clients';
import { requestForQuest } from '@/services/api/questActions';
import { useSession } from '@/services/session';
import { refusalOf } from '@/services/tasks/refusals';
import { isBatch } from '@/services/tasks/taskKinds';
import { type QuestsScreenParams } from '@/services/tasks/types';
import { type OpenQuest } from './useOpenQuest';
import { type QuestList } from './useQuestList';

export type StatusAction =
  | 'RESERVE'
  | 'START'
  | 'CANCEL_RESERVATION'
  | 'ABORT'
  | 'CANCEL_DELIVERY'
  | 'MANUALLY'
  | 'DELIVERED';

type Options = {
  /** Other tasks can be tried yet: a failure is nothing to tell. */
  isQuiet?: boolean;
  /** The caller opens the task itself. */
  opensItself?: boolean;
};

/** These report how far the task is; all others change who has it. */
const isProgress = (action: StatusAction) => action === 'MANUALLY' || action === 'DELIVERED';

const LIMIT_ALERT_MS = 1000;

/** Changes a task's status on the server, and then the list. */
export function useStatusChange(params: QuestsScreenParams, list: QuestList, open: OpenQuest) {
  const { updateUserData, userTypeId } = useSession();
  const { get, set, fetchQuests, stopLoading } = list;

  /** Answers whether it failed. */
  async function updateQuestStatus(
    questId: string,
    action: StatusAction,
    quest?: Quest,
    { isQuiet, opensItself }: Options = {},
  ): Promise<boolean> {
    set({ isFullScreenLoading: true });
    const body = { locale: strings.language, userId: params.userId, action };
    const { error, traceId } = isProgress(action)
      ? await requestForQuest({ ...body, status: action }, questId, 'put', '/in-progress')
      : await requestForQuest(body, questId);
    if (error) return refuse(questId, error, traceId, isQuiet);

    const forBellvo = quest?.type === QUEST_TYPES.BELLVO_SHOPPER;
    if (forBellvo && action === 'START' && !quest.batching?.batchSize) open.openClientApp(quest);
    await updateUserData();
    await fetchQuests();
    if (opensItself || !quest) return false;
    if (forBellvo && action === 'RESERVE') open.goToForm(quest);
    else if (isBatch(quest)) open.goToBatchForm(questId);
    return false;
  }

  async function refuse(questId: string, error: ApiError, traceId: string, isQuiet = false) {
    const quest = get().quests.find(({ id }) => id === questId);
    const refusal = refusalOf(error, quest?.brand?.id);

    if (refusal.kind === 'inProgressLimit') {
      setTimeout(() => {
        stopLoading();
        showAlert(strings.errorOops, strings.errorInProgressLimitReached);
      }, LIMIT_ALERT_MS);
      return true;
    }
    stopLoading();
    if (refusal.kind === 'alreadyInProgress' && userTypeId === UserTypeId.TRAINEE) return false;

    switch (refusal.kind) {
      case 'card':
        set({ refused: { ...get().refused, [questId]: refusal.status } });
        break;
      case 'batchGone':
        showAlert(strings.oops, strings.alert_refresh_reservation, [
          { text: strings.understood, onPress: () => void fetchQuests(true) },
        ]);
        break;
      case 'alreadyInProgress':
        // Started on another phone: the list does not know it yet.
        showAlert(strings.errorOops, strings.errorInProgressLimitReached);
        void fetchQuests(true);
        break;
      case 'failed':
        if (!isQuiet) showAlert('', `${strings.networkError}\n\nTraceId: ${traceId}`);
    }
    await updateUserData();
    return true;
  }

  return updateQuestStatus;
}

export type UpdateQuestStatus = ReturnType<typeof useStatusChange>;
