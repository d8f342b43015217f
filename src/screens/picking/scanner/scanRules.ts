/*
 * Decides what a scanned code means, without touching the store or the navigation. The caller
 * normalises the code, asks needsLookup whether the catalogue is needed, and passes the result to
 * resolveScan, which hands over to one resolver per mode. The resolvers try the order's own lines
 * before the catalogue's product, and most results pass through storedOr, so that something
 * already picked is shown instead of recorded twice. getPickingEventsParams then describes a
 * recorded product as an event.
 */
import {
  type OrderProduct,
  PRODUCT_REPLACEMENT_STATES,
  type ProductEventReference,
  productEventTypes,
} from '@/model/Product';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type ScannerParams } from '@/model/routeParams/picking';
import { type BatchedQuest } from '@/model/routeParams/task';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';
import { hasStockoutSuggestions } from '@/screens/forms/shared/productDetail/productRules';
import { PICKING_TABS } from '@/services/picking/pickingLists';
import { skuBehaviorParse, verifyProductRelation } from '@/services/picking/pickingReports';
import { transformSku } from '@/services/submission/transformSku';
import { type DetailTarget, findStored } from '../product/storedProducts';

/**
 * The caller switches on `kind`. A "notFound" may still carry a product, which serves for
 * reporting the error.
 */
export type ScanOutcome =
  | { kind: 'notFound'; product?: OrderProduct }
  | { kind: 'sameProduct' }
  /** Goes straight into the cart. */
  | { kind: 'record'; product: OrderProduct }
  /** The worker finishes it on the product detail. */
  | ({ kind: 'open' } & DetailTarget)
  /** Already picked or suggested: shown, but not recorded again. */
  | ({ kind: 'stored' } & DetailTarget);

/**
 * `found` is undefined both when no lookup was needed and when the lookup had no result, so the
 * resolvers check the order's lines first.
 */
type Scan = {
  params: ScannerParams;
  record: SubmissionRecord | undefined;
  code: string;
  /** The catalogue's product for a code that the order does not know. */
  found?: OrderProduct;
  /** The SKU that `found` had before its behaviour was applied. */
  catalogueSku?: string | null;
};

const NOT_FOUND = { kind: 'notFound' } as const;

/** Without a mode the scanner only finds one of the form's own products. */
export function getScanMode({ addProduct, productToConfirm, currentProduct }: ScannerParams) {
  // The order of these checks must match resolveScan, or the error text would belong to another
  // mode than the one that was applied.
  if (addProduct) return 'add';
  if (productToConfirm) return 'confirm';
  return currentProduct ? 'replace' : 'find';
}

/**
 * The cast allows for a quest outside a batch, where the colour is undefined.
 */
export const getOrderColor = (quest: Quest) => (quest as Partial<BatchedQuest>).color;

export const getReplacementState = (quest: Quest) =>
  hasStockoutSuggestions(quest)
    ? PRODUCT_REPLACEMENT_STATES.PRODUCT_SUGGESTED
    : PRODUCT_REPLACEMENT_STATES.REPLACEMENT;

/** These retailers print the price into the codes of weighed products. */
export function normalizeCode({ type, meta }: Quest, code: string): string {
  // The second type needs the brand setting as well. Codes of other quests pass through unchanged.
  const hasPriceInCode =
    type === QUEST_TYPES.PERLANU_SHOPPER ||
    (type === QUEST_TYPES.DASTIRO_SHOPPER && meta?.brand?.vtex);
  return hasPriceInCode ? transformSku(code) : code;
}

const findLine = ({ schema }: ScannerParams, sku: string | null | undefined) =>
  schema.products?.find((line) => line.sku === sku);

/** Some catalogues list a code without its check digit. */
const isReplacedProduct = ({ parentId, productToConfirm }: ScannerParams, code: string) =>
  !productToConfirm && Boolean(parentId) && (parentId === code || parentId === code.slice(0, -1));

/**
 * False when there is no product, since a code is a string.
 */
