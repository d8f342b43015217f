import { type OrderProduct } from '@/model/Product';
import { type Wire } from '@/model/wire';
import { validateBooleanString } from '@/services/format/formatters';

/** `quantity` is in thousandths of a unit or kilogram. */
type ExternalEntry = { upc: string; quantity: number; unitPrice: number };

/** The client retailer's own record of an order. */
export type ExternalOrder = Wire<{ order: Wire<{ entries: ExternalEntry[] }> }>;

const TOTAL_DIGITS = 8;

/** `toFixed` keeps 114.99999999999999 from being truncated to 114. */
const subtotalOf = ({ quantity, unitPrice }: ExternalEntry) =>
  Math.trunc(Number(((quantity * unitPrice) / 1000).toFixed(6)));

/** The lines and the total that the checkout barcode is generated from. */
export function getBarCodeParams(external: ExternalOrder | null, taskProducts: OrderProduct[]) {
  const isWeightable = (upc: string) =>
    validateBooleanString(taskProducts.find(({ sku }) => sku === upc)?.attributes?.weightable);

  const products = (external?.order?.entries ?? []).map((entry) => ({
    department: '000',
    upc: entry.upc,
    weightable: isWeightable(entry.upc) ? 1 : 0,
    price: entry.unitPrice,
    quantity: entry.quantity / 1000,
    subtotal: subtotalOf(entry),
  }));
  const total = products.reduce((sum, { subtotal }) => sum + subtotal, 0);
  return { products, total: String(total).padStart(TOTAL_DIGITS, '0') };
}
