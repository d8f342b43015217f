/*
 * Draws one product as a card with the amount on the left, the photo in the middle and the texts
 * on the right. The amount and texts come straight from the product, and no state is kept.
 * Pressing the photo asks the owner to expand it, and passing a delete handler both adds the
 * delete button and marks the photo's frame.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { QoButton } from '../QoButton';
import { fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { type ProductPressHandler } from './PickingProduct';
import { formatApproximateWeight, formatPrice, getProductUnit } from './productAmounts';
import { productStyles, type ProductViewProps, Thumbnail } from './productParts';

const { color, font } = tokens.qo;

type Props = ProductViewProps & {
  /**
   * The stock line also needs a known stock: 0 is shown, null or undefined is not.
   */
  showStock?: boolean;
  onPressHandler?: ProductPressHandler<'EXPAND'>;
  /**
   * Its presence switches the card to its deletable look, so leave it out where deleting is not
   * allowed.
   */
  onDeleteHandler?: ProductPressHandler<'DELETE'>;
};

/** A compact product row with a quantity column. */
export function PickingHeader(props: Props) {
  const { product, showStock, onPressHandler, onDeleteHandler } = props;
  const { string } = componentTheme;
  const { regular, bold } = fontStyles(props);
  const { stock, quantity } = product;
  // The alternative quantity goes first, and with || a 0 falls through to quantity. With
  // alternative 0, quantity 2 and nothing in the cart, the column shows 2; with 1 in the cart it
  // shows 1. If both ordered amounts are 0 or missing, the whole column is left out, price
  // included.
  const ordered = product.alternative_quantity || quantity;
  // Negative when stock is below quantity: 3 against 4 is negative, 4 against 4 positive. The zero
  // for a missing stock only keeps the comparison valid, as no stock line is drawn then.
  const stockTone = (stock ?? 0) < (quantity ?? 0) ? color.negative : color.positive;
  return (
    <View style={productStyles.card}>
      <View style={productStyles.row}>
        {ordered ? (
          <View style={styles.amounts}>
            <Text style={[styles.quantity, bold]}>{product.inCartQuantity || ordered}</Text>
            <Text style={[styles.detail, regular]}>{getProductUnit(product)}</Text>
            <Text style={[styles.detail, bold]}>{formatPrice(product)}</Text>
          </View>
        ) : null}
        <Pressable
          role="button"
          aria-label={string.photo}
          onPress={() => onPressHandler?.({ type: 'EXPAND', payload: product })}
          style={[styles.frame, onDeleteHandler && styles.deletable]}
        >
          <Thumbnail product={product} size={rem(72)} />
        </Pressable>
        <View style={productStyles.texts}>
          <Text style={[productStyles.label, styles.department, bold]}>
            {product.attributes?.department}
          </Text>
          <Text style={[styles.name, regular]}>{product.name}</Text>
          <Text style={[styles.detail, regular]}>{product.sku}</Text>
          {product.alternative_quantity ? (
            <Text style={[styles.detail, regular]}>{formatApproximateWeight(product)}</Text>
          ) : null}
          {showStock && stock != null ? (
            <Text style={[styles.detail, bold, { color: stockTone.x700 }]}>
              {`${string.stock} ${stock}`}
            </Text>
          ) : null}
        </View>
      </View>
      {onDeleteHandler ? (
        <QoButton
          type="text-negative"
          label={string.deleteProduct}
          onPress={() => onDeleteHandler({ type: 'DELETE', payload: product })}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  amounts: { minWidth: rem(48), alignItems: 'center' },
  quantity: { ...typeface(font.heading4), color: color.neutral.x700 },
  frame: { padding: rem(4), borderWidth: 1, borderRadius: rem(5), borderColor: color.neutral.x400 },
  deletable: { borderColor: color.negative.x700 },
  department: { color: color.neutral.x500 },
  name: { ...typeface(font.body2), color: color.neutral.x700 },
  detail: { ...typeface(font.body3), color: color.neutral.x600 },
});