const isOwnCode = (product: OrderProduct | undefined, code: string) =>
  code === product?.sku || code === product?.id;

/**
 * True when the answer cannot come from the params alone. The exceptions mirror the checks in the
 * resolvers that work without `found`; a resolver that starts to need `found` for one of these
 * codes must be reflected here.
 */
export const needsLookup = (params: ScannerParams, code: string): boolean =>
  getScanMode(params) !== 'find' &&
  !findLine(params, code) &&
  !isReplacedProduct(params, code) &&
  !isOwnCode(params.productToConfirm, code);

/**
 * The order of `ids` is their priority: the first one with something picked or suggested wins. An
 * empty list returns the outcome as it is.
 */
function storedOr(scan: Scan, ids: string[], outcome: ScanOutcome): ScanOutcome {
  const stored = findStored(ids, scan.params.schema, scan.record);
  return stored ? { kind: 'stored', ...stored } : outcome;
}

/** A catalogue can leave a product's own SKU out of its alternate ids. */
const findOrdered = (lines: OrderProduct[], found: OrderProduct, { catalogueSku }: Scan) =>
  lines.find(
    (line) => (line.sku && line.sku === catalogueSku) || verifyProductRelation([line], found),
  );

function resolveAdd(scan: Scan): ScanOutcome {
  const { params, code, found } = scan;
  const line = findLine(params, code);
  // A line's own SKU needs no catalogue data, and the line brings its ordered quantity along.
  if (line) return storedOr(scan, [line.id], { kind: 'record', product: line });
  if (!found) return NOT_FOUND;

  const { quest, schema } = params;
  const captured = { ...found, scanned: true, questId: quest.id, color: getOrderColor(quest) };
  const related = findOrdered(schema.products ?? [], found, scan);
  if (related) {
    const { newProduct: _, ...fields } = captured as OrderProduct & { newProduct?: unknown };
    const link = { id: code, parentId: related.id, relatingTo: related.id, inlist: true };
    const product = { ...fields, ...link, quantity: related.quantity ?? 1 };
    // Both ids are checked, because the line may have been picked under its own id or through a
    // code scanned earlier.
    return storedOr(scan, [code, related.id], { kind: 'record', product });
  }
  const product = { ...captured, quantity: 1, isNewProduct: true };
  // Without an id there is no key to store it under, so it ends as not found.
  if (!found.id) return { ...NOT_FOUND, product };
  const tabFrom = PICKING_TABS.IN_LIST;
  return storedOr(scan, [found.id], { kind: 'open', product, scanned: true, tabFrom });
}

function resolveConfirm(scan: Scan, expected: OrderProduct): ScanOutcome {
  const { params, record, code, found } = scan;
  const accept = (product: OrderProduct) => {
    // Only a product in the cart counts as stored here. One that is merely suggested gets an empty
    // list and can still be confirmed.
    const isInCart = record?.productState[product.id] === PRODUCT_STATE.IN_CART;
    return storedOr(scan, isInCart ? [product.id] : [], { kind: 'record', product });
  };
  if (isOwnCode(expected, code)) {
    // The line has the ordered quantity; the detail may have been given the picked one.
    return accept(params.schema.products?.find(({ id }) => id === expected.id) ?? expected);
  }
  // The expected product is the sole candidate, so a code of another line on the same order is
  // refused too.
  if (!found || !findOrdered([expected], found, scan)) return NOT_FOUND;
  return accept({
    ...found,
    id: code,
    parentId: found.id,
    relatingTo: expected.id,
    color: expected.color,
    inlist: true,
    questId: params.quest.id,
    quantity: expected.quantity ?? 0,
  });
}

/**
 * The checks run from the closest match to the loosest: a line's SKU, another code of the replaced
 * product, a different line, and last a product new to the order.
 */
