import { type FormSchema, type OrderProduct } from '@/model/Form';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';
import { getPickedQuantity, getQuantityQuestionId } from '@/services/submission/finalOrder';

export type PickedRecord = Pick<
  SubmissionRecord,
  'productAnswers' | 'productState' | 'additionalProducts'
>;

/** Lookups over an order's lines and what the worker recorded for them. */
export function readPickedOrder(schema: FormSchema, record: Partial<PickedRecord> | undefined) {
  const lines = schema.products ?? [];
  const additional = Object.values(record?.additionalProducts ?? {});
  const quantityId = getQuantityQuestionId(schema);
  const stateOf = (id: string) => record?.productState?.[id];

  return {
    lines,
    /** Replacements, related products and products that the customer did not order. */
    additional,
    stateOf,
    quantityOf: (id: string) => getPickedQuantity(record?.productAnswers?.[id], quantityId),
    /** The product in the cart that replaces the line. A rejected suggestion also names it. */
    replacementOf: (line: OrderProduct) =>
      additional.find(
        ({ id, replacingTo }) => replacingTo === line.id && stateOf(id) === PRODUCT_STATE.IN_CART,
      ),
    /** The product that was scanned under another of the line's codes. */
    relatedTo: (line: OrderProduct) => additional.find(({ relatingTo }) => relatingTo === line.id),
  };
}

export type PickedOrderReader = ReturnType<typeof readPickedOrder>;
