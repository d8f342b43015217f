import { type FormSchema, type OrderProduct } from '@/model/Form';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';
import { getQuantityAnswer, getQuantityQuestionId } from '@/services/submission/finalOrder';

export type PickedRecord = Pick<
  SubmissionRecord,
  'productAnswers' | 'productState' | 'additionalProducts'
>;

/** Lookups over an order's lines and what the worker recorded for them. */
export function readPickedOrder(schema: FormSchema, record: Partial<PickedRecord> | undefined) {
  const lines = schema.products ?? [];
  // A related product can have a copy under its line's id, which outlives the product's removal.
  const additional = Object.entries(record?.additionalProducts ?? {})
    .filter(([key, { id, relatingTo }]) => key === id || key !== relatingTo)
    .map(([, product]) => product);
  const quantityId = getQuantityQuestionId(schema);
  const stateOf = (id: string) => record?.productState?.[id];
  const inCart = additional.filter(({ id }) => stateOf(id) === PRODUCT_STATE.IN_CART);

  return {
    lines,
    /** Replacements, related products and products that the customer did not order. */
    additional,
    stateOf,
    quantityOf: (id: string) => getQuantityAnswer(record?.productAnswers?.[id], quantityId),
    /** The product in the cart that replaces the line. A rejected suggestion also names it. */
    replacementOf: (line: OrderProduct) =>
      inCart.find(({ replacingTo }) => replacingTo === line.id),
    /** The product in the cart that was scanned under another of the line's codes. */
    relatedTo: (line: OrderProduct) => inCart.find(({ relatingTo }) => relatingTo === line.id),
  };
}

export type PickedOrderReader = ReturnType<typeof readPickedOrder>;
