/*
 * Draws an order line as a greyed card with its picture, amount, name and code, and a link that
 * reports the wish to restore it. The shared parts receive the product and the fonts; the card
 * holds no state and leaves the restoring to its caller. The link stands outside the dimmed row,
 * so it keeps its full opacity.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { tokens } from '@/theme/tokens';
import { QoButton } from '../QoButton';
import { type CardFonts } from '../tasks/fonts';
import { componentTheme } from '../theme';
import {
  AmountAndPrice,
  OrderDot,
  ProductName,
  productStyles,
  Thumbnail,
  UpcLine,
} from './productParts';

const { space } = tokens.qo;

/**
 * Sizes the picture and also places the restore link, so that both move together.
 */
const PICTURE_SIZE = 110;

type Props = CardFonts & {
  product: OrderProduct | null | undefined;
  onRestoreProduct?: () => void;
  showRestoreButton?: boolean;
};

/** A line that the worker removed from the order. */
export const PickingProductDeleted = memo(function PickingProductDeleted(props: Props) {
  // The link is shown unless the caller passes false; what remains in fonts goes to each text
  // part.
  const { product, onRestoreProduct, showRestoreButton = true, ...fonts } = props;
  if (!product) return null;
  return (
    <View style={productStyles.card}>
      <OrderDot product={product} style={productStyles.cornerDot} />
      <View style={[productStyles.row, productStyles.dimmed]}>
        <Thumbnail product={product} size={PICTURE_SIZE} />
        <View style={[productStyles.texts, showRestoreButton && styles.aboveLink]}>
          <AmountAndPrice {...fonts} product={product} />
          <ProductName {...fonts} product={product} />
          <UpcLine {...fonts} product={product} />
        </View>
      </View>
      {showRestoreButton ? (
        <QoButton
          type="link"
          label={componentTheme.string.restore}
          onPress={() => onRestoreProduct?.()}
          containerStyle={styles.restore}
        />
      ) : null}
    </View>
  );
});

/**
 * The link is out of the layout flow, so aboveLink keeps room for it below the texts. Its left
 * offset adds card padding, picture and row gap, which puts it under the text column.
 */
const styles = StyleSheet.create({
  aboveLink: { marginBottom: space.x8 },
  restore: { position: 'absolute', bottom: space.x2, left: space.x4 + PICTURE_SIZE + space.x3 },
});
