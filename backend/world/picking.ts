import { badRequest } from '../http/refusal';
import { type Json, record } from '../http/values';

/** What the retailers and their customers know of the orders being picked. */
export class Picking {
  /** Ids of the tasks whose order the retailer has cancelled. The platform learns of it by asking. */
  readonly cancelledOrders = new Set<string>();

  /** The replacements last suggested to each customer, by task id. */
  readonly suggestions = new Map<string, Json[]>();

  suggest(questId: string, replacements: unknown) {
    const entries = Array.isArray(replacements) ? replacements.map(record) : [];
    const isComplete = ({ originalProduct, suggestions }: Json) =>
      record(originalProduct).sku && Array.isArray(suggestions) && record(suggestions[0]).sku;
    if (entries.length === 0 || !entries.every(isComplete)) {
      throw badRequest('Each replacement needs an original product and a suggestion');
    }
    this.suggestions.set(questId, entries);
  }
}
