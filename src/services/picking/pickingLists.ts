import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { batchQuestIds } from '@/model/references';
import {
  PRODUCT_STATUS,
  type ProductState,
  type ProductStatus,
  type SubmissionRecord,
} from '@/model/Submission';

/** Tab keys equal the matching `ProductState`, so that they can be used as one. */
export const PICKING_TABS = {
  IN_LIST: 'IN_LIST',
  NOT_AVAILABLE: 'NOT_AVAILABLE',
  IN_CART: 'IN_CART',
} as const;
export type PickingTab = (typeof PICKING_TABS)[keyof typeof PICKING_TABS];
export type TabDefinition = { readonly key: PickingTab; readonly title: string };

export const DEFAULT_PICKING_TABS: Readonly<Record<PickingTab, TabDefinition>> = {
  IN_LIST: {
    key: PICKING_TABS.IN_LIST,
    get title() {
      return strings.list;
    },
  },
  NOT_AVAILABLE: {
    key: PICKING_TABS.NOT_AVAILABLE,
    get title() {
      return strings.pending;
    },
  },
  IN_CART: {
    key: PICKING_TABS.IN_CART,
    get title() {
      return strings.cart;
    },
  },
};

export const getTabs = (tabs: Readonly<Record<string, TabDefinition>>): TabDefinition[] =>
  Object.values(tabs);

/** Submission records, keyed by task id. */
export type Submissions = Readonly<Record<string, SubmissionRecord | undefined>>;

type TaskId = string | null | undefined;

export function getCountByState({
  state,
  products,
  questId,
  submissions,
}: {
  state: ProductState;
  products: OrderProduct[];
  questId?: TaskId;
  submissions: Submissions;
}): number {
  const stateOf = (product: OrderProduct) =>
    submissions[questId || (product.questId ?? '')]?.productState[product.id];
  return products.filter((product) => stateOf(product) === state).length;
}

export const findProductById = (products: OrderProduct[], id: string): OrderProduct | undefined =>
  products.find((product) => product.id === id);

export const getScopedProducts = (questId: TaskId, products: OrderProduct[]): OrderProduct[] =>
  questId ? products.filter((product) => product.questId === questId) : products;

/** A stable sort with open products first. Products without a `questId` get the given one. */
export function sortProductsByState(
  products: OrderProduct[],
  questId: TaskId,
  submissions: Submissions,
): OrderProduct[] {
  const rows = products.map((product): [ProductStatus, OrderProduct] => {
    const owned = product.questId ? product : { ...product, questId };
    const status = submissions[owned.questId ?? '']?.productStatus[owned.id];
    return [status ?? PRODUCT_STATUS.OPEN, owned];
  });
  return rows.sort(([a], [b]) => Number(a < b) - Number(a > b)).map(([, product]) => product);
}

type ProductSection = { title: string | undefined; data: OrderProduct[] };

/** Numeric titles sort first, ascending; the others keep their first-seen order. */
const numberOf = (title: string | undefined) => {
  const number = Number(title);
  return /^(0|[1-9]\d*)$/.test(title ?? '') && number < 4294967295 ? number : Infinity;
};

/**
 * Groups products by department. A product without one is grouped by aisle, and copied with the
 * aisle as its department.
 */
export function mapTitleByAisle(products: OrderProduct[]): ProductSection[] {
  const sections = new Map<string | undefined, OrderProduct[]>();
  for (const product of products) {
    const title = product.attributes?.department || product.aisle || undefined;
    const titled =
      title === undefined || product.attributes?.department
        ? product
        : { ...product, attributes: { ...product.attributes, department: title } };
    const section = sections.get(title);
    if (section) section.push(titled);
    else sections.set(title, [titled]);
  }
  const inOrder = Array.from(sections, ([title, data]) => ({ title, data }));
  return inOrder.sort((a, b) => {
    const [left, right] = [numberOf(a.title), numberOf(b.title)];
    return left === right ? 0 : left - right;
  });
}

type ByTask<Value> = Readonly<Record<string, Record<string, Value> | undefined>>;

export function mapAndFilterProductStateBatch({
  batchId,
  allProductsState,
  scopedProducts,
  state,
}: {
  batchId: string;
  allProductsState: ByTask<ProductState>;
  scopedProducts: OrderProduct[];
  state: ProductState;
}): OrderProduct[] {
  const members = new Set(batchQuestIds(batchId));
  return scopedProducts.filter(
    ({ id, questId }) =>
      questId && members.has(questId) && allProductsState[questId]?.[id] === state,
  );
}

/** The order lines that have a replacement or an added product in the batch. */
export function mapAndFilterReplacementBatch(
  allAdditionalProducts: ByTask<OrderProduct>,
  products: OrderProduct[],
): OrderProduct[] {
  const added = Object.values(allAdditionalProducts).flatMap((task) => Object.values(task ?? {}));
  if (!added.some(({ replacingTo }) => replacingTo)) return [];
  return products.filter((product) =>
    added.some(
      ({ replacingTo, sku, questId }) =>
        (replacingTo || sku) === product.id && questId === product.questId,
    ),
  );
}

const keysOfReplacements = (added: Record<string, OrderProduct> | undefined) =>
  Object.entries(added ?? {}).flatMap(([key, product]) => ('replacingTo' in product ? key : []));

/** Takes one task's added products for a task id; for a batch id or none, a map of them by task. */
export function verifyKeysAdditionalProductByQuest(
  questId: TaskId,
  additionalProducts: Record<string, OrderProduct> | ByTask<OrderProduct>,
): string[] {
  return questId && !questId.startsWith('BTCH')
    ? keysOfReplacements(additionalProducts as Record<string, OrderProduct>)
    : Object.values(additionalProducts as ByTask<OrderProduct>).flatMap(keysOfReplacements);
}

export const mapReplacementProductByQuest = (
  _questId: TaskId,
  additionalProducts: Record<string, OrderProduct> | null | undefined,
): OrderProduct[] =>
  Object.values(additionalProducts ?? {}).filter(({ replacingTo }) => replacingTo);

export const mapAddedProductByQuest = (
  _questId: TaskId,
  additionalProducts: Record<string, OrderProduct> | null | undefined,
): OrderProduct[] =>
  Object.values(additionalProducts ?? {}).filter(({ replacingTo }) => !replacingTo);

/**
 * The fallback applies when the task has no entries at all, not when only this product is missing.
 */
export function validateObjectDefineInProducts<Value>(
  byTask: ByTask<Value>,
  { id, questId }: OrderProduct,
  fallback: Value,
): Value | undefined {
  const entries = byTask[questId ?? ''];
  return entries && Object.keys(entries).length > 0 ? entries[id] : fallback;
}
