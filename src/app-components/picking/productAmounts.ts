import { type OrderProduct } from '@/model/Product';
import { componentTheme } from '../theme';

const LOW_STOCK = 10;

/** What is in the cart; else the ordered pieces of a weighed product; else the ordered quantity. */
export function getProductQuantity(product: OrderProduct): number {
  const amount = product.inCartQuantity || product.alternative_quantity || product.quantity || 0;
  return Math.round(amount * 10000) / 10000;
}

export const getProductUnit = ({ alternative_quantity, attributes }: OrderProduct): string =>
  alternative_quantity ? componentTheme.string.units : (attributes?.units ?? '');

export function getColorByQuantity(stock: number | null | undefined): string {
  const { negative, warning, positive } = componentTheme.color;
  if (!stock) return negative.x700;
  return stock <= LOW_STOCK ? warning.x700 : positive.x700;
}

export const formatPrice = ({ currency, attributes }: OrderProduct): string =>
  `${currency || '$'}${attributes?.suggested_price ?? ''}`;

/** The weight of a product that was ordered in pieces. */
export function formatApproximateWeight({ quantity }: OrderProduct): string {
  const { approx, kg } = componentTheme.string;
  return `${approx} ${quantity} ${kg}`;
}
