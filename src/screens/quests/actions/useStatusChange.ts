import { useRef } from 'react';
import { strings } from '@/locales';
import { TASK_STATUS } from '@/model/cardStatus';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type QuestsScreenParams } from '@/model/routeParams/marketplace';
import { UserTypeId } from '@/model/User';
import { showAlert } from '@/platform/dialogs/alert';
import { type ApiError } from '@/services/api/clients';
import { requestForQuest } from '@/services/api/questActions';
import { endOwnTask } from '@/services/batch/endOrder';
import { markAsTaken } from '@/services/batch/takenOrders';
import { isUnanswered, type Refusal, refusalOf } from '@/services/quests/refusals';
import { isBatch } from '@/services/quests/taskKinds';
import { useSession } from '@/services/session';
import { withTraceId } from '@/utils';
import { type QuestList } from '../useQuestList';
import { type OpenQuest } from './useOpenQuest';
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
  /** Suppresses the "already taken" and generic alerts while other tasks remain to try. */
  isSilent?: boolean;
  /** The caller opens the task itself. */
  skipOpen?: boolean;
};

const CANCELLATIONS: readonly StatusAction[] = ['CANCEL_RESERVATION', 'ABORT', 'CANCEL_DELIVERY'];

const LIMIT_ALERT_MS = 1000;

/** Updates a task's status on the server, then reloads the list. */
export function useStatusChange(
  params: QuestsScreenParams,
  list: QuestList,
  open: OpenQuest,
  { getActiveReservation }: Reservation,
) {
  const { updateUserData, userTypeId } = useSession();
  const { get, set, fetchQuests, stopLoading } = list;
  /** Tasks whose request got no response, so the worker may already hold them. */
  const unconfirmedIds = useRef(new Set<string>());

  /**
   * Returns the kind of failure, or null on success. With `skipOpen`, "notListed" is a batch that was
   * taken, but cannot be opened yet.
   */
  async function changeStatus(
    questId: string,
    action: StatusAction,
    quest?: Quest,
    { isSilent, skipOpen }: Options = {},
  ): Promise<Refusal['kind'] | 'notListed' | null> {
    set({ isFullScreenLoading: true });
    const listed = get().quests.find(({ id }) => id === questId);
    const body = { locale: strings.language, userId: params.userId, action };
    const { error, traceId } = await requestForQuest(body, questId);
    const isTaking = action === 'RESERVE' || action === 'START';
    if (isTaking && (!error || isUnanswered(error))) markAsTaken(listed ?? { id: questId });
    if (error) return handleError(questId, error, traceId, isSilent);

    unconfirmedIds.current.delete(questId);
    if (listed && CANCELLATIONS.includes(action)) endOwnTask(listed);
    const forBellvo = quest?.type === T.BELLVO_SHOPPER;
    if (forBellvo && action === 'START' && !quest.batching?.batchSize) open.openClientApp(quest);
    const isShift = listed?.type === T.RESERVATION;
    const { quests } = get();
    await updateUserData();
    // Booking a shift changes which orders the worker may take.
    await Promise.all([isShift && getActiveReservation(), fetchQuests()]);
    if (!quest) return null;
    // A batch that was just taken has its reservation only in the new list, and the platform refuses
    // its reports without one. Offline, the list is not even requested.
    if (isBatch(quest) && !quest.reservation && (get().hasFailed || get().quests === quests)) {
      stopLoading();
      return skipOpen ? 'notListed' : null;
    }
    if (skipOpen) return null;
    if (forBellvo && action === 'RESERVE') open.goToForm(quest);
    else if (isBatch(quest)) open.goToBatchForm(questId);
    return null;
  }

  const understoodButtons = () => [
    { text: strings.understood, onPress: () => void fetchQuests(true) },
  ];

  function handleError(questId: string, error: ApiError, traceId: string, isSilent = false) {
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

    // The list is also outdated if an earlier action succeeded but its reload failed.
    const isOutdated = unconfirmedIds.current.delete(questId) || get().hasFailed;
    switch (kind) {
      case 'card':
        // The "other" worker may be this one.
        if (isOutdated && refusal.status === TASK_STATUS.justReservedByOther) void fetchQuests();
        else set({ refused: { ...get().refused, [questId]: refusal.status } });
        // The training card has no room to show the reason.
        if (quest?.type === T.Dummy && !isSilent) {
          showAlert(strings.errorOops, strings.taskAlreadyTaken);
        }
        break;
      case 'batchGone':
        showAlert(strings.oops, strings.alert_refresh_reservation, understoodButtons());
        break;
      case 'unanswered':
        unconfirmedIds.current.add(questId);
        showAlert('', withTraceId(strings.networkError, traceId), understoodButtons());
        break;
      case 'alreadyInProgress':
        // Started on another device, so the list is stale.
        showAlert(strings.errorOops, strings.errorInProgressLimitReached);
        void fetchQuests(true);
        break;
      case 'failed':
        // The task may have changed since the list loaded, e.g. its reservation expired.
        if (!isSilent)
          showAlert('', withTraceId(strings.networkError, traceId), understoodButtons());
    }
    void updateUserData();
    return kind;
  }

  return changeStatus;
}

export type ChangeStatus = ReturnType<typeof useStatusChange>;
