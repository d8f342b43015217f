/*
 * Shows an order's route as two stacked boxes beside a picture: the picking point, marked as
 * completed, above the client's address with the latest delivery time. It only displays what it is
 * given; the fixed wording and the picture come from `componentTheme`.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { type CardFonts, fontStyles } from '../tasks/fonts';
import { componentTheme } from '../theme';

const { color, font } = tokens.qo;

type Props = CardFonts & {
  /**
   * The heading of the upper box. In the lower box the heading is fixed wording, and
   * `deliveryPoint` is the text beneath it.
   */
  pickingPoint?: string;
  deliveryPoint?: string;
  /**
   * Placed directly after its caption. JSX drops the line break between the two expressions, so
   * any space must be part of one of the strings.
   */
  maxDeliveryTime?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Where an order was picked and where it goes. */
export function DeliveryPoints(props: Props) {
  const { image, string } = componentTheme;
  // Listed after the local styles in each text, so the caller's fonts win over the theme's
  // typeface.
  const { regular, bold } = fontStyles(props);
  return (
    <View style={[styles.container, props.containerStyle]}>
      <Image source={image.img.Delivery} resizeMode="contain" style={styles.picture} />
      <View style={styles.points}>
        <View style={styles.box}>
          <Text style={[styles.heading, bold]}>{props.pickingPoint}</Text>
          <Text style={[styles.text, regular]}>{string.pickingCompleted}</Text>
        </View>
        <View style={styles.box}>
          <Text style={[styles.heading, bold]}>{string.clientsAddress}</Text>
          <Text style={[styles.text, regular]}>{props.deliveryPoint}</Text>
          <Text style={[styles.text, regular]}>
            {string.maxDeliveryTime}
            {props.maxDeliveryTime}
          </Text>
        </View>
      </View>
    </View>
  );
}

/**
 * `points` takes the width left by the picture, so long addresses wrap inside their box rather
 * than push past the edge.
 */
const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', gap: rem(12), padding: rem(16) },
  picture: { width: rem(48), height: rem(48) },
  points: { flex: 1, gap: rem(8) },
  box: { padding: rem(12), borderRadius: rem(5), backgroundColor: color.neutral.x100 },
  heading: { ...typeface(font.subtitle1), color: color.neutral.x700 },
  text: { ...typeface(font.body2), color: color.neutral.x600 },
});
