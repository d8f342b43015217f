/*
 * Draws a compact card that identifies one product by picture, name and code. The stock line
 * appears only once a stock is known: null and undefined leave it out, while 0 shows it as out of
 * stock.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { type CardFonts } from '../tasks/fonts';
import {
  OrderDot,
  ProductName,
  productStyles,
  StockLabel,
  Thumbnail,
  UpcLine,
} from './productParts';

type Props = CardFonts & { product: OrderProduct | null | undefined };

/** The product that the scanner or the search is looking for, or replacing. */
export const PickingProductScannerHeader = memo(function PickingProductScannerHeader({
  product,
  ...fonts
}: Props) {
  // Lets the caller render the header before it has a product.
  if (!product) return null;
  return (
    <View style={[productStyles.card, productStyles.row]}>
      <OrderDot product={product} style={productStyles.cornerDot} />
      <Thumbnail product={product} size={90} />
      <View style={productStyles.texts}>
        <ProductName {...fonts} product={product} />
        <UpcLine {...fonts} product={product} />
        {product.stock == null ? null : <StockLabel {...fonts} product={product} />}
      </View>
    </View>
  );
});
