/*
 * Draws one row of a task's product list, with picture, name and code, plus a mark and an edit
 * link once its status is no longer open. The parent owns the status and gets both kinds of press
 * as actions that carry the product. The row is memoized, so it renders again only when a prop
 * changes by reference.
 */
import { memo } from 'react';
import { Image, Pressable, type StyleProp, Text, type TextStyle, View } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { PRODUCT_STATUS } from '@/model/Submission';
import { CachedImage } from '@/platform/media/cachedImage';
import { type ComponentAction } from '../actions';
import { hitSlopFor } from '../hitSlop';
import { componentTheme } from '../theme';
import { ProductStyles } from './productStyles';

type Props = {
  product: OrderProduct;
  /**
   * Any value other than OPEN brings up the mark and the edit link.
   */
  status?: string;
  regularFont?: StyleProp<TextStyle>;
  onPressHandler?: (action: ComponentAction<'SELECT', OrderProduct>) => void;
  /**
   * The edit link lies inside the row, but its own Pressable takes the press, so SELECT is not
   * reported as well.
   */
  onEditHandler?: (action: ComponentAction<'EDIT', OrderProduct>) => void;
};

/** A task's product. Its questions can be reopened once they are answered. */
export const Product = memo(function Product(props: Props) {
  // A product for which the list has no status arrives here as undefined and counts as open.
  const { product, status = PRODUCT_STATUS.OPEN, regularFont, onPressHandler } = props;
  const { image, string } = componentTheme;
  return (
    // Not a "button": the browser does not allow the edit button inside another.
    <Pressable
      role="link"
      onPress={() => onPressHandler?.({ type: 'SELECT', payload: product })}
      style={({ pressed }) => [ProductStyles.row, pressed && ProductStyles.pressed]}
    >
      <View style={ProductStyles.pictureBox}>
        <CachedImage
          source={product.image?.small || image.img.Product}
          style={ProductStyles.picture}
        />
      </View>
      <View style={ProductStyles.texts}>
        <Text style={[ProductStyles.name, regularFont]}>{product.name}</Text>
        <Text style={[ProductStyles.code, regularFont]}>{`${string.cod}${product.sku ?? ''}`}</Text>
      </View>
      {status === PRODUCT_STATUS.OPEN ? null : (
        <View style={ProductStyles.done}>
          <Image source={image.icon.Confirm} resizeMode="contain" style={ProductStyles.mark} />
          <Pressable
            role="button"
            hitSlop={hitSlopFor(28)}
            onPress={() => props.onEditHandler?.({ type: 'EDIT', payload: product })}
          >
            <Text style={[ProductStyles.edit, regularFont]}>{string.edit}</Text>
          </Pressable>
        </View>
      )}
    </Pressable>
  );
});
