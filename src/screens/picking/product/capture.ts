/*
 * Supports capturing a product for a task: it asks the catalogue about a code, turns a chosen
 * target into the params of the detail screen, and warns when a replacement is the product itself.
 */
import { Toast } from '@/app-components/toast/Toast';
import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { PICKING_TYPES, type Quest } from '@/model/Quest';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import { getProduct } from '@/services/api/restApi';
import { withQuestionTitles } from './questionTitles';
import { type DetailTarget } from './storedProducts';

const NOT_FOUND = 404;

/** Looks a code up in the store's catalogue. `hasFailed` if that does not tell whether it is there. */
export async function lookUpProduct(code: string, quest: Quest) {
  const { brand, store, pickingAndDelivery: order } = quest;
  const { data, error } = await getProduct<OrderProduct | null>(
    code,
    brand?.id,
    store?.storeNumber,
    order?.externalOrderId,
    store?.id,
  );
  // A 404 is a real answer, so it gives no product and hasFailed false. An error with another
  // status, such as 500, sets hasFailed.
  const hasFailed = error !== null && error.statusCode !== NOT_FOUND;
  return { found: data ?? undefined, hasFailed };
}

export function getDetailParams(
  { quest, schema }: Pick<ProductDetailParams, 'quest' | 'schema'>,
  target: DetailTarget,
): ProductDetailParams {
  // Other quest types keep the schema object itself, without titles adapted to the product.
  const isOrder = PICKING_TYPES.includes(quest.type);
  return {
    quest,
    schema: isOrder ? withQuestionTitles(schema, target.product) : schema,
    ...target,
  };
}

export const showSameProductError = (onHide?: () => void) =>
  Toast.show({
    type: 'error',
    position: 'bottom',
    text1: strings.errorOops,
    text2: strings.you_cant_add_the_same_product_as_replacemente,
    onHide,
  });
