import { type Quest } from '@/model/Quest';
import { TrainingStatus, UserTypeId } from '@/model/User';
import { reportTraining } from '@/services/account/training';
import { type Session } from '@/services/session';
import { STAGES_ERP, updateStageInERP } from '@/utils';

/** Somebody who learns the work at a store, on a task made for it. */
export const isTrainee = ({ userTypeId }: Pick<Session, 'userTypeId'>): boolean =>
  userTypeId === UserTypeId.TRAINEE;

/** Ends the training at the store. Answers the trace of a failure; the step can be repeated. */
export async function completeTraining(quest: Quest): Promise<string | undefined> {
  const failedTrace = await reportTraining(TrainingStatus.SUBMITTED_TASK, quest);
  if (failedTrace === undefined) await updateStageInERP(STAGES_ERP.DUMMY_COMPLETED);
  return failedTrace;
}