function resolveReplace(scan: Scan, replaced: OrderProduct): ScanOutcome {
  const { params, code, found } = scan;
  const { quest, schema } = params;
  // Choosing the replaced product itself is refused before the record is consulted.
  const open = (product: OrderProduct): ScanOutcome =>
    product.id === replaced.id
      ? { kind: 'sameProduct' }
      : storedOr(scan, [product.id], {
          kind: 'open',
          product,
          scanned: product.scanned,
          barcode: true,
          originalProduct: replaced,
        });

  const line = findLine(params, code);
  if (line) return open(line);
  if (!found) return NOT_FOUND;

  const captured = { ...found, scanned: true, questId: quest.id, color: replaced.color };
  const lines = schema.products ?? [];
  // The replaced product can itself be a related copy, so the line it relates to counts as its
  // own.
  const ownLines = lines.filter(({ id }) => id === replaced.id || id === replaced.relatingTo);
  // Another code for the same product is a pick, not a replacement, so it is recorded with the
  // replaced product's quantity.
  if (verifyProductRelation(ownLines, found)) {
    const link = { id: code, parentId: code, relatingTo: replaced.id };
    const product = { ...captured, ...link, quantity: replaced.quantity };
    return storedOr(scan, [code], { kind: 'record', product });
  }
  // Recorded for the replaced product, it would take the other line off the order.
  const otherLine = verifyProductRelation(lines, found);
  if (otherLine) return open(otherLine);
  const product = {
    ...captured,
    parentId: replaced.id,
    replacingTo: replaced.id,
    quantity: 1,
    replacementState: getReplacementState(quest),
  };
  if (!found.id) return { ...NOT_FOUND, product };
  // The catalogue's id can equal a line's id although the SKUs differ. The line is then opened,
  // which avoids a second product under that id.
  return open(lines.find(({ id }) => id === found.id) ?? product);
}

/**
 * The exact SKU wins over the barcode and the alternate ids. The record is not consulted, as this
 * mode records nothing.
 */
function resolveFind({ params, code }: Scan): ScanOutcome {
  const product =
    findLine(params, code) ??
    params.schema.products?.find(
      ({ attributes }) => attributes?.upc === code || attributes?.alternateIds?.includes(code),
    );
  return product ? { kind: 'open', product } : NOT_FOUND;
}

/** What a normalised code means in the scanner's mode. */
export function resolveScan(read: Scan): ScanOutcome {
  const { params, code } = read;
  // The parsed product may have another SKU, so the one from before is kept next to it for
  // findOrdered.
  const found = read.found && skuBehaviorParse(read.found, code);
  const scan = { ...read, found, catalogueSku: read.found?.sku };
  // Comes before the modes, so it also holds when adding. With parentId 12345, both 12345 and
  // 123457 are refused; a confirmation skips this check.
  if (isReplacedProduct(params, code)) return { kind: 'sameProduct' };
  if (params.addProduct) return resolveAdd(scan);
  if (params.productToConfirm) return resolveConfirm(scan, params.productToConfirm);
  return params.currentProduct ? resolveReplace(scan, params.currentProduct) : resolveFind(scan);
}

/** The picking event for a product that goes straight into the cart. */
export function getPickingEventsParams(product: OrderProduct, code: string, entered?: number) {
  const { FOUND, DECREASED, INCREASED, RELATED } = productEventTypes;
  // An entered 0 counts as not entered. With 3 ordered, entering 2 gives DECREASED and reference
  // quantity "3"; entering nothing gives 3, FOUND and no quantity in the reference.
  const quantity = entered || product.quantity || 1;
  const ordered = product.quantity ?? quantity;
  const change = quantity < ordered ? DECREASED : INCREASED;
  const reference: ProductEventReference = {
    ...(quantity !== ordered && { quantity: String(ordered) }),
    ...(product.relatingTo && { reason: RELATED, sku: code }),
  };
  // A related product keeps its reference even at the ordered quantity, because the reason and the
  // code are set separately.
  return {
    actionType: quantity === ordered ? FOUND : change,
    product,
    quantity,
    reference: Object.keys(reference).length > 0 ? reference : undefined,
  };
}
