import { strings } from '@/locales';
import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { TrainingStatus, type UserProfile, UserTypeId } from '@/model/User';
import { showAlert } from '@/platform/dialogs/alert';
import { putRequest } from '@/services/api/clients';
import { getQuestById } from '@/services/api/graphqlApi';
import { k } from '@/services/config';
import { errorTrack } from '@/services/errors';
import { withTraceId } from '@/services/format/formatters';
import { storage } from '@/services/storage/storage';
import { readJson } from '@/services/storage/storedJson';
import { STAGES_ERP, updateStageInERP } from './stages';

export type TrainingStep = (typeof TrainingStatus)[keyof typeof TrainingStatus];

type TrainingTask = { id: Quest['id']; store?: { id?: number | null } | null };

/** Reports the worker's training status, store and task. Returns the trace id on failure. */
export async function reportTraining(
  trainingStatus: TrainingStep,
  { id, store }: TrainingTask,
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

/** `isUnconfirmed`: the task is being submitted, and its response may be lost. */
type StoredTask = TrainingTask & { isUnconfirmed?: boolean };

const submittedKey = (userId: string) => `${k.storageKeys.SUBMITTED_TRAINING}-${userId}`;

export async function storeTrainingTask(
  userId: string,
  { id, store }: TrainingTask,
  isUnconfirmed: boolean,
) {
  const task: StoredTask = { id, store: { id: store?.id }, isUnconfirmed };
  await storage.set(submittedKey(userId), JSON.stringify(task));
}

/**
 * Completes the in-store training after its task was submitted. Returns the trace id on failure;
 * safe to retry. The store no longer lists the task, so it is kept on the phone until the backend
 * knows: see `resumeTraining`.
 */
export async function completeTraining(
  userId: string,
  task: TrainingTask,
): Promise<string | undefined> {
  await storeTrainingTask(userId, task, false);
  const failedTrace = await reportTraining(TrainingStatus.SUBMITTED_TASK, task);
  if (failedTrace !== undefined) return failedTrace;
  await storage.removeItem(submittedKey(userId));
  await updateStageInERP(STAGES_ERP.DUMMY_COMPLETED);
  return undefined;
}

export const isTrainee = ({ userTypeId }: Pick<UserProfile, 'userTypeId'>): boolean =>
  userTypeId === UserTypeId.TRAINEE;

/** Whether the worker's profile still has the in-store training under way at this store. */
export const isTrainingAt = (worker: UserProfile, storeId: number | null | undefined): boolean =>
  isTrainee(worker) &&
  worker.settings?.trainingStatus === TrainingStatus.IN_STORE &&
  String(worker.settings.trainingStoreId) === String(storeId);

const askToRetry = (traceId: string) =>
  new Promise<boolean>((resolve) =>
    showAlert(strings.errorTitle, withTraceId(strings.networkError, traceId), [
      { text: strings.close, onPress: () => resolve(false) },
      { text: strings.retry, onPress: () => resolve(true) },
    ]),
  );

async function isSubmitted(task: TrainingTask, userId: string): Promise<boolean> {
  const { data, error, traceId } = await getQuestById({ questId: task.id });
  // A "no" would make the trainee begin anew.
  if (error) return (await askToRetry(traceId)) && isSubmitted(task, userId);
  const isOwn = String(data?.reservation?.userId) === String(userId);
  return (
    isOwn && (data?.status === QUEST_STATUS.REVIEWING || data?.status === QUEST_STATUS.APPROVED)
  );
}

async function repeatReport(userId: string, worker: UserProfile): Promise<boolean> {
  const task = await readJson<StoredTask>(submittedKey(userId));
  if (!task) return false;
  if (!isTrainingAt(worker, task.store?.id)) {
    await storage.removeItem(submittedKey(userId));
    return false;
  }
  if (task.isUnconfirmed && !(await isSubmitted(task, userId))) return false;
  for (;;) {
    const failedTrace = await completeTraining(userId, task);
    if (failedTrace === undefined) return true;
    if (!(await askToRetry(failedTrace))) return false;
  }
}

/** By worker, so that app start and task list share one request. */
const running = new Map<string, Promise<boolean>>();

/**
 * Completes a training whose task was submitted, but whose report failed or was cut off. Resolves
 * to whether there was one and it is now complete.
 */
export async function resumeTraining(worker: UserProfile): Promise<boolean> {
  const { userId } = worker;
  if (!userId) return false;
  const result =
    running.get(userId) ?? repeatReport(userId, worker).finally(() => running.delete(userId));
  running.set(userId, result);
  return result;
}
