import { type FormSchema, type OrderProduct } from '@/model/Form';
import {
  PRODUCT_STATE,
  PRODUCT_SUBMISSION_STATE,
  type ProductSubmissionState,
} from '@/model/Submission';
import { type PickedSku } from '@/services/submission/finalOrder';
import { type PickedOrderReader, type PickedRecord, readPickedOrder } from '../shared/pickedOrder';

type Sku = OrderProduct['sku'];

type LineChange = {
  status: ProductSubmissionState;
  /** What was ordered, if it differs from what was picked. */
  reference: { quantity: OrderProduct['quantity']; sku?: Sku } | null;
};

/** A line without a `status` was removed from the order. */
type StatusLine = PickedSku &
  Partial<LineChange> & { meta?: { apiSku?: Sku; scannedSku?: string; sku?: Sku } };

type SimpleForm = { skus: PickedSku[]; quest_id: string; cashier?: number | null };
type StatusForm = { skus: StatusLine[]; removed: PickedSku[]; quest_id: OrderProduct['questId'] };

/** What the customer is invoiced for. */
export type FinalOrderParams = SimpleForm | StatusForm;

/** The simple form: the products in the cart with their picked quantities. */
export function getCartOrderParams(
  questId: string,
  schema: FormSchema,
  record: Partial<PickedRecord> | undefined,
): SimpleForm {
  const { lines, additional, stateOf, quantityOf } = readPickedOrder(schema, record);
  const products = [...lines, ...additional];
  const skus = Object.keys(record?.productAnswers ?? {})
    .filter((id) => stateOf(id) === PRODUCT_STATE.IN_CART && quantityOf(id) > 0)
    .map((id) => ({
      sku: products.find((product) => String(product.id) === id)?.sku,
      quantity: quantityOf(id),
    }));
  return { skus, quest_id: questId };
}

/** The simple form with the cash register's number, which is null if none was typed. */
export const getOldFinalOrderParams = (
  cashierNumber: string,
  ...order: Parameters<typeof getCartOrderParams>
): SimpleForm => ({
  ...getCartOrderParams(...order),
  cashier: cashierNumber ? parseInt(cashierNumber, 10) : null,
});

export function mapProductStateToProductSubmissionState(
  { quantity: ordered, isNewProduct }: OrderProduct,
  picked: number,
): LineChange {
  const { NEW, PERSISTENT, INCREASE, DECREASE } = PRODUCT_SUBMISSION_STATE;
  if (isNewProduct) return { status: NEW, reference: null };
  if (Number(ordered ?? picked) === picked) return { status: PERSISTENT, reference: null };
  return {
    status: Number(ordered) > picked ? DECREASE : INCREASE,
    reference: { quantity: ordered },
  };
}

function statusLine(product: OrderProduct, order: PickedOrderReader): StatusLine {
  const { id, sku } = product;
  const state = order.stateOf(id);
  const related = state === PRODUCT_STATE.RELATED ? order.relatedTo(product) : undefined;
  // The backend bills the line, not the scanned product, and updating that product can leave the
  // line itself unanswered.
  const quantity = order.quantityOf((related ?? product).id);
  const line = { sku, quantity, ...mapProductStateToProductSubmissionState(product, quantity) };

  switch (state) {
    case PRODUCT_STATE.DELETED:
      return { sku, quantity };
    case PRODUCT_STATE.RELATED: {
      if (!related) return { ...line, meta: {} };
      const meta = { apiSku: related.parentId, scannedSku: related.id, sku: related.relatingTo };
      return { ...line, meta };
    }
    case PRODUCT_STATE.REPLACED: {
      const replacement = order.replacementOf(product);
      if (!replacement) return { sku, quantity: 0 };
      return {
        sku: replacement.id,
        quantity: order.quantityOf(replacement.id),
        status: PRODUCT_SUBMISSION_STATE.REPLACE,
        reference: { quantity: product.quantity, sku: replacement.replacingTo },
      };
    }
    default:
      return line;
  }
}

/**
 * Keeps each SKU's first line, unless a later one describes a related product, or the first was
 * removed in favour of a product with the same SKU, which must still be charged.
 */
export function removeDuplicateRelateProduct(lines: StatusLine[]): StatusLine[] {
  const bySku = new Map<Sku, StatusLine>();
  for (const line of lines) {
    const kept = bySku.get(line.sku);
    if (!kept || line.meta || (line.status && !kept.status)) bySku.set(line.sku, line);
  }
  return [...bySku.values()];
}

/**
 * A "REPLACE" line names its product by id. With "SCAN" behaviour the product's SKU is the code that
 * was read, so a line of its own would not be recognised as a duplicate and be charged again.
 */
function withoutScannedReplacements(order: PickedOrderReader): OrderProduct[] {
  const products = [...order.lines, ...order.additional];
  const replacements = products
    .filter(({ id }) => order.stateOf(id) === PRODUCT_STATE.REPLACED)
    .map(order.replacementOf);
  return products.filter(
    (product) => product.attributes?.sku_behavior !== 'SCAN' || !replacements.includes(product),
  );
}

/** The status form: how each line differs from the order as it was placed. */
export function getFinalOrderParamsV3(
  schema: FormSchema,
  record: Partial<PickedRecord> | undefined,
): StatusForm {
  const order = readPickedOrder(schema, record);
  // Added and dropped again, a product was never part of the order.
  const wasDropped = ({ id, isNewProduct }: OrderProduct) =>
    isNewProduct && order.stateOf(id) === PRODUCT_STATE.DELETED;
  const lines = removeDuplicateRelateProduct(
    withoutScannedReplacements(order)
      .filter((product) => !wasDropped(product))
      .map((product) => statusLine(product, order)),
  );
  return {
    skus: lines.filter(({ status }) => status),
    removed: lines.filter(({ status }) => !status),
    quest_id: order.lines[0]?.questId,
  };
}
