import { strings } from '@/locales';
import { type OrderProduct } from '@/model/Product';
import { batchQuestIds } from '@/model/references';
import {
  PRODUCT_STATUS,
  type ProductState,
  type ProductStatus,
  type SubmissionRecord,
} from '@/model/Submission';

/** Each is the product state of that name, so that a tab's key can be asked for as one. */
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

/** Progress of every task, by its id. */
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

/** Open products first, each group in the order it had. A product without a task joins this one. */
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

export type ProductSection = { title: string | undefined; data: OrderProduct[] };

/** Titles that are numbers stand first and count up; all others keep their first appearance. */
const numberOf = (title: string | undefined) => {
  const number = Number(title);
  return /^(0|[1-9]\d*)$/.test(title ?? '') && number < 4294967295 ? number : Infinity;
};

/**
 * The products under their departments. One without a department goes by its aisle, and its copy
 * in the section says so.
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

/** The order lines that a product which joined the batch stands for. */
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

/** With one task's id, its own added products are given; without, or with a batch's, those of all. */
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

/** The fallback stands for a task without any entry, not for a product that its task's lacks. */
export function validateObjectDefineInProducts<Value>(
  byTask: ByTask<Value>,
  { id, questId }: OrderProduct,
  fallback: Value,
): Value | undefined {
  const entries = byTask[questId ?? ''];
  return entries && Object.keys(entries).length > 0 ? entries[id] : fallback;
}
