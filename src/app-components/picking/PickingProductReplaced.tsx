/*
 * Draws a card with two products: the replacement with all its details, and below it a smaller,
 * dimmed row for the original. A press on the picture and a press elsewhere on the card reach the
 * caller through separate callbacks. The label of the replacement's state comes from the map that
 * the product header also uses.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { AmountAndPrice, OrderDot, ProductName, productStyles, Thumbnail } from './productParts';
import { mapStringsReplacementType } from './replacementLabels';

const { color, font, space } = tokens.qo;

type Props = CardFonts & {
  /** The replacement. */
  product: OrderProduct | null | undefined;
  /**
   * Required even though product may be missing: without a replacement the whole card is left out,
   * the original included.
   */
  originalProduct: OrderProduct;
  /**
   * The picture has its own Pressable inside the card's, so a press on it does not also count as a
   * press on the product.
   */
  onImagePress?: () => void;
  onProductPress?: () => void;
};

/** A replacement and, dimmed below it, the line that it replaces. */
export const PickingProductReplaced = memo(function PickingProductReplaced(props: Props) {
  const { product, originalProduct, onImagePress, onProductPress, ...fonts } = props;
  if (!product) return null;
  const { regular, bold } = fontStyles(fonts);
  const department = product.attributes?.department;
  // Without a state there is no label, whereas the product header falls back to REPLACEMENT. The
  // card uses the text and its colour but not the background.
  const state = product.replacementState && mapStringsReplacementType[product.replacementState];
  // The original shows its ordered quantity as it is, without the cart amount or rounding.
  const { name, quantity, attributes } = originalProduct;
  return (
    <Pressable role="link" onPress={() => onProductPress?.()} style={productStyles.card}>
      <OrderDot product={product} style={productStyles.cornerDot} />
      <View style={productStyles.row}>
        <Pressable
          role="button"
          aria-label={componentTheme.string.photo}
          onPress={() => onImagePress?.()}
        >
          <Thumbnail product={product} size={100} />
        </Pressable>
        <View style={productStyles.texts}>
          {department ? (
            <Text style={[productStyles.location, regular]}>
              {product.aisle ? `${department} - ${product.aisle}` : department}
            </Text>
          ) : null}
          <AmountAndPrice {...fonts} product={product} />
          <ProductName {...fonts} product={product} />
          {state ? (
            <Text style={[productStyles.label, bold, { color: state.color }]}>{state.text}</Text>
          ) : null}
        </View>
      </View>
      <View style={[productStyles.row, productStyles.dimmed, styles.original]}>
        <Thumbnail product={originalProduct} size={50} />
        <Text numberOfLines={3} style={[styles.originalText, regular]}>
          {`${name} / ${quantity} ${attributes?.units ?? ''}`}
        </Text>
      </View>
    </Pressable>
  );
});

/**
 * The indent of 50 and the small picture of 50 end at 100, where the replacement's picture ends
 * too, so the texts of both rows start at the same place.
 */
const styles = StyleSheet.create({
  original: { marginTop: space.x2, marginLeft: 50 },
  originalText: { ...typeface(font.body3), flex: 1, color: color.neutral.x700 },
});
