/*
 * Lays out a row of three equal columns: a picture that can be pressed, the supplier number and
 * the number of products. The numbers come from one list of captions and values, so both columns
 * look alike. Presses and focus go straight to the caller, and nothing is kept here.
 */
import {
  type ImageRequireSource,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
} from 'react-native';
import { CachedImage } from '@/platform/media/cachedImage';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';
import { componentTheme } from '../theme';

const { color, font } = tokens.qo;

/**
 * With isLocal set, the image must be a bundled one; otherwise it is an optional string. The flag
 * serves the type check, and both kinds reach CachedImage in the same way.
 */
type Picture = { isLocal: true; image: ImageRequireSource } | { isLocal?: false; image?: string };

type BrandHeaderProps = Picture & {
  supplierNumber?: string | number | null;
  numberOfProducts?: number;
  textFont?: StyleProp<TextStyle>;
  numberFont?: StyleProp<TextStyle>;
  onPress?: () => void;
  onFocus?: () => void;
};

export function BrandHeader(props: BrandHeaderProps) {
  const { string } = componentTheme;
  // The captions also serve as React keys, so the two must differ. A missing number leaves its
  // column in place with the caption alone.
  const numbers = [
    [string.supplierNumber, props.supplierNumber],
    [string.numberOfProducts, props.numberOfProducts],
  ] as const;
  return (
    <View style={styles.row}>
      <Pressable
        role="button"
        aria-label={string.scanProduct}
        onPress={props.onPress}
        onFocus={props.onFocus}
        style={({ pressed }) => [styles.column, pressed && styles.pressed]}
      >
        <CachedImage source={props.image} style={styles.picture} />
      </Pressable>
      {numbers.map(([caption, number]) => (
        <View key={caption} style={styles.column}>
          <Text style={[styles.caption, props.textFont]}>{caption}</Text>
          <Text style={[styles.number, props.numberFont]}>{number}</Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    columnGap: rem(8),
    paddingVertical: rem(8),
    borderBottomWidth: 1,
    borderColor: color.neutral.x400,
  },
  column: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  picture: { width: rem(102), height: rem(62) },
  caption: { ...typeface(font.body3), textAlign: 'center', color: color.neutral.x600 },
  number: { ...typeface(font.heading4), textAlign: 'center', color: color.neutral.x700 },
});
