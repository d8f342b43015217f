import { weakMapMemoize } from 'reselect';
import { type FormSchema } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { PRODUCT_STATE, type ProductState, type SubmissionRecord } from '@/model/Submission';
import { roundTo } from '@/services/picking/pickingReports';
import { isOrderClosed } from '../shared/isOrderClosed';
import { getPickedQuantity } from '../shared/orderProducts';

/** A product with its progress from its own order's record. */
export type ListItem = OrderProduct & {
  questId: string;
  state: ProductState | undefined;
  /** Undefined while the product is unanswered. */
  pickedQuantity: number | undefined;
};

type Progress = Pick<
  ListItem,
  'questId' | 'state' | 'stock' | 'pickedQuantity' | 'possibleOutOfStock'
>;

const lastItems = new WeakMap<OrderProduct, ListItem>();

/** Returns the previous item while the progress is unchanged, so that its card is not rendered. */
function toItem(product: OrderProduct, progress: Progress): ListItem {
  const last = lastItems.get(product);
  const fields = Object.keys(progress) as (keyof Progress)[];
  if (last && fields.every((field) => last[field] === progress[field])) return last;

  const { attributes, aisle, alternative_quantity: pieces } = product;
  const quantity = product.quantity && roundTo(product.quantity, 3);
  // A product ordered in pieces shows its pieces, not its estimated weight, until it is weighed.
  const amount = progress.pickedQuantity ?? (pieces ? undefined : quantity);
  const item = {
    ...product,
    ...progress,
    ...(aisle && !attributes?.department && { attributes: { ...attributes, department: aisle } }),
    quantity,
    inCartQuantity: amount && roundTo(amount, 3),
  };
  lastItems.set(product, item);
  return item;
}

/** A related product is stored twice: under its own id and under the line that it fulfils. */
function getAdditionalProducts(stored: SubmissionRecord['additionalProducts']): OrderProduct[] {
  const byId = new Map<string, OrderProduct>();
  for (const product of Object.values(stored)) byId.set(product.id, stored[product.id] ?? product);
  return [...new Set(byId.values())];
}

const buildItems = weakMapMemoize(
  (
    schema: FormSchema,
    questId: string,
    isClosed: boolean,
    additionalProducts: SubmissionRecord['additionalProducts'],
    states: SubmissionRecord['productState'],
    answers: SubmissionRecord['productAnswers'],
    stocks: SubmissionRecord['productsStock'],
    doubtfulIds: readonly string[] | undefined,
  ): ListItem[] => {
    const additional = getAdditionalProducts(additionalProducts);
    const coveredSkus = new Set(
      additional.flatMap(({ alternateIds, sku }) => (alternateIds?.length ? alternateIds : [sku])),
    );
    const additionalIds = new Set(additional.map(({ id }) => id));
    const lines = (schema.products ?? []).filter(
      ({ id, sku }) => !coveredSkus.has(sku) && !additionalIds.has(id),
    );
    const itemOf = (product: OrderProduct, initialState?: ProductState) => {
      const state = states[product.id] ?? initialState;
      return toItem(product, {
        questId,
        state,
        stock: stocks[product.id],
        pickedQuantity: getPickedQuantity(answers[product.id], schema),
        possibleOutOfStock:
          state !== PRODUCT_STATE.IN_CART &&
          !!(product.possibleOutOfStock || doubtfulIds?.includes(product.id)),
      });
    };
    // New lines count as listed from the first render on, before their state is stored.
    const initialState = isClosed ? undefined : PRODUCT_STATE.IN_LIST;
    return [
      ...lines.map((line) => itemOf(line, initialState)),
      ...additional.map((product) => itemOf(product)),
    ];
  },
);

const NO_ITEMS: ListItem[] = [];

/**
 * The order's lines that no additional product covers, then its additional products. Memoised.
 * `doubtfulIds` are the products that the stock lookup reported as possibly out of stock.
 */
export const getOrderItems = (
  schema: FormSchema | undefined,
  record: SubmissionRecord | undefined,
  doubtfulIds?: readonly string[],
): ListItem[] =>
  schema && record
    ? buildItems(
        schema,
        record.questId,
        isOrderClosed(record),
        record.additionalProducts,
        record.productState,
        record.productAnswers,
        record.productsStock,
        doubtfulIds,
      )
    : NO_ITEMS;
