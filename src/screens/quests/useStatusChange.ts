import { useRef } from 'react';
import { strings } from '@/locales';
import { TASK_STATUS } from '@/model/cardStatus';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { UserTypeId } from '@/model/User';
import { showAlert } from '@/platform/dialogs/alert';
import { type ApiError } from '@/services/api/clients';
import { requestForQuest } from '@/services/api/questActions';
import { type Refusal, refusalOf } from '@/services/quests/refusals';
import { isBatch } from '@/services/quests/taskKinds';
import { useSession } from '@/services/session';
import { withTraceId } from '@/utils';
import { type OpenQuest } from './useOpenQuest';
import { type QuestList } from './useQuestList';
import { type Reservation } from './useReservation';

const T = QUEST_TYPES;

export type StatusAction =
  | 'RESERVE'
  | 'START'
  | 'CANCEL_RESERVATION'
  | 'ABORT'
  | 'CANCEL_DELIVERY'
  | 'MANUALLY'
  | 'DELIVERED';

type Options = {
  /** Other tasks can be tried yet: that this one is gone is nothing to tell. */
  isQuiet?: boolean;
  /** The caller opens the task itself. */
  opensItself?: boolean;
};

/** These report how far the task is; all others change who has it. */
const isProgress = (action: StatusAction) => action === 'MANUALLY' || action === 'DELIVERED';

const LIMIT_ALERT_MS = 1000;

/** Changes a task's status on the server, and then the list. */
export function useStatusChange(
  params: QuestsScreenParams,
  list: QuestList,
  open: OpenQuest,
  { getActiveReservation }: Reservation,
) {
  const { updateUserData, userTypeId } = useSession();
  const { get, set, fetchQuests, stopLoading } = list;
  /** Tasks that may have become the worker's without the app having heard of it. */
  const unsure = useRef(new Set<string>());

  /** Answers what went wrong, if anything did. */
  async function updateQuestStatus(
    questId: string,
    action: StatusAction,
    quest?: Quest,
    { isQuiet, opensItself }: Options = {},
  ): Promise<Refusal['kind'] | null> {
    set({ isFullScreenLoading: true });
    const body = { locale: strings.language, userId: params.userId, action };
    const { error, traceId } = isProgress(action)
      ? await requestForQuest({ ...body, status: action }, questId, 'put', '/in-progress')
      : await requestForQuest(body, questId);
    if (error) return refuse(questId, error, traceId, isQuiet);

    unsure.current.delete(questId);
    const forBellvo = quest?.type === T.BELLVO_SHOPPER;
    if (forBellvo && action === 'START' && !quest.batching?.batchSize) open.openClientApp(quest);
    const isShift = get().quests.some(({ id, type }) => id === questId && type === T.RESERVATION);
    await updateUserData();
    // Who has a shift may take orders from now on.
    await Promise.all([isShift && getActiveReservation(), fetchQuests()]);
    if (opensItself || !quest) return null;
    if (forBellvo && action === 'RESERVE') open.goToForm(quest);
    else if (isBatch(quest)) open.goToBatchForm(questId);
    return null;
  }

  const understood = () => [{ text: strings.understood, onPress: () => void fetchQuests(true) }];

  function refuse(questId: string, error: ApiError, traceId: string, isQuiet = false) {
    const quest = get().quests.find(({ id }) => id === questId);
    const refusal = refusalOf(error, quest?.brand?.id);
    const { kind } = refusal;

    if (kind === 'inProgressLimit') {
      setTimeout(() => {
        stopLoading();
        showAlert(strings.errorOops, strings.errorInProgressLimitReached);
      }, LIMIT_ALERT_MS);
      return kind;
    }
    stopLoading();
    if (kind === 'alreadyInProgress' && userTypeId === UserTypeId.TRAINEE) return null;

    // Also once the action before went through, and the load after it did not.
    const isOutdated = unsure.current.delete(questId) || get().hasFailed;
    switch (kind) {
      case 'card':
        // The one who was quicker may have been this worker.
        if (isOutdated && refusal.status === TASK_STATUS.justReservedByOther) void fetchQuests();
        else set({ refused: { ...get().refused, [questId]: refusal.status } });
        // The card of the training has no place for a reason.
        if (quest?.type === T.Dummy && !isQuiet) {
          showAlert(strings.errorOops, strings.taskAlreadyTaken);
        }
        break;
      case 'batchGone':
        showAlert(strings.oops, strings.alert_refresh_reservation, understood());
        break;
      case 'unanswered':
        unsure.current.add(questId);
        showAlert('', withTraceId(strings.networkError, traceId), understood());
        break;
      case 'alreadyInProgress':
        // Started on another phone: the list does not know it yet.
        showAlert(strings.errorOops, strings.errorInProgressLimitReached);
        void fetchQuests(true);
        break;
      case 'failed':
        // The task may have changed since the list was loaded, as when its reservation ran out.
        if (!isQuiet) showAlert('', withTraceId(strings.networkError, traceId), understood());
    }
    void updateUserData();
    return kind;
  }

  return updateQuestStatus;
}

export type UpdateQuestStatus = ReturnType<typeof useStatusChange>;
