/*
 * Reports an order's product figures, either as an analytics event or with the change to ready for
 * delivery. Both paths read the record from the store when they are called, so callers pass no
 * record, and an order without one is reported from an empty record.
 */
import { type FormSchema } from '@/model/Form';
import { PICKING_STATUS, type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';
import { getProductsSummary } from '@/services/picking/pickingReports';
import { getProductTotals } from '@/services/submission/finalOrder';
import { readRecord } from '@/store/readRecord';
import { createSubmissionRecord } from '@/store/submission/record';
import { analyticsTaxonomies, updateQuestInProgressStatus } from '@/utils';

export type Order = { quest: Quest; schema: FormSchema };

/** The order's current record, or an empty one. */
export const getRecord = ({ id }: Quest): SubmissionRecord =>
  readRecord(id) ?? createSubmissionRecord(id);

/** Sends a task event with the order's product totals. */
export function trackWithTotals({ quest, schema }: Order, event: string, source: string): void {
  analyticsTaxonomies(quest, event, source, getProductTotals(schema, getRecord(quest)));
}

/**
 * Returns the result of the status update, so the caller chooses whether to wait for it.
 */
export function reportReadyForDelivery({ quest, schema }: Order, updateQuestsByUser = true) {
  const data = { upsellingSummary: getProductsSummary(schema, getRecord(quest)) };
  return updateQuestInProgressStatus(quest, PICKING_STATUS.READY_FOR_DELIVERY, schema, data, {
    updateQuestsByUser,
  });
}
