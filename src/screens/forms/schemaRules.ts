import { type FormSchema, type OrderProduct } from '@/model/Form';
import { PICKING_TYPES, type Quest, QUEST_TYPES } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { type SubmissionRecord } from '@/model/Submission';

export type SchemaParams = {
  brand_id: unknown;
  order_id: string | null;
  type: string;
  store_id: unknown;
  correlative: number;
};

/** The order's own id apart, a whole batch is asked for by its head. */
export const getSchemaParams = (head: Quest, order: Quest): SchemaParams => ({
  brand_id: head.brand?.id,
  order_id: order.pickingAndDelivery?.quorviOrderId || null,
  type: head.type,
  store_id: head.store?.id,
  correlative: head.formInfo?.formId || 1,
});

/** Orders with the same one share their form. */
export const getSchemaParamId = (params: SchemaParams): string =>
  [params.brand_id, params.order_id, params.type, params.store_id, params.correlative]
    .map(String)
    .join(':');

/** The batch in its order, each task with its place and its colour. */
export const inBatchOrder = (quests: Quest[], colors: readonly string[]): BatchedQuest[] =>
  [...quests]
    .sort((a, b) => (a.batching?.batchIndex ?? 0) - (b.batching?.batchIndex ?? 0))
    .map((quest, index) => ({ ...quest, index, color: colors[index % colors.length] ?? '' }));

/** The form with its products marked as this order's; nothing when the products are missing. */
export function schemaForOrder(
  schema: FormSchema,
  head: Quest,
  { index, color, id: questId }: BatchedQuest,
): FormSchema | undefined {
  // These orders are picked in the client's own app.
  const hasProducts = head.type !== QUEST_TYPES.BELLVO_SHOPPER && schema.has_products;
  const products = schema.products ?? [];
  if (hasProducts && products.length === 0) return undefined;
  const isPicked = PICKING_TYPES.includes(head.type);
  const mark = (product: OrderProduct) => ({
    ...product,
    id: (isPicked && product.sku) || product.id,
    color,
    orderIndex: index,
    questId,
  });
  return { ...schema, has_products: hasProducts, products: products.map(mark) };
}

const isFilled = (map: object | null | undefined) => Object.keys(map ?? {}).length > 0;

/** A record that was made when the task was opened, and never written into, is no work to keep. */
export const hasAnswers = (record: SubmissionRecord | undefined): boolean =>
  record !== undefined &&
  [
    record.headerAnswers,
    record.separateAnswers,
    record.footerAnswers,
    record.productAnswers,
    record.productState,
    record.additionalProducts,
  ].some(isFilled);
