import { type Quest } from '@/model/Quest';
import { type TrainingStatus } from '@/model/User';
import { putRequest } from '@/services/api/clients';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { storage } from '@/services/storage/storage';

type Stage = (typeof TrainingStatus)[keyof typeof TrainingStatus];

/** Tells the platform how far a worker is with a task, and where. Answers the trace of a failure. */
export async function reportTraining(
  trainingStatus: Stage,
  { id, store }: Quest,
): Promise<string | undefined> {
  void storage.set('TEMPORARY_HELPER_TRAINING_STATUS', trainingStatus);
  const request = { trainingStatus, trainingStoreId: store?.id, trainingTaskId: id };
  const { error, traceId } = await putRequest(k.api.UPDATE_USER_SETTINGS, request);
  if (!error) return undefined;
  errorTrack(new Error('update-user'), { error, request, traceId });
  return traceId;
}
