import { type FormSchema, type OrderProduct } from '@/model/Form';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';

type ProductSummary = Pick<OrderProduct, 'sku' | 'name' | 'quantity'> & {
  unit: unknown;
  price: unknown;
  isWeighable: unknown;
  image: unknown;
};

/** The replacements proposed to the customer for out-of-stock products. */
export type ReplacementSuggestions = {
  replacements: {
    /** 1-based. */
    index: number;
    originalProduct: ProductSummary;
    suggestions: ProductSummary[];
  }[];
};

/** A replacement, with the order line that it replaces. */
type Replacement = OrderProduct & { originalProduct: OrderProduct };

const summaryOf = ({ sku, name, quantity, attributes, image }: OrderProduct): ProductSummary => ({
  sku,
  name,
  quantity,
  unit: attributes?.units,
  price: attributes?.suggested_price,
  isWeighable: attributes?.weightable,
  image: image?.small,
});

export const transformProductSuggestion = (lines: Replacement[]): ReplacementSuggestions => ({
  replacements: lines.map((line, position) => ({
    index: position + 1,
    originalProduct: summaryOf(line.originalProduct),
    suggestions: [summaryOf(line)],
  })),
});

type NamedSku = { sku: string; name: string };

/** What changed in an order during picking. */
export type ProductsSummary = {
  replacedProducts: NamedSku[];
  addedProducts: NamedSku[];
  removedProducts: NamedSku[];
};

export function getProductsSummary(schema: FormSchema, record: SubmissionRecord): ProductsSummary {
  const summary: ProductsSummary = {
    replacedProducts: [],
    addedProducts: [],
    removedProducts: [],
  };
  const orderedName = (sku: string) =>
    schema.products?.find((product) => product.sku === sku)?.name ?? '';

  for (const [sku, state] of Object.entries(record.productState)) {
    const added = record.additionalProducts[sku];
    if (state === PRODUCT_STATE.REPLACED) {
      summary.replacedProducts.push({ sku, name: orderedName(sku) });
    } else if (state === PRODUCT_STATE.DELETED) {
      // Added and dropped again, it was never part of the order.
      if (!added?.isNewProduct) summary.removedProducts.push({ sku, name: orderedName(sku) });
    } else if (state === PRODUCT_STATE.IN_CART && added?.isNewProduct) {
      summary.addedProducts.push({ sku, name: added.name ?? '' });
    }
  }
  return summary;
}

/** Finds the order line whose sku is one of the scanned product's alternate ids. */
export const verifyProductRelation = (
  products: OrderProduct[],
  found: OrderProduct,
): OrderProduct | undefined =>
  products.find(({ sku }) => sku && found.attributes?.alternateIds?.includes(sku));

/** Some catalogues list a product under a different code from the one on its label. */
export const skuBehaviorParse = (product: OrderProduct, scannedCode: string): OrderProduct =>
  product.attributes?.sku_behavior === 'SCAN' ? { ...product, sku: scannedCode } : product;

/** Rounds in decimal to avoid floating-point error: 1.005 to two places is 1.01. */
export function roundTo(value: number, places: number): number {
  const shifted = (number: number, by: number) => {
    const [digits, exponent = '0'] = String(number).split('e');
    return Number(`${digits}e${Number(exponent) + by}`);
  };
  return shifted(Math.round(shifted(value, places)), -places);
}
