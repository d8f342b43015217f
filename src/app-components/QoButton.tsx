/*
 * Renders a pressable label with an optional icon after it, styled from a table of variants. The
 * type picks the variant, which together with the size and the disabled state decides fill, text
 * colour and minimum height. These computed values come last in the style arrays, so they win over
 * the same properties in `containerStyle`, `labelStyle` and `iconStyle`.
 */
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { tokens } from '@/theme/tokens';
import { hitSlopFor } from './hitSlop';
import { componentTheme } from './theme';

const { color, font, space } = tokens.qo;

/**
 * A variant without `fill` is a plain text button: it has no background while enabled, no side
 * padding, and a minimum height that does not depend on the size.
 */
type Variant = { fill?: string; textColor: string; underline?: boolean };

/**
 * `satisfies` checks the entries against `Variant` but keeps the literal keys, from which
 * `QoButtonType` is derived. A new entry here thus becomes a valid `type` at once.
 */
const variants = {
  primary: { fill: color.brand.primary, textColor: color.neutral.x100 },
  secondary: { fill: color.neutral.x300, textColor: color.brand.primary },
  accent: { fill: color.brand.accent, textColor: color.neutral.x100 },
  negative: { fill: color.negative.x300, textColor: color.negative.x700 },
  text: { textColor: color.brand.primary },
  'text-negative': { textColor: color.negative.x700 },
  link: { textColor: color.brand.primary, underline: true },
} as const satisfies Record<string, Variant>;

export type QoButtonType = keyof typeof variants;

/**
 * The sizes `normal` and `large` have no entry and fall back to 48 in `QoButton`. The `undefined`
 * in the type keeps that fallback visible to the type checker.
 */
const heights: Readonly<Record<string, number | undefined>> = {
  small: space.x8,
  medium: space.x9,
};

export type QoButtonProps = {
  type?: QoButtonType;
  size?: 'small' | 'medium' | 'normal' | 'large';
  label?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Rendered after the label; a link always shows a chevron instead. */
  iconSource?: ImageSourcePropType;
  containerStyle?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  testID?: string;
};

/** The design system's button. `type` sets fill, colours and height, overriding any given style. */
export function QoButton({
  type = 'primary',
  size = 'large',
  label,
  onPress,
  disabled = false,
  iconSource,
  containerStyle,
  labelStyle,
  iconStyle,
  testID,
}: QoButtonProps) {
  // The annotation widens the entry to `Variant`, so that `fill` and `underline` can be read even
  // where an entry lacks them. A type outside the table is shown as primary.
  const variant: Variant = variants[type] ?? variants.primary;
  // For example, `primary` in size `medium` is at least `space.x9` high and in size `large` at
  // least 48, while a `link` gets `space.x8` in either size.
  const height = variant.fill ? (heights[size] ?? 48) : space.x8;
  const fill = disabled ? color.neutral.x200 : variant.fill;
  // The icon is tinted with this colour too, so it turns grey together with the label.
  const textColor = disabled ? color.neutral.x400 : variant.textColor;
  const link = type === 'link';
  const icon = link ? componentTheme.image.icon.ChevronRight : iconSource;

  return (
    <Pressable
      role="button"
      disabled={disabled}
      hitSlop={hitSlopFor(height)}
      onPress={onPress}
      testID={testID}
      style={[
        styles.container,
        containerStyle,
        // Only a multiline label makes the button taller.
        { height: 'auto', minHeight: height },
        { backgroundColor: fill, paddingHorizontal: variant.fill ? space.x4 : 0 },
      ]}
    >
      <Text
        style={[
          styles.label,
          labelStyle,
          { color: textColor, textDecorationLine: variant.underline ? 'underline' : 'none' },
        ]}
      >
        {label}
      </Text>
      {icon ? (
        <Image
          source={icon}
          resizeMode="contain"
          tintColor={textColor}
          style={[styles.icon, iconStyle, { height: link ? space.x3 : space.x4 }]}
        />
      ) : null}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  container: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: space.x1,
    borderRadius: space.x1,
  },
  label: {
    flexShrink: 1,
    fontFamily: font.qoButton.family,
    fontSize: font.qoButton.size,
    fontWeight: font.weight.bold,
    textAlign: 'center',
  },
  icon: { width: space.x4, marginLeft: space.x2 },
});
