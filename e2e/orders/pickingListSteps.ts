import { productOf } from '../../backend/world/orders';
import { type SubmissionRecord } from '../../src/model/Submission';

/** `storage` for a worker who has seen the picking list's tours. */
export const toursSeen = {
  INSTRUCTIONS_BATCHING_SHOWED: 'true',
  SHOW_MORE_OPTIONS_TOOLTIP: 'true',
  VALIDATE_REMPLACEMENTS_TOOLTIP: 'true',
};

/** A record in which each line waits for the customer's answer on the product paired with it. */
export function withSuggestions(questId: string, pairs: [line: string, suggestion: string][]) {
  const record = {
    productState: {},
    productAnswers: {},
    additionalProducts: {},
  } as SubmissionRecord;
  for (const [line, sku] of pairs) {
    Object.assign(record.productState, { [line]: 'PENDING', [sku]: 'SUGGESTED' });
    Object.assign(record.productAnswers, { [line]: { 1: 1 }, [sku]: { 1: 2 } });
    record.additionalProducts[sku] = productOf({
      sku,
      questId,
      parentId: line,
      replacingTo: line,
      replacementType: 'WHATSAPP',
      replacementState: 'WAITING_FOR_RESPONSE',
    });
  }
  return record;
}
