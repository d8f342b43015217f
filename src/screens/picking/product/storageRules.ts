import { type Answers } from '@/model/Form';
import { type OrderProduct, PRODUCT_REPLACEMENT_TYPES, productEventTypes } from '@/model/Product';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import { PRODUCT_STATE, type ProductState } from '@/model/Submission';
import { getPickedQuantity } from '../shared/orderProducts';

/** One product's entry in the task's record. `product` is set if it is not an order line. */
export type ProductWrite = {
  id: string;
  answers: Answers;
  state: ProductState;
  product?: OrderProduct;
};

/** Undefined if the scanned code turned out to belong to the shown product itself. */
export function getAdditionalProduct(handed: OrderProduct | undefined, shownId: string) {
  const isOwnCode =
    handed?.parentId === handed?.sku && handed?.attributes?.alternateIds?.includes(shownId);
  return isOwnCode ? undefined : handed;
}

/** What saving the shown product writes to the record, in order. */
export function getProductWrites(params: ProductDetailParams, saved: ProductWrite): ProductWrite[] {
  const { quest, schema, product: shown, checkIfReplacement } = params;
  const { answers, product: handed } = saved;
  const quantity = getPickedQuantity(answers, schema) ?? 0;
  const alternateIds = handed?.attributes?.alternateIds ?? [];
  const matched = (schema.products ?? []).filter(({ sku }) => sku && alternateIds.includes(sku));

  const standsForOtherLines =
    checkIfReplacement && !matched.some(({ sku }) => sku === shown.sku) && !shown.replacingTo;
  if (matched.length > 0 && (standsForOtherLines || (handed?.inlist && !handed.replacingTo))) {
    const { parentId: _, ...base } = handed?.inlist ? handed : shown;
    return matched.flatMap((line) => [
      {
        id: base.id,
        answers,
        state: PRODUCT_STATE.IN_CART,
        product: { ...base, replacingTo: line.sku, quantity, questId: quest.id },
      },
      ...getProductWrites(params, { id: line.id, answers: {}, state: PRODUCT_STATE.DELETED }),
    ]);
  }

  const write = { ...saved, product: handed && { ...handed, inCartQuantity: quantity } };
  if (!shown.relatingTo) return [write];
  return [write, { ...write, id: shown.relatingTo, state: PRODUCT_STATE.RELATED }];
}

/** A replacement goes into the cart, unless the customer is to be asked first. */
export const getReplacementOutcome = ({ replacementType }: OrderProduct) =>
  replacementType === PRODUCT_REPLACEMENT_TYPES.WHATSAPP
    ? {
        state: PRODUCT_STATE.SUGGESTED,
        originalState: PRODUCT_STATE.PENDING,
        event: productEventTypes.SUGGESTED,
      }
    : {
        state: PRODUCT_STATE.IN_CART,
        originalState: PRODUCT_STATE.REPLACED,
        event: productEventTypes.REPLACED,
      };
