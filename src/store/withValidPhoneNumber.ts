import { SUBMISSION_FLAGS } from '@/model/Submission';
import { store } from './store';

/** Whether the customer can be messaged. True for a task without a record. */
export const withValidPhoneNumber = (questId: string): boolean => {
  const record = store.getState().submission.quests[questId];
  return !record?.flags?.includes(SUBMISSION_FLAGS.INVALID_PHONE_NUMBER);
};
