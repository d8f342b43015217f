import { type Quest } from '@/model/Quest';
import { type TrainingStatus } from '@/model/User';
import { putRequest } from '@/services/api/clients';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { storage } from '@/services/storage/storage';

export type TrainingStep = (typeof TrainingStatus)[keyof typeof TrainingStatus];

/** Reports the worker's training status, store and task. Returns the trace id on failure. */
export async function reportTraining(
  trainingStatus: TrainingStep,
  { id, store }: Quest,
): Promise<string | undefined> {
  void storage.set('TEMPORARY_HELPER_TRAINING_STATUS', trainingStatus);
  const request = { trainingStatus, trainingStoreId: store?.id, trainingTaskId: id };
  const { error, traceId } = await putRequest(k.api.UPDATE_USER_SETTINGS, request);
  if (!error) return undefined;
  errorTrack(new Error('update-user'), { error, request, traceId });
  return traceId;
}

/** Keeps the trainee's step and store on the phone. */
export async function storeTrainingStep(step: TrainingStep, storeId: number | undefined) {
  await storage.set('TEMPORARY_HELPER_TRAINING_STATUS', step);
  await storage.set('TEMPORARY_HELPER_TRAINING_ID', String(storeId ?? ''));
}
