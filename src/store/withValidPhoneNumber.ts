import { SUBMISSION_FLAGS } from '@/model/Submission';
import { store } from './store';

/** Whether the customer can be reached by message. A task without a record counts as yes. */
export const withValidPhoneNumber = (questId: string): boolean => {
  const record = store.getState().submission.quests[questId];
  return !record?.flags?.includes(SUBMISSION_FLAGS.INVALID_PHONE_NUMBER);
};
