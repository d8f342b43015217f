import { type Wire } from './wire';

/** How the replacement for an out-of-stock product was chosen. */
export const PRODUCT_REPLACEMENT_TYPES = {
  /** The worker chose the replacement. */
  QUORVI_SCAN: 'QUORVI_SCAN',
  /** The customer is asked by message first. */
  WHATSAPP: 'WHATSAPP',
} as const;

export const PRODUCT_REPLACEMENT_STATES = {
  PRODUCT_SUGGESTED: 'PRODUCT_SUGGESTED',
  REPLACEMENT: 'REPLACEMENT',
  WAITING_FOR_RESPONSE: 'WAITING_FOR_RESPONSE',
  CUSTOMER_WAITING_FOR_RESPONSE: 'CUSTOMER_WAITING_FOR_RESPONSE',
  CUSTOMER_ACCEPTED: 'CUSTOMER_ACCEPTED',
  CUSTOMER_REJECTED: 'CUSTOMER_REJECTED',
  CUSTOMER_TIMEOUT: 'CUSTOMER_TIMEOUT',
} as const;

export type ProductReplacementType =
  (typeof PRODUCT_REPLACEMENT_TYPES)[keyof typeof PRODUCT_REPLACEMENT_TYPES];
export type ProductReplacementState =
  (typeof PRODUCT_REPLACEMENT_STATES)[keyof typeof PRODUCT_REPLACEMENT_STATES];

export type ProductAttributes = Wire<{
  /** Sold by weight. Some catalogues send the string "true". */
  weightable: boolean | string;
  /** "KGM" is kilograms. */
  units: string;
  suggested_price: number;
  department: string;
  upc: string;
  alternateIds: string[];
  /** "API" keeps the catalogue's sku, "SCAN" takes the scanned code. */
  sku_behavior: string;
}>;

/** An order line, or a product added during picking. */
export type OrderProduct = { id: string } & Wire<{
  sku: string;
  name: string;
  quantity: number;
  /** When set, the line is counted in units. */
  alternative_quantity: number;
  aisle: string;
  currency: string;
  image: Wire<{ small: string; large: string }>;
  comments: string;
  attributes: ProductAttributes;
  barcode: string;

  stock: number;
  possibleOutOfStock: boolean;
  questId: string;
  color: string;
  orderIndex: number;
  state: string;
  /** "IN_CART" marks the product's card as confirmed. */
  productState: string;
  /** On an added product, the skus of the order lines that it stands for. */
  alternateIds: string[];
  inCartQuantity: number;
  scanned: boolean;
  isNewProduct: boolean;
  inlist: boolean;
  /** On a related product, the id of the line that it fulfils. */
  relatingTo: string;
  /** On a replacement, the id of the replaced line. */
  parentId: string;
  /** On a replacement, the id of the replaced product. */
  replacingTo: string;
  replacementType: ProductReplacementType;
  replacementState: ProductReplacementState;
}>;

/** Picking event types. They double as Redux action types. */
export const productEventTypes = {
  FOUND: 'PRODUCT_FOUND',
  INCREASED: 'QUANTITY_INCREASED',
  DECREASED: 'QUANTITY_DECREASED',
  REPLACED: 'REPLACED',
  ADDED: 'ADDED',
  REMOVED: 'REMOVED',
  PENDING: 'PENDING',
  LIST: 'PICKING_LIST',
  REMOVE_LOG: 'PRODUCT_REMOVE_LOG',
  REPORT_PROBLEM: 'REPORT_PROBLEM',
  RESTORE: 'RESTORED',
  RELATED: 'RELATED',
  SUGGESTED: 'SUGGESTED',
} as const;
export type ProductEventType = (typeof productEventTypes)[keyof typeof productEventTypes];

export const pendingReasons = {
  MANUAL: 'OUT_OF_STOCK_MANUAL',
  AUTOMATIC: 'OUT_OF_STOCK_AUTOMATIC',
  POSSIBLE: 'POSSIBLE_OUT_OF_STOCK',
} as const;

export type ProductEventReference = {
  reason?: string;
  sku?: string | null;
  quantity?: number | string | null;
  upsellingConfirmChannel?: string;
};

/** One picking event, logged locally and sent to the backend later. */
export type ProductEvent = {
  sku: string | null | undefined;
  quantity: string;
  unit: string | null | undefined;
  weightable: boolean | null | undefined;
  department: string | null | undefined;
  event: ProductEventType;
  reference?: ProductEventReference;
  /** ISO 8601, UTC. */
  logged_at: string;
};
