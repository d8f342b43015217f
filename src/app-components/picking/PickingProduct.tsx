/*
 * Draws one order line to pick, with a photo that expands and a body that selects the product.
 * Between name and code sits at most one label, and when that is the out-of-stock warning,
 * pressing it opens a notice held in the row's own state. Expanding and selecting are reported to
 * the owner with the product as payload, while the notice opens and closes without the owner
 * knowing. The row is memoized, so it is skipped when its props are the same as before.
 */
import { memo, type Ref, useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { type OrderProduct } from '@/model/Product';
import { tokens } from '@/theme/tokens';
import { type ComponentAction, PRODUCT_STATE } from '../actions';
import { Icon } from '../Icon';
import { ModalComponent } from '../modal/ModalComponent';
import { PossibleOutOfStockModalStyles as modalStyles } from '../modal/modalStyles';
import { PickingStyles } from '../products/productStyles';
import { type CardFonts, fontProps, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';
import { formatApproximateWeight } from './productAmounts';
import {
  AddedLabel,
  AmountAndPrice,
  OrderDot,
  ProductName,
  productStyles,
  type ProductViewProps,
  StockLabel,
  Thumbnail,
} from './productParts';

const { color, space } = tokens.qo;

/**
 * Ties a handler to one action type, so that a handler for 'EXPAND' cannot be passed where
 * 'SELECT' is sent. The payload is the product object from the props, not just its ID.
 */
export type ProductPressHandler<Type extends string> = (
  action: ComponentAction<Type, OrderProduct>,
) => void;

type Props = ProductViewProps & {
  /**
   * Called for a press on the body; a press on the photo goes to onImagePressHandler and does not
   * select.
   */
  onPressHandler?: ProductPressHandler<'SELECT'>;
  onImagePressHandler?: ProductPressHandler<'EXPAND'>;
  /**
   * Only a request: a new or possibly out-of-stock product shows its own label instead of the
   * stock.
   */
  showStock?: boolean;
  showArrow?: boolean;
  /** Receives the order's colour dot, for a tour to point at. */
  dotRef?: Ref<View>;
};

/** An order line: where to find it, how much to pick and which code to look for. */
export const PickingProduct = memo(function PickingProduct(props: Props) {
  // Memoization compares props shallowly, so a product changed in place would not be drawn again;
  // the owner has to supply a new object.
  const { product, showArrow = true } = props;
  const { image, string, testids } = componentTheme;
  const { regular, bold } = fontStyles(props);
  // Belongs to this row alone and is lost when the row unmounts, as list rows do once they are
  // scrolled far enough away. The modal is mounted only while this is true. There, onPressHandler
  // comes after the spread props on purpose: it replaces the row's 'SELECT' handler, so the
  // notice's button closes the notice instead of selecting the product.
  const [isNoticeShown, setNoticeShown] = useState(false);
  return (
    <View style={styles.card}>
      <View testID={testids.orderHandler.products} style={[PickingStyles.row, styles.row]}>
        <Pressable
          role="button"
          aria-label={string.photo}
          onPress={() => props.onImagePressHandler?.({ type: 'EXPAND', payload: product })}
          style={PickingStyles.pictureBox}
        >
          <Thumbnail product={product} size={PickingStyles.picture.width} />
          <OrderDot product={product} ref={props.dotRef} />
        </Pressable>
        {/* Not a "button": the browser does not allow the warning's button inside another. */}
        <Pressable
          role="link"
          onPress={() => props.onPressHandler?.({ type: 'SELECT', payload: product })}
          style={({ pressed }) => [styles.body, pressed && productStyles.dimmed]}
        >
          <View style={productStyles.texts}>
            {product.aisle ? (
              <Text style={[productStyles.location, regular]}>{product.aisle}</Text>
            ) : null}
            <AmountAndPrice {...props} />
            <ProductName {...props} />
            <Label {...props} onPressWarning={() => setNoticeShown(true)} />
            <Text
              style={[PickingStyles.code, regular]}
            >{`${string.upc} ${product.sku ?? ''}`}</Text>
            {product.alternative_quantity ? (
              <Text style={[productStyles.location, regular]}>
                {formatApproximateWeight(product)}
              </Text>
            ) : null}
          </View>
          {showArrow ? (
            <Image source={image.icon.Next} resizeMode="contain" style={styles.arrow} />
          ) : null}
        </Pressable>
      </View>
      {product.productState === PRODUCT_STATE.InCart ? (
        <Text style={[PickingStyles.flag, styles.flag, bold]}>{string.confirmed}</Text>
      ) : null}
      {isNoticeShown ? (
        <PossibleOutOfStockModal {...props} onPressHandler={() => setNoticeShown(false)} />
      ) : null}
    </View>
  );
});

/**
 * Picks the one label under the product's name, by priority: newly added, then possibly out of
 * stock, then the plain stock. A product that is both new and possibly out of stock therefore
 * shows only the added label and offers no notice.
 */
function Label({ onPressWarning, ...props }: Props & { onPressWarning: () => void }) {
  const { product, showStock } = props;
  if (product.isNewProduct) return <AddedLabel {...props} />;
  // Past this line the product is possibly out of stock, and the warning shows whatever showStock
  // says.
  if (!product.possibleOutOfStock) return showStock ? <StockLabel {...props} /> : null;
  // Lies inside the body's pressable. The innermost one takes the touch, so this opens the notice
  // without selecting the product.
  return (
    <Pressable role="button" hitSlop={space.x2} onPress={onPressWarning} style={styles.warning}>
      <Text style={[productStyles.label, styles.warningText, fontStyles(props).bold]}>
        {componentTheme.string.possibleOutOfStock}
      </Text>
      <Icon name="alert-circle" size={16} color={color.warning.x700} />
    </Pressable>
  );
}

/**
 * Explains the warning and offers a single button. It holds no visibility state: the caller mounts
 * it to show it and must unmount it in onPressHandler, or it stays open.
 */
export function PossibleOutOfStockModal(props: CardFonts & { onPressHandler: () => void }) {
  const { image, string } = componentTheme;
  return (
    <ModalComponent
      {...fontProps(props)}
      image={image.icon.WarningOrange}
      imageStyle={[modalStyles.imageStyle, styles.noticeImage]}
      headerText={string.possibleOutOfStock}
      headerTextStyle={modalStyles.headerStyle}
      bodyText={string.possibleOutOfStockDescription}
      bodyTextStyle={modalStyles.textStyle}
      upperButtonText={string.gotIt}
      upperButtonTextStyle={modalStyles.buttonText}
      upperButtonStyle={modalStyles.buttonStyle}
      upperButtonHandler={props.onPressHandler}
    />
  );
}

/**
 * The warning's alignSelf keeps its pressable from stretching, so that a press beside the text
 * still selects the product.
 */
const styles = StyleSheet.create({
  card: {
    paddingTop: space.x3,
    paddingHorizontal: space.x4,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: color.neutral.x200,
    backgroundColor: color.neutral.x100,
  },
  row: { gap: space.x3 },
  body: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.x1 },
  arrow: { width: 16, height: 16 },
  warning: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: space.x1 },
  warningText: { flexShrink: 1, color: color.warning.x700 },
  flag: { marginBottom: space.x2, textAlign: 'right' },
  noticeImage: { width: 72, height: 72 },
});
