import { SUBMISSION_FLAGS, type SubmissionFlag } from '@/model/Submission';

/** The suggestions have reached the customer, and the time to answer them is running. */
export const isAwaitingCustomer = (flags: readonly SubmissionFlag[] | undefined = []): boolean =>
  flags.includes(SUBMISSION_FLAGS.STOCKOUTS_HAS_INITIALIZED) &&
  !flags.includes(SUBMISSION_FLAGS.STOCKOUTS_FINISHED);
