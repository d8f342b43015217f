import { SUBMISSION_FLAGS, SUBMISSION_STEP, type SubmissionRecord } from '@/model/Submission';

/** The order has gone to the review step or the cashier: what changes now would not be charged. */
export const isOrderClosed = (record: SubmissionRecord | undefined): boolean =>
  !!record?.syncedFinalStep ||
  !!record?.flags.includes(SUBMISSION_FLAGS.FINAL_ORDER_SENT) ||
  record?.localState === SUBMISSION_STEP.PICKING_CUSTOMS ||
  record?.localState === SUBMISSION_STEP.PICKING_CASHIER;
