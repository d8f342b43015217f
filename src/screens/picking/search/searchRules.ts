/*
 * Holds the decisions of the product search as functions without state of their own. The list is
 * built by merging the order's products with the remote results and then filtering by the typed
 * text. Once a product is chosen, `isReplacedProduct` tells whether it is the very product being
 * replaced, and `getSearchTarget` works out what the detail screen opens with.
 */
import { searchable } from '@/lib/searchable';
import { type OrderProduct } from '@/model/Product';
import { type ProductSearchParams } from '@/model/routeParams/picking';
import { type SubmissionRecord } from '@/model/Submission';
import { PICKING_TABS } from '@/services/picking/pickingLists';
import { verifyProductRelation } from '@/services/picking/pickingReports';
import { type DetailTarget, findStored } from '../product/storedProducts';
import { getOrderColor, getReplacementState } from '../scanner/scanRules';

export function filterProducts(products: OrderProduct[], query: string): OrderProduct[] {
  // An empty term keeps the whole list. A missing name or SKU counts as empty text.
  const term = searchable(query);
  return products.filter(
    ({ name, sku }) => !term || [name, sku].some((text) => searchable(text ?? '').includes(term)),
  );
}

/** The order's own products, then the search results that are not among them. */
export function mergeResults(own: OrderProduct[], results: OrderProduct[]): OrderProduct[] {
  const ownSkus = new Set(own.map(({ sku }) => sku));
  return [...own, ...results.filter(({ sku }) => !ownSkus.has(sku))];
}

/**
 * Both a parent and a SKU are needed. Otherwise nothing is being replaced, and `isReplacedProduct`
 * is false for any product.
 */
const getReplacedProduct = ({ parentId, currentProduct }: ProductSearchParams) =>
  parentId && currentProduct?.sku ? currentProduct : undefined;

export function isReplacedProduct(params: ProductSearchParams, { id, sku }: OrderProduct): boolean {
  const replaced = getReplacedProduct(params);
  return replaced !== undefined && (sku === replaced.sku || id === replaced.id);
}

/** How the chosen product opens: as stored, as a replacement, or as a product to add. */
export function getSearchTarget(
  params: ProductSearchParams,
  chosen: OrderProduct,
  record: SubmissionRecord | undefined,
): DetailTarget {
  const { quest, schema, currentProduct, parentId, addProduct = false } = params;
  const lines = schema.products ?? [];
  const replaced = getReplacedProduct(params);
  const related = addProduct ? verifyProductRelation(lines, chosen) : undefined;
  const stored = findStored([chosen.id, related?.id], schema, record);
  if (stored) return stored;

  const opened = {
    scanned: true,
    originalProduct: currentProduct,
    tabFrom: currentProduct ? undefined : PICKING_TABS.IN_LIST,
  };
  // As a replacement of quantity 1, the line's own ordered quantity would never be picked.
  const line = replaced && lines.find(({ sku }) => sku === chosen.sku);
  if (line) return { ...opened, product: line };

  // The replacement fields are spread last so that they win: a chosen quantity of 6 becomes 1 for
  // a replacement but stays 6 otherwise, and a missing or zero quantity becomes 1.
  const product: OrderProduct = {
    ...chosen,
    quantity: chosen.quantity || 1,
    color: getOrderColor(quest),
    questId: quest.id,
    scanned: true,
    isNewProduct: addProduct,
    ...(replaced && {
      parentId,
      replacingTo: replaced.id,
      quantity: 1,
      replacementState: getReplacementState(quest),
    }),
  };
  return { ...opened, product };
}
