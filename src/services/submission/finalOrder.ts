import { type Answers, type FormSchema, type OrderProduct, RESPONSE_TYPES } from '@/model/Form';
import { type Quest } from '@/model/Quest';
import { type SubmissionRecord } from '@/model/Submission';

export type PickedSku = { sku: OrderProduct['sku']; quantity: number };
type PickedOrder = { skus: PickedSku[] };

type ProductAnswers = Record<string, Answers>;
type Added = Record<string, OrderProduct> | null | undefined;

export const getQuantityQuestionId = (schema: FormSchema | undefined): number | undefined =>
  schema?.questions?.find(({ response_type }) => response_type === RESPONSE_TYPES.PICKING_INPUT)
    ?.id;

/** A product's picked quantity; 0 if it is unanswered. */
export function getQuantityAnswer(
  answers: Answers | undefined,
  quantityQuestionId: number | string | undefined,
): number {
  const answer =
    quantityQuestionId === undefined
      ? Object.values(answers ?? {})[0]
      : answers?.[quantityQuestionId];
  return Number(answer) || 0;
}

/**
 * The picked quantity of each product. Answers iterate by ascending question id, so the quantity is
 * not always first: callers that know the form pass `quantityQuestionId`.
 */
function pickedProducts(
  productAnswers: ProductAnswers | null | undefined,
  products: OrderProduct[],
  additionalProducts: Added,
  quantityQuestionId?: number | string,
) {
  const known = [...products, ...Object.values(additionalProducts ?? {})];
  return Object.entries(productAnswers ?? {}).flatMap(([id, answers]) => {
    const quantity = getQuantityAnswer(answers, quantityQuestionId);
    if (!(quantity > 0)) return [];
    return [{ product: known.find((product) => String(product.id) === id), quantity }];
  });
}

/**
 * For counts and analytics only: it ignores the products' states, so replaced or removed ones can be
 * among them. What the customer is invoiced for is built in `picking-review/cashier`.
 */
export function getFinalOrderParams(...picked: Parameters<typeof pickedProducts>): PickedOrder {
  const skus = pickedProducts(...picked).map(({ product, quantity }) => ({
    sku: product?.sku,
    quantity,
  }));
  return { skus };
}

export function getFinalOrderForAnalytics(...picked: Parameters<typeof pickedProducts>) {
  const items = pickedProducts(...picked);
  const prices = items.map(({ product }) => Number(product?.attributes?.suggested_price) || 0);
  return { count: items.length, amount: prices.reduce((sum, price) => sum + price, 0) };
}

/** The properties of the "review_order" and "confirm_order" analytics events. */
export function getOrderValueProperties(
  quest: Quest,
  schema: FormSchema,
  record: SubmissionRecord | undefined,
) {
  const { count, amount } = getFinalOrderForAnalytics(
    record?.productAnswers,
    schema.products ?? [],
    record?.additionalProducts,
    getQuantityQuestionId(schema),
  );
  return {
    items: count,
    value: amount,
    brand: quest.brand?.name,
    type: quest.type,
    questId: quest.id,
    deliveryWindowStart: quest.pickingAndDelivery?.deliveryWindowStartTime,
    deliveryWindowEnd: quest.pickingAndDelivery?.deliveryWindowEndTime,
  };
}

/** Scales give more decimals than the order has. `toFixed` makes 1.005 round up despite floats. */
export const toHundredths = (quantity: number | null | undefined) =>
  Math.round(Number(((quantity ?? 0) * 100).toFixed(6)));

type ComparedProduct = OrderProduct & { originalQuantity?: OrderProduct['quantity'] };

/** Compares the picked order with the original. Added products are in none of the lists. */
export function getFinalOrderDiff(products: OrderProduct[], { skus }: PickedOrder) {
  const unmatched = new Map<OrderProduct['sku'], OrderProduct>();
  for (const product of products) unmatched.set(product.sku, product);
  const equal: ComparedProduct[] = [];
  const modified: ComparedProduct[] = [];
  for (const { sku, quantity } of skus) {
    const ordered = unmatched.get(sku);
    if (!ordered) continue;
    unmatched.delete(sku);
    const compared = { ...ordered, originalQuantity: ordered.quantity };
    if (toHundredths(quantity) === toHundredths(ordered.quantity)) equal.push(compared);
    else modified.push({ ...compared, quantity });
  }
  const deleted: ComparedProduct[] = Array.from(unmatched.values(), (product) => ({ ...product }));
  return { equal, modified, deleted };
}

/** Analytics properties that compare the picked products with the ordered ones. */
export function getProductTotals(schema: FormSchema, record: SubmissionRecord | undefined) {
  const products = schema.products ?? [];
  const added = record?.additionalProducts ?? {};
  const quantityId = getQuantityQuestionId(schema);
  const order = getFinalOrderParams(record?.productAnswers, products, added, quantityId);
  const { equal, modified, deleted } = getFinalOrderDiff(products, order);
  return {
    totalOriginalProducts: products.length,
    totalFoundProducts: equal.length,
    totalSubstituteProducts: modified.length,
    totalProductsAddedDuringTheOrder: Object.keys(added).length,
    totalProductsRemoved: deleted.length,
  };
}

const sumOf = (items: { quantity?: number | null }[]) =>
  items.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);

/**
 * The rate is NaN for an order without products, so it never reaches a threshold, whatever the
 * worker added.
 */
export function getFillRate({ skus }: PickedOrder, schema: FormSchema) {
  const picked = sumOf(skus);
  const total = sumOf(schema.products ?? []);
  return { fillRate: total > 0 ? picked / total : NaN, picked, total };
}
