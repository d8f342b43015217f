/*
 * Sorts the products of an order for review. The order's schema and the submission record are
 * merged into one product list, which is then split by status, and each dropped line is matched
 * with the cart product that names it as its original. Without a match the line is treated as
 * removed, whatever its status says.
 */
import { type FormSchema } from '@/model/Form';
import { PRODUCT_STATE, type SubmissionRecord } from '@/model/Submission';
import { getOrderProducts, type PickedProduct } from '@/screens/picking/shared/orderProducts';

const { IN_CART, REPLACED, DELETED } = PRODUCT_STATE;

/**
 * Presents the schema's lines as if all were in the cart. A missing product list gives an empty
 * array and a missing quantity gives 0.
 */
export const getOrderedLines = ({ products }: FormSchema): PickedProduct[] =>
  (products ?? []).map((line) => ({
    ...line,
    status: IN_CART,
    quantity: line.quantity ?? 0,
    stock: 0,
  }));

/** As on the cart tab, a line counts as replaced only while its replacement is in the cart. */
export function getProductReview(schema: FormSchema, record: SubmissionRecord | undefined) {
  const products = getOrderProducts(schema, record);
  const inCart = products.filter(({ status }) => status === IN_CART);
  const dropped = products.filter(({ status }) => status === REPLACED || status === DELETED);

  const replacements = new Map<string, PickedProduct>();
  for (const { id, sku } of dropped) {
    // `replacingTo` may hold either the id or the sku of the original. The check for a value first
    // keeps ordinary cart products from matching a line.
    const replacement = inCart.find(
      ({ replacingTo }) => replacingTo && [id, sku].includes(replacingTo),
    );
    if (replacement) replacements.set(id, replacement);
  }
  // Holds the same objects as `inCart`, so comparing by reference is enough to keep a substitute
  // out of `found`.
  const paired = new Set(replacements.values());
  return {
    products,
    found: inCart.filter((product) => !paired.has(product)),
    replaced: dropped.filter(({ id }) => replacements.has(id)),
    removed: dropped.filter(({ id }) => !replacements.has(id)),
    /** By the id of the replaced line. */
    replacements,
  };
}
