import { type Quest } from '@/model/Quest';
import { TrainingStatus, UserTypeId } from '@/model/User';
import { reportTraining } from '@/services/account/training';
import { type Session } from '@/services/session';
import { STAGES_ERP, updateStageInERP } from '@/utils';

export const isTrainee = ({ userTypeId }: Pick<Session, 'userTypeId'>): boolean =>
  userTypeId === UserTypeId.TRAINEE;

/** Completes the in-store training. Returns the trace id on failure; safe to retry. */
export async function completeTraining(quest: Quest): Promise<string | undefined> {
  const failedTrace = await reportTraining(TrainingStatus.SUBMITTED_TASK, quest);
  if (failedTrace === undefined) await updateStageInERP(STAGES_ERP.DUMMY_COMPLETED);
  return failedTrace;
}
