import { type FormSchema, type OrderProduct } from '@/model/Form';
import { type ProductState } from '@/model/Submission';
import { type PickedRecord } from './pickedOrder';

/** What picking stores for one product: state, picked quantity and, if not ordered, the product. */
export type Picked = Record<string, [ProductState, number?, Partial<OrderProduct>?]>;

const QUANTITY_ID = 7;

/** An order of the given quantities by SKU, and the record after picking it. */
export function pickedOrder(ordered: Record<string, number>, picked: Picked) {
  const products = Object.entries(ordered).map(([id, quantity]) => ({
    id,
    sku: id,
    name: id,
    quantity,
    questId: 'Q',
  }));
  const schema: FormSchema = {
    products,
    questions: [
      { id: 2, response_type: 'NUMBER' },
      { id: QUANTITY_ID, response_type: 'PICKING_INPUT' },
    ],
  };
  const record: PickedRecord = { productAnswers: {}, productState: {}, additionalProducts: {} };
  for (const [id, [state, quantity, product]] of Object.entries(picked)) {
    record.productState[id] = state;
    // The quantity is not the first answer.
    record.productAnswers[id] = quantity === undefined ? {} : { 2: 99, [QUANTITY_ID]: quantity };
    if (product) record.additionalProducts[id] = { id, sku: id, name: id, quantity, ...product };
  }
  return { schema, record };
}

/** A replaced line keeps its ordered quantity; a related line has that of the scanned product. */
export const mixedOrder = pickedOrder(
  { exact: 1, short: 2, more: 1, replaced: 3, related: 2, removed: 4 },
  {
    exact: ['IN_CART', 1],
    short: ['IN_CART', 1.5],
    more: ['IN_CART', 2],
    substitute: ['IN_CART', 2, { replacingTo: 'replaced', parentId: 'replaced' }],
    replaced: ['REPLACED', 3],
    otherCode: ['IN_CART', 2, { sku: 'related', relatingTo: 'related', parentId: 'api' }],
    related: ['RELATED', 2],
    removed: ['DELETED', 0],
    extra: ['IN_CART', 5, { isNewProduct: true }],
    dropped: ['DELETED', 0, { isNewProduct: true }],
  },
);
