import { type OrderProduct } from '@/model/Product';
import { componentTheme } from '../theme';

const LOW_STOCK = 10;

/** What is in the cart; else the ordered pieces of a weighed product; else the ordered quantity. */
export function getProductQuantity(product: OrderProduct): number {
  const amount = product.inCartQuantity || product.alternative_quantity || product.quantity || 0;
  return Math.round(amount * 10000) / 10000;
}

/** A product that was ordered in pieces goes into the cart by weight. */
export function getProductUnit(product: OrderProduct): string {
  const isInPieces = product.alternative_quantity && !product.inCartQuantity;
  return isInPieces ? componentTheme.string.units : (product.attributes?.units ?? '');
}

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
