import { type Answers, type FormSchema } from '@/model/Form';
import {
  type OrderProduct,
  PRODUCT_REPLACEMENT_STATES,
  PRODUCT_REPLACEMENT_TYPES,
} from '@/model/Product';
import { PRODUCT_STATE, type ProductState, type SubmissionRecord } from '@/model/Submission';
import {
  mapAddedProductByQuest,
  mapReplacementProductByQuest,
  type Submissions,
} from '@/services/picking/pickingLists';
import { getQuantityQuestionId } from '@/services/submission/finalOrder';

export { getQuantityQuestionId };

/** Undefined while unanswered. A form without a quantity question falls back to the first answer. */
export function getPickedQuantity(
  answers: Answers | undefined,
  schema: FormSchema | undefined,
): number | undefined {
  if (!answers) return undefined;
  const questionId = getQuantityQuestionId(schema);
  const answer = questionId === undefined ? Object.values(answers)[0] : answers[questionId];
  return answer == null ? undefined : Number(answer) || 0;
}

/** A product whose `quantity` is the picked one, not the ordered one. */
export type PickedProduct = OrderProduct & {
  status: ProductState | undefined;
  quantity: number;
  stock: number;
};

/** An order's lines, then its replacements, then its added products. */
export function getOrderProducts(
  schema: FormSchema | undefined,
  record: SubmissionRecord | undefined,
): PickedProduct[] {
  if (!schema || !record) return [];
  const additional = [
    ...mapReplacementProductByQuest(record.questId, record.additionalProducts),
    ...mapAddedProductByQuest(record.questId, record.additionalProducts),
  ];
  const takenOver = new Set(additional.map(({ id }) => id));
  const lines = (schema.products ?? []).filter(({ id }) => !takenOver.has(id));
  return [...lines, ...additional].map((product) => ({
    ...product,
    status: record.productState[product.id],
    quantity: getPickedQuantity(record.productAnswers[product.id], schema) ?? 0,
    stock: record.productsStock[product.id] ?? 0,
  }));
}

type BatchProduct = Omit<OrderProduct, 'inCartQuantity'> & {
  inCartQuantity: Answers | 0 | undefined;
};

/** The fallback applies while the map is empty, not when only this product is missing from it. */
function entryOf<Value, Fallback>(
  map: Record<string, Value> | undefined,
  id: string,
  fallback: Fallback,
) {
  for (const _ in map) return map[id];
  return fallback;
}

/** The lines of all orders, then the additional products of `questIds`. Nothing is taken over. */
export function getBatchProducts(
  schemas: readonly FormSchema[],
  questIds: readonly string[],
  records: Submissions,
): BatchProduct[] {
  const lines = schemas.flatMap(({ products }) => products ?? []);
  const additional = questIds.flatMap((id) => Object.values(records[id]?.additionalProducts ?? {}));
  return [...lines, ...additional].map((product) => {
    const record = records[product.questId ?? ''];
    return {
      ...product,
      inCartQuantity: entryOf(record?.productAnswers, product.id, 0 as const),
      state: entryOf(record?.productState, product.id, PRODUCT_STATE.IN_LIST),
      stock: entryOf(record?.productsStock, product.id, 0),
    };
  });
}

/** Earlier versions of the search named the replaced product by its SKU. */
export const isReplacementOf = ({ replacingTo }: OrderProduct, { id, sku }: OrderProduct) =>
  Boolean(replacingTo) && (replacingTo === sku || replacingTo === id);

type ReplacementPair = PickedProduct & { originalProduct: PickedProduct };

function isOfType({ replacementType, replacementState }: OrderProduct, type: string): boolean {
  const { WHATSAPP, QUORVI_SCAN } = PRODUCT_REPLACEMENT_TYPES;
  if (type === WHATSAPP) return replacementType === WHATSAPP;
  if (type !== QUORVI_SCAN) return true;
  return (
    replacementType === QUORVI_SCAN && replacementState !== PRODUCT_REPLACEMENT_STATES.REPLACEMENT
  );
}

/** The replacements of one type, each with the product that it replaces. */
export const getReplacementPairs = (products: PickedProduct[], type: string): ReplacementPair[] =>
  products.flatMap((product) => {
    if (!product.replacingTo || !isOfType(product, type)) return [];
    const originalProduct = products.find((line) => isReplacementOf(product, line));
    return originalProduct ? [{ ...product, originalProduct }] : [];
  });
