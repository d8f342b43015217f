import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { showAlert } from '@/platform/dialogs/alert';
import { getQuestById } from '@/services/api/graphqlApi';
import { updateQuestStatus } from '@/services/api/questActions';
import { type ApiError } from '@/services/api/result';
import { endOwnOrder } from '@/services/batch/endOrder';
import { standingOf } from '@/services/batch/workLeft';
import { errorTrack, withTraceId } from '@/utils';

export type Cancellation = {
  quest: Quest;
  /** Defaults to the task's id. Needed when that is a batch reference. */
  questId?: string;
  status: 'ABORT' | 'CANCEL_DELIVERY' | 'MANUALLY';
  additionalData?: Record<string, unknown>;
};

/** False if the task cannot be loaded. */
async function isReleased(questId: string, userId: string | null | undefined): Promise<boolean> {
  const { data } = await getQuestById({ questId });
  return !!data && !!userId && standingOf(data, userId) === 'ended';
}

/** One attempt, for a screen that shows the failure itself. */
export async function postCancellation(cancellation: Cancellation) {
  const { quest, questId = quest.id, status, additionalData } = cancellation;
  const userId = quest.reservation?.userId;
  const result = await updateQuestStatus(userId, questId, status, quest, additionalData);
  const { error, traceId } = result;
  if (error) errorTrack(new Error('cancel-task'), { error, questId, status, traceId });
  const isCancellation = status !== 'MANUALLY';
  // If only the response was lost, the task is gone and every retry would be refused.
  const isDone = !error || (isCancellation && (await isReleased(questId, userId)));
  if (isDone && isCancellation) endOwnOrder({ ...quest, id: questId });
  return isDone ? { error: null, traceId } : result;
}

const askToRetry = (error: ApiError, traceId: string) =>
  new Promise<boolean>((resolve) =>
    showAlert(
      strings.errorTitle,
      withTraceId(error.statusText, traceId),
      [
        { text: strings.close, style: 'cancel', onPress: () => resolve(false) },
        { text: strings.retry, onPress: () => resolve(true) },
      ],
      { cancelable: false },
    ),
  );

/**
 * Ends a task, offering a retry after each failure. Resolves to true once the server has accepted
 * it, and to false if the worker gives up: the task is then still running.
 */
export async function sendCancellation(cancellation: Cancellation): Promise<boolean> {
  const { error, traceId } = await postCancellation(cancellation);
  if (!error) return true;
  return (await askToRetry(error, traceId)) && sendCancellation(cancellation);
}
