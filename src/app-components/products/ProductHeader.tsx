/*
 * Shows a product's picture, barcode, units and price in one of two layouts: a tall one with a
 * banner and the name, or a single compact row. Both are built from the same two parts, Code and
 * Details, which receive all the header's props and a share of the width. Missing data does not
 * remove a part: a placeholder takes its place, so the columns stay where they are.
 */
import { ImageBackground, StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/platform/media/cachedImage';
import { face, typeface } from '@/theme/font';
import { responsive } from '@/theme/responsive';
import { tokens } from '@/theme/tokens';
import { family } from '../form/formFieldStyles';
import { componentTheme } from '../theme';
import { Barcode } from './Barcode';

const { color, font } = tokens.qo;

export type ProductHeaderProps = {
  url?: string | null;
  /** The product's name. */
  product?: string | null;
  codeNumber?: string | null;
  /**
   * A null, an empty value or the number 0 is shown as a dash.
   */
  units?: number | string | null;
  unitsText?: string;
  price?: number | string | null;
  /**
   * Put directly before the price, with a dollar sign as default: a price of 12.5 reads $12.5.
   */
  currency?: string;
  priceText?: string;
  /** Includes the name and a full-width image. */
  completeView?: boolean;
  hiddenHeader?: boolean;
  /**
   * The fonts are names, not styles; family turns them into a style. The regular one sets the
   * name, digits and captions, the bold one only the two values.
   */
  regularFont?: string;
  boldFont?: string;
};

/**
 * hiddenHeader wins over completeView.
 */
export function ProductHeader(props: ProductHeaderProps) {
  if (props.hiddenHeader) return null;
  return props.completeView ? <CompleteHeader {...props} /> : <CompactHeader {...props} />;
}

/**
 * The parts share the row as 60% and 40%. The picture fills its parent, so the banner has to have
 * a height of its own.
 */
const CompleteHeader = (props: ProductHeaderProps) => (
  <View>
    <View style={styles.banner}>
      <CachedImage source={props.url} style={styles.fill} />
    </View>
    <Text numberOfLines={2} style={[styles.name, family(props.regularFont)]}>
      {props.product}
    </Text>
    <View style={[styles.row, styles.line]}>
      <Code {...props} height={responsive(32)} share="60%" />
      <Details {...props} share="40%" />
    </View>
  </View>
);

/**
 * Picture, code and details take 15%, 55% and 30%, which adds up to the full width. Keep the sum
 * at 100 when you change one.
 */
const CompactHeader = (props: ProductHeaderProps) => (
  <View style={[styles.row, styles.compact]}>
    <View style={styles.small}>
      <View style={styles.frame}>
        <CachedImage source={props.url} style={styles.fill} />
      </View>
    </View>
    <Code {...props} height={responsive(20)} share="55%" />
    <Details {...props} share="30%" />
  </View>
);

/**
 * The width is a percentage of the row that holds the part.
 */
type Part = ProductHeaderProps & { share: `${number}%` };

/**
 * Without a code number, a faded picture of a barcode with a notice stands in at the same height.
 * A number that cannot be encoded makes Barcode render nothing, and then only the digits below
 * remain.
 */
function Code({ codeNumber, regularFont, height, share }: Part & { height: number }) {
  const text = family(regularFont);
  return (
    <View style={[styles.code, { width: share }]}>
      {codeNumber ? (
        <Barcode value={codeNumber} height={height} barWidth={responsive(1.5)} />
      ) : (
        <ImageBackground
          source={componentTheme.image.img.BarCode}
          resizeMode="stretch"
          imageStyle={styles.noCode}
          style={[styles.unavailable, { height }]}
        >
          <Text numberOfLines={1} style={[styles.caption, styles.overCode, text]}>
            {componentTheme.string.codeUnavailable}
          </Text>
        </ImageBackground>
      )}
      <Text numberOfLines={1} style={[styles.digits, text]}>
        {codeNumber}
      </Text>
    </View>
  );
}

function Details(props: Part) {
  const { units, price, currency = '$', share } = props;
  const { unitsPerBox, suggestedPrice } = componentTheme.string;
  // Zero and missing values both become a dash, and the currency is left out with them. The
  // captions are also the React keys, so unitsText and priceText must not be equal.
  const columns = [
    { value: units || '-', caption: props.unitsText ?? unitsPerBox },
    { value: price ? `${currency}${price}` : '-', caption: props.priceText ?? suggestedPrice },
  ];
  return (
    <View style={[styles.row, { width: share }]}>
      {columns.map(({ value, caption }) => (
        <View key={caption} style={styles.column}>
          <Text
            numberOfLines={1}
            adjustsFontSizeToFit
            style={[styles.value, family(props.boldFont)]}
          >
            {value}
          </Text>
          <Text numberOfLines={2} style={[styles.caption, family(props.regularFont)]}>
            {caption}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * noCode fades just the background picture, so the notice over it stays readable. The name style
 * belongs to the complete layout, while row and fill serve both.
 */
const styles = StyleSheet.create({
  banner: {
    height: responsive(78),
    borderBottomWidth: 2,
    borderColor: color.brand.primary,
    backgroundColor: color.neutral.x100,
  },
  fill: { width: '100%', height: '100%' },
  name: {
    ...typeface(font.heading6),
    paddingVertical: 8,
    paddingHorizontal: 16,
    color: color.neutral.x700,
  },
  row: { flexDirection: 'row', alignItems: 'center' },
  line: { paddingBottom: 8, borderBottomWidth: 1, borderColor: color.neutral.x400 },
  compact: { maxHeight: responsive(92), paddingVertical: 8 },
  small: { width: '15%', paddingLeft: 8 },
  frame: {
    height: responsive(48),
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.neutral.x400,
    backgroundColor: color.neutral.x100,
  },
  code: { alignItems: 'center', paddingHorizontal: 8 },
  unavailable: { width: '100%', justifyContent: 'center' },
  noCode: { opacity: 0.3 },
  overCode: { fontWeight: font.weight.semibold },
  digits: { ...typeface(font.body3), letterSpacing: 2, color: color.neutral.x700 },
  column: { flex: 1, alignItems: 'center', paddingHorizontal: 2 },
  value: { ...face(font.heading6), color: color.neutral.x700 },
  caption: { ...typeface(font.caption), textAlign: 'center', color: color.neutral.x600 },
});
