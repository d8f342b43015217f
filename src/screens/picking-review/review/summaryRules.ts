import { type FormSchema, type OrderProduct } from '@/model/Form';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { PRODUCT_STATE } from '@/model/Submission';
import { roundTo } from '@/services/picking/pickingReports';
import { getFillRate, toHundredths } from '@/services/submission/finalOrder';
import { type PickedRecord, readPickedOrder } from '../shared/pickedOrder';

export type SummaryLine = { product: OrderProduct; quantity: number; ordered: number };

export type OrderSummary = Record<'found' | 'modified' | 'added' | 'deleted', SummaryLine[]>;

/**
 * Puts every order line and every added product in exactly one list. A replacement or a related
 * product is counted with the line that it stands for.
 */
export function getOrderSummary(
  schema: FormSchema,
  record: Partial<PickedRecord> | undefined,
): OrderSummary {
  const { lines, additional, stateOf, quantityOf, replacementOf } = readPickedOrder(schema, record);
  const summary: OrderSummary = { found: [], modified: [], added: [], deleted: [] };

  for (const product of lines) {
    const ordered = product.quantity ?? 0;
    const replacement = replacementOf(product);
    const quantity = quantityOf((replacement ?? product).id);
    const line = { product, quantity, ordered };
    if (replacement) summary.modified.push(line);
    // A replaced line keeps its ordered quantity as its answer.
    else if (quantity <= 0 || stateOf(product.id) === PRODUCT_STATE.REPLACED) {
      summary.deleted.push({ ...line, quantity: ordered });
    } else if (toHundredths(quantity) === toHundredths(ordered)) summary.found.push(line);
    else summary.modified.push(line);
  }

  const lineIds = new Set<unknown>(lines.map(({ id }) => id));
  for (const product of additional) {
    const { id, replacingTo, relatingTo } = product;
    const isPicked = stateOf(id) === PRODUCT_STATE.IN_CART && quantityOf(id) > 0;
    if (isPicked && ![id, replacingTo, relatingTo].some((key) => lineIds.has(key))) {
      summary.added.push({ product, quantity: quantityOf(id), ordered: 0 });
    }
  }
  return summary;
}

/** A courier's order was picked by someone else, so its lines count as ordered. */
export function getTaskSummary(
  quest: Quest,
  schema: FormSchema,
  record: Partial<PickedRecord> | undefined,
): OrderSummary {
  if (quest.type !== QUEST_TYPES.DELIVERY_SHOPPER) return getOrderSummary(schema, record);
  const found = (schema.products ?? []).map((product) => {
    const ordered = product.quantity ?? 0;
    return { product, quantity: ordered, ordered };
  });
  return { found, modified: [], added: [], deleted: [] };
}

export const linesInCart = ({ found, modified, added }: OrderSummary): SummaryLine[] => [
  ...found,
  ...modified,
  ...added,
];

/** `min` is the least quantity that the store accepts, `expected` the same as a percentage. */
export type Audit = { picked: number; total: number; min: string; expected: number };

/** Undefined unless the order misses the brand's minimum fill rate. */
export function getAudit(quest: Quest, schema: FormSchema, summary: OrderSummary) {
  const { fillRate: percentage } = quest.meta?.brand?.auditRules || {};
  const expected = Math.round(Number(percentage) || 0);
  const skus = linesInCart(summary).map(({ product, quantity }) => ({
    sku: product.sku,
    quantity,
  }));
  const { fillRate, picked, total } = getFillRate({ skus }, schema);
  // Sums of weights carry floating-point error, which must not fail an order that is just enough.
  if (!(roundTo(fillRate * 100, 6) < expected)) return undefined;
  return {
    picked: roundTo(picked, 2),
    total: roundTo(total, 2),
    min: ((expected * total) / 100).toFixed(2),
    expected,
  } satisfies Audit;
}
