import { type Answers, type FormSchema, type OrderProduct } from '@/model/Form';

export type PickedSku = { sku: OrderProduct['sku']; quantity: number };
export type PickedOrder = { skus: PickedSku[] };

type ProductAnswers = Record<string, Answers>;
type Added = Record<string, OrderProduct> | null | undefined;

/**
 * What was picked, by product. Answers come in the rising order of their question ids, so the
 * quantity is not always the first of them: callers that know the form name its question.
 */
function pickedProducts(
  productAnswers: ProductAnswers | null | undefined,
  products: OrderProduct[],
  additionalProducts: Added,
  quantityQuestionId?: number | string,
) {
  const known = [...products, ...Object.values(additionalProducts ?? {})];
  return Object.entries(productAnswers ?? {}).flatMap(([id, answers]) => {
    const answer =
      quantityQuestionId === undefined ? Object.values(answers)[0] : answers[quantityQuestionId];
    const quantity = Number(answer ?? 0);
    if (!(quantity > 0)) return [];
    return [{ product: known.find((product) => String(product.id) === id), quantity }];
  });
}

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

/** Scales give more decimals than the order has; 1.005 is a hair less in binary and still counts up. */
const toHundredths = (quantity: number | null | undefined) =>
  Math.round(Number(((quantity ?? 0) * 100).toFixed(6)));

export type ComparedProduct = OrderProduct & { originalQuantity?: OrderProduct['quantity'] };

/** The picked order against the ordered one. Products that were added stand in no list. */
export function getFinalOrderDiff(products: OrderProduct[], { skus }: PickedOrder) {
  const left = new Map<OrderProduct['sku'], OrderProduct>();
  for (const product of products) left.set(product.sku, product);
  const equal: ComparedProduct[] = [];
  const modified: ComparedProduct[] = [];
  for (const { sku, quantity } of skus) {
    const ordered = left.get(sku);
    if (!ordered) continue;
    left.delete(sku);
    const compared = { ...ordered, originalQuantity: ordered.quantity };
    if (toHundredths(quantity) === toHundredths(ordered.quantity)) equal.push(compared);
    else modified.push({ ...compared, quantity });
  }
  const deleted: ComparedProduct[] = Array.from(left.values(), (product) => ({ ...product }));
  return { equal, modified, deleted };
}

const sumOf = (items: { quantity?: number | null }[]) =>
  items.reduce((sum, { quantity }) => sum + (quantity ?? 0), 0);

/**
 * For an order without products the rate is no number, and so reaches no threshold, whatever the
 * worker added.
 */
export function getFillRate({ skus }: PickedOrder, schema: FormSchema) {
  const picked = sumOf(skus);
  const total = sumOf(schema.products ?? []);
  return { fillRate: total > 0 ? picked / total : NaN, picked, total };
}
