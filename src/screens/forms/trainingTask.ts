import { type Quest } from '@/model/Quest';
import { putRequest } from '@/services/api/clients';
import { type Session } from '@/services/session';
import { errorTrack, k, STAGES_ERP, storage, updateStageInERP } from '@/utils';

/** Somebody who learns the work at a store, on a task made for it. */
const TRAINEE = 163;
const SUBMITTED_TASK = 'SUBMITTED_TASK';

export const isTrainee = ({ userTypeId }: Pick<Session, 'userTypeId'>): boolean =>
  userTypeId === TRAINEE;

/** Ends the training at the store. Answers the trace of a failure; the step can be repeated. */
export async function completeTraining(quest: Quest): Promise<string | undefined> {
  await storage.set('TEMPORARY_HELPER_TRAINING_STATUS', SUBMITTED_TASK);
  const request = {
    trainingStatus: SUBMITTED_TASK,
    trainingStoreId: quest.store?.id,
    trainingTaskId: quest.id,
  };
  const { error, traceId } = await putRequest(k.api.UPDATE_USER_SETTINGS, request);
  if (error) {
    errorTrack(new Error('update-user'), { error, request, traceId });
    return traceId;
  }
  await updateStageInERP(STAGES_ERP.DUMMY_COMPLETED);
  return undefined;
}
