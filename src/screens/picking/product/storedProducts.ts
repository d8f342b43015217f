import { type FormSchema } from '@/model/Form';
import { type OrderProduct } from '@/model/Product';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';
import { findOriginal } from '@/screens/forms/shared/productDetail/productRules';
import { PICKING_TABS, type PickingTab } from '@/services/picking/pickingLists';
import { getPickedQuantity } from '../shared/orderProducts';

/** What to show on a new product detail. */
export type DetailTarget = Omit<ProductDetailParams, 'quest' | 'schema'>;

const { IN_CART, SUGGESTED, DELETED, IN_LIST } = PRODUCT_STATE;

/**
 * The id of the product that is picked or suggested under `id`, or in place of that line. A related
 * product can have a copy under the line's id, where the state is the line's, not the product's.
 */
function findStandingId(id: string, record: SubmissionRecord): string | undefined {
  const state = record.productState[id];
  if (state === IN_CART || state === SUGGESTED) return id;
  return Object.entries(record.additionalProducts).find(
    ([key, { relatingTo, replacingTo }]) =>
      key !== id &&
      (relatingTo === id || replacingTo === id) &&
      record.productState[key] !== DELETED,
  )?.[0];
}

function tabOf(state: string | undefined): PickingTab {
  return state === IN_CART || state === IN_LIST ? state : PICKING_TABS.NOT_AVAILABLE;
}

/**
 * Finds what already stands for one of these ids, as its card would open it. Recording such a
 * product again would charge the customer twice.
 */
export function findStored(
  ids: (string | null | undefined)[],
  schema: FormSchema,
  record: SubmissionRecord | undefined,
): DetailTarget | undefined {
  if (!record) return undefined;
  const id = ids.map((key) => key && findStandingId(key, record)).find(Boolean);
  if (!id) return undefined;
  const stored = record.additionalProducts[id] ?? schema.products?.find((line) => line.id === id);
  if (!stored) return undefined;

  const state = record.productState[id];
  const picked = getPickedQuantity(record.productAnswers[id], schema);
  const showsPicked = state === IN_CART && picked !== undefined && !stored.alternative_quantity;
  const product: OrderProduct = {
    ...stored,
    state,
    inCartQuantity: picked,
    quantity: showsPicked ? picked : stored.quantity,
  };
  return {
    product,
    scanned: product.scanned,
    tabFrom: tabOf(state),
    checkIfReplacement: true,
    originalProduct: product.parentId ? findOriginal({ schema, product }, record) : undefined,
  };
}
