import { type SubmissionFlag } from '@/model/Submission';
import { type AppDispatch } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';

type Thunk = ReturnType<typeof SubmissionActions.setQuestStatusFlag>;

/**
 * Writes to one order's record. Without an order id it does nothing: the store's actions would fall
 * back to the current task, which may be another customer's.
 */
export function orderWriter(dispatch: AppDispatch, questId: string) {
  const write = (action: Thunk) => {
    if (questId) dispatch(action);
  };
  return {
    write,
    setFlag: (flag: SubmissionFlag) => write(SubmissionActions.setQuestStatusFlag(flag, questId)),
    removeFlag: (flag: SubmissionFlag) =>
      write(SubmissionActions.removeQuestStatusFlag(flag, questId)),
  };
}
