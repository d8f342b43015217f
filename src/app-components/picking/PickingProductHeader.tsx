/*
 * Shows one product at full width: a large picture, its amount, a label, its code and a name that
 * can be unfolded. The product and the fonts pass through to the shared parts, while a press on
 * the picture goes to the caller. The one piece of state is whether the name is unfolded, and it
 * stays inside the header.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/platform/media/cachedImage';
import { dims } from '@/theme/dims';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { fontStyles } from '../tasks/fonts';
import { TextTokenize } from '../text/TextTokenize';
import { componentTheme } from '../theme';
import { type ProductPressHandler } from './PickingProduct';
import {
  AddedLabel,
  AmountChip,
  OrderDot,
  productStyles,
  type ProductViewProps,
  StockLabel,
} from './productParts';
import { mapStringsReplacementType } from './replacementLabels';

const { color, font, space } = tokens.qo;

/**
 * A name of exactly 80 characters has no toggle; one of 81 is cut to 80 and gets it.
 */
const COLLAPSED_NAME_LENGTH = 80;

type Props = ProductViewProps & {
  /**
   * Called for a press on the picture, with the whole product as payload. The EXPAND action has
   * nothing to do with unfolding the name, which the caller is not told about.
   */
  onPressHandler?: ProductPressHandler<'EXPAND'>;
  showStock?: boolean;
};

/** The top of the product detail. */
export function PickingProductHeader({ onPressHandler, showStock, ...props }: Props) {
  const { product } = props;
  const { image, string } = componentTheme;
  const { regular, bold } = fontStyles(props);
  const [isExpanded, setExpanded] = useState(false);
  // A missing name becomes an empty text, so that length and slice work and no toggle appears.
  const name = product.name ?? '';
  // Built here but used only if the product is not a new one: the added label takes precedence
  // over the stock.
  const stockLabel = showStock ? <StockLabel {...props} /> : null;
  return (
    <View style={styles.header}>
      <Pressable
        role="button"
        aria-label={string.photo}
        onPress={() => onPressHandler?.({ type: 'EXPAND', payload: product })}
      >
        <CachedImage source={product.image?.large || image.img.Product} style={styles.picture} />
      </Pressable>
      {product.parentId && product.replacingTo ? (
        <ReplacementLabel {...props} />
      ) : (
        <OrderDot product={product} style={productStyles.cornerDot} />
      )}
      <View style={styles.details}>
        <View style={productStyles.row}>
          <AmountChip {...props} />
          {product.isNewProduct ? <AddedLabel {...props} /> : stockLabel}
        </View>
        <Text style={[styles.code, bold]}>{`${string.upc} ${product.attributes?.upc ?? ''}`}</Text>
        <Text numberOfLines={isExpanded ? undefined : 2} style={[styles.name, regular]}>
          {isExpanded ? name : name.slice(0, COLLAPSED_NAME_LENGTH)}
        </Text>
        {name.length > COLLAPSED_NAME_LENGTH ? (
          <Pressable role="button" hitSlop={space.x3} onPress={() => setExpanded(!isExpanded)}>
            <TextTokenize style={[styles.link, regular]}>
              {`<a>${isExpanded ? string.hideText : string.showAllText}</a>`}
            </TextTokenize>
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

/**
 * Takes the place of the order dot when the product has both a parentId and a replacingTo.
 */
function ReplacementLabel({ product, ...fonts }: ProductViewProps) {
  // A missing state, or one that the map does not hold, reads as REPLACEMENT. Taking text out
  // leaves just the two colours, which can then be used directly as a style.
  const { text, ...colors } =
    mapStringsReplacementType[product.replacementState ?? 'REPLACEMENT'] ??
    mapStringsReplacementType.REPLACEMENT;
  return (
    <Text style={[productStyles.label, styles.state, fontStyles(fonts).bold, colors]}>{text}</Text>
  );
}

/**
 * The state label lies over the top left corner of the picture, whose height is 30% of the
 * screen's.
 */
const styles = StyleSheet.create({
  header: { backgroundColor: color.neutral.x100 },
  picture: { width: '100%', height: dims.screenHeight * 0.3 },
  state: {
    position: 'absolute',
    top: space.x3,
    left: space.x4,
    paddingHorizontal: space.x2,
    paddingVertical: space.x1,
    borderRadius: space.x1,
    overflow: 'hidden',
  },
  details: { gap: space.x2, paddingHorizontal: space.x4, paddingVertical: space.x3 },
  code: { ...typeface(font.subtitle2), color: color.neutral.x500 },
  name: { ...typeface(font.body1), color: color.neutral.x700 },
  link: { ...typeface(font.body2), textTransform: 'capitalize' },
});
