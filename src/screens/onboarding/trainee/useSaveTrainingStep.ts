import { type Quest } from '@/model/Quest';
import { storeTrainingStep, type TrainingStep } from '@/services/account/training';
import { errorTrack } from '@/services/errors';
import { alertNetworkError } from '../shared/alertNetworkError';
import { useProfileWrites } from '../shared/useProfileWrites';

/** Settings writes are not traced. */
const traceId = 'n/a';

/** Saves where a restart resumes the trainee. Resolves to false after alerting to a failure. */
export function useSaveTrainingStep() {
  const { saveSettings } = useProfileWrites();

  return async (trainingStatus: TrainingStep, { store }: Quest): Promise<boolean> => {
    const request = { trainingStatus, trainingStoreId: store?.id, trainingTaskId: '' };
    const { error } = await saveSettings(request);
    if (error) {
      errorTrack(new Error('update-user'), { error, request, traceId });
      alertNetworkError(traceId);
      return false;
    }
    await storeTrainingStep(trainingStatus, store?.id);
    return true;
  };
}
