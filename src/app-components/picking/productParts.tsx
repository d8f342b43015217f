/*
 * Holds the small pieces from which the picking cards and headers are put together, along with the
 * styles they share. Each text piece takes the fonts beside the product, so a card can pass its
 * own props on by spreading them. Amounts, units, prices and stock colours are worked out in
 * productAmounts, and the pieces only lay them out. None of them keeps state.
 */
import { type Ref } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { CachedImage } from '@/platform/media/cachedImage';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { PickingStyles } from '../products/productStyles';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import {
  formatPrice,
  getColorByQuantity,
  getProductQuantity,
  getProductUnit,
} from './productAmounts';

const { color, font, space } = tokens.qo;

/** From this many characters on, a price is set in smaller type. */
const LONG_PRICE_LENGTH = 6;

/**
 * Fonts and product travel in one flat object; the pieces split the product off and hand the rest
 * to fontStyles.
 */
export type ProductViewProps = CardFonts & { product: OrderProduct };

/**
 * The caller's style can place the dot but not recolour it, because the product's colour comes
 * after it in the list.
 */
type DotProps = { product: OrderProduct; ref?: Ref<View>; style?: StyleProp<ViewStyle> };

/** Tells which order of a batch the product belongs to. */
export const OrderDot = ({ product, ref, style }: DotProps) => (
  <View
    ref={ref}
    style={[PickingStyles.orderDot, style, { backgroundColor: product.color ?? undefined }]}
  />
);

/**
 * The size serves as both width and height. A product without a small picture gets the default
 * one.
 */
export const Thumbnail = ({ product, size }: { product: OrderProduct; size: number }) => (
  <CachedImage
    source={product.image?.small || componentTheme.image.img.Product}
    style={{ width: size, height: size }}
  />
);

/**
 * An order of 3 pieces with nothing in the cart shows 3 and the word for units; with 0.5 in the
 * cart it shows 0.5 and the product's own unit.
 */
export const AmountChip = ({ product, ...fonts }: ProductViewProps) => (
  <View style={PickingStyles.quantity}>
    <Text style={[styles.amount, fontStyles(fonts).bold]}>
      {`${getProductQuantity(product)} ${getProductUnit(product)}`}
    </Text>
  </View>
);

export function AmountAndPrice(props: ProductViewProps) {
  const { product } = props;
  // Measures the price without its currency: 12.50 has five characters and keeps the normal size,
  // 125.50 has six and gets the smaller one.
  const isLong = String(product.attributes?.suggested_price ?? '').length >= LONG_PRICE_LENGTH;
  return (
    <View style={styles.amountRow}>
      <AmountChip {...props} />
      <Text style={[styles.price, isLong && styles.longPrice, fontStyles(props).regular]}>
        {`${formatPrice(product)} c/u`}
      </Text>
    </View>
  );
}

export const ProductName = ({ product, ...fonts }: ProductViewProps) => (
  <Text numberOfLines={3} style={[PickingStyles.name, fontStyles(fonts).regular]}>
    {product.name}
  </Text>
);

export const UpcLine = ({ product, ...fonts }: ProductViewProps) => (
  <Text style={[PickingStyles.code, fontStyles(fonts).regular]}>
    {`UPC: ${product.attributes?.upc ?? ''}`}
  </Text>
);

/**
 * An unknown stock looks just like a stock of 0: red and out of stock. A view that must tell them
 * apart has to check before it renders the label, as the scanner header does.
 */
export function StockLabel({ product: { stock }, ...fonts }: ProductViewProps) {
  const { string } = componentTheme;
  return (
    <Text
      style={[PickingStyles.stock, fontStyles(fonts).bold, { color: getColorByQuantity(stock) }]}
    >
      {stock ? `${string.stock} ${stock}` : string.outStock}
    </Text>
  );
}

export const AddedLabel = (fonts: CardFonts) => (
  <Text style={[productStyles.label, styles.added, fontStyles(fonts).bold]}>
    {componentTheme.string.additionalProduct}
  </Text>
);

/**
 * Shared by the cards, so a change here shows in several of them. The texts column takes the width
 * that the picture leaves, and cornerDot sets only offsets and stacking order.
 */
export const productStyles = StyleSheet.create({
  card: {
    paddingHorizontal: space.x4,
    paddingVertical: space.x3,
    backgroundColor: color.neutral.x100,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.x3 },
  texts: { flex: 1, gap: space.x1 },
  cornerDot: { top: space.x4, left: space.x4, zIndex: 1 },
  location: { ...typeface(font.body3), color: color.neutral.x500 },
  label: { ...typeface(font.subtitle2), textTransform: 'uppercase' },
  dimmed: { opacity: 0.5 },
});

/**
 * longPrice follows price in the style list, so it replaces just the font size.
 */
const styles = StyleSheet.create({
  amountRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.x2 },
  amount: { ...typeface(font.subtitle1), color: color.neutral.x700 },
  price: { ...typeface(font.body3), color: color.neutral.x600 },
  longPrice: { fontSize: font.size.x10 },
  added: { color: color.complementary.x1 },
});
