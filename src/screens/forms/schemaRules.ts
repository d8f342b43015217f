import { type FormSchema, type OrderProduct } from '@/model/Form';
import { PICKING_TYPES, type Quest, QUEST_TYPES } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { isFormSchema } from '@/services/api/responseChecks';

export type SchemaParams = {
  brand_id: unknown;
  order_id: string | null;
  type: string;
  store_id: unknown;
  correlative: number;
};

/** Every parameter except the order id comes from the first order of the batch. */
export const getSchemaParams = (head: Quest, order: Quest): SchemaParams => ({
  brand_id: head.brand?.id,
  order_id: order.pickingAndDelivery?.quorviOrderId || null,
  type: head.type,
  store_id: head.store?.id,
  correlative: head.formInfo?.formId || 1,
});

/** Cache key: orders with the same key share a schema. */
export const getSchemaParamId = (params: SchemaParams): string =>
  [params.brand_id, params.order_id, params.type, params.store_id, params.correlative]
    .map(String)
    .join(':');

/**
 * Tags the schema's products with their order. Returns undefined for an unreadable schema, or if
 * expected products are missing.
 */
export function schemaForOrder(
  schema: FormSchema,
  head: Quest,
  { index, color, id: questId }: BatchedQuest,
): FormSchema | undefined {
  if (!isFormSchema(schema)) return undefined;
  // These orders are picked in the client's own app.
  const hasProducts = head.type !== QUEST_TYPES.BELLVO_SHOPPER && schema.has_products;
  const products = schema.products ?? [];
  if (hasProducts && products.length === 0) return undefined;
  const isPicked = PICKING_TYPES.includes(head.type);
  const tagProduct = (product: OrderProduct) => ({
    ...product,
    id: (isPicked && product.sku) || product.id,
    color,
    orderIndex: index,
    questId,
  });
  return { ...schema, has_products: hasProducts, products: products.map(tagProduct) };
}
