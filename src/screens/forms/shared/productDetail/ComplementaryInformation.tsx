/*
 * Lists a product's facts as rows of a label and a value. The row with the place is always there,
 * and the others appear only if their data exists.
 */
import { StyleSheet, View } from 'react-native';
import { formatPrice } from '@/app-components/picking/productAmounts';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ProductDetailParams } from '@/model/routeParams/picking';
import { color } from '@/theme/color';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;

type Props = Pick<ProductDetailParams, 'product' | 'originalProduct'>;

/** Where to find the product, the customer's comment, the price, and what it replaces. */
export function ComplementaryInformation({ product, originalProduct }: Props) {
  // The price row needs both a suggested price and a unit, so a price of 0 hides it as a missing
  // one does.
  const { aisle, comments, attributes } = product;
  // The place goes in brackets after the department: "Dairy" with aisle 4 reads "Dairy (", the
  // aisle label, "4)". Without a department the text would start with a space, which `trim`
  // removes.
  const place = aisle ? `${strings.aisle} ${aisle}` : strings.without_aisle;
  return (
    <View style={styles.block}>
      <Row
        label={strings.look_in}
        value={`${attributes?.department ?? ''} (${place})`.trim()}
        maxLines={4}
      />
      {comments ? <Row label={strings.customer_comments_in_products} value={comments} /> : null}
      {attributes?.suggested_price && attributes.units ? (
        <Row label={strings.price} value={`${formatPrice(product)} c/u`} />
      ) : null}
      {originalProduct ? (
        <Row label={`${strings.original}:`} value={originalProduct.name ?? ''} maxLines={3} />
      ) : null}
    </View>
  );
}

/**
 * Without `maxLines` the value may take as many lines as it needs, as the customer's comment does.
 * The label keeps its width and is cut after two lines, while the value shrinks and wraps within
 * 70% of the row.
 */
const Row = (props: { label: string; value: string; maxLines?: number }) => (
  <View style={styles.row}>
    <QoText type="subtitle1" color={color.neutral.x700} numberOfLines={2} style={styles.label}>
      {props.label}
    </QoText>
    <QoText type="body2" numberOfLines={props.maxLines} style={styles.value}>
      {props.value}
    </QoText>
  </View>
);

const styles = StyleSheet.create({
  block: { paddingHorizontal: space.x4, paddingBottom: space.x6 },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: space.x3,
    paddingVertical: space.x3,
    borderTopWidth: 1,
    borderColor: color.neutral.x300,
  },
  label: { flexShrink: 0 },
  value: { flexShrink: 1, maxWidth: '70%', textAlign: 'right' },
});
