import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, Text as NativeText, type TextStyle } from 'react-native';
import { color } from '@/theme/color';
import { font } from '@/theme/font';
import { rem } from '@/theme/rem';

const sizes = {
  xsmall: rem(8),
  small: font.size.x10,
  regular: font.size.x14,
  medium: font.size.x16,
  large: font.size.x18,
  xlarge: font.size.x20,
  title: font.size.x24,
  heading: font.size.x28,
  huge: rem(72),
} as const;

const { neutral, brand } = color;

const colors = {
  black: neutral.x700,
  white: neutral.x100,
  yellow: brand.accent,
  'dark-gray': neutral.x600,
  blue: brand.primary,
  'red-error': color.negative.x700,
  'red-alert': color.negative.x700,
  'dark-blue': brand.primary,
  'dark-blue-2': brand.primary,
  'dark-blue-3': brand.primary,
  'light-blue': color.informative.x700,
  gray: neutral.x400,
  'gray-2': neutral.x700,
  'gray-3': neutral.x500,
  'gray-4': neutral.x500,
  'gray-dark': neutral.x500,
  green: color.positive.x700,
  orange: color.warning.x700,
  'light-orange': color.warning.x300,
} as const;

const sizeOf = new Map<string, number>(Object.entries(sizes));
const colorOf = new Map<string, string>(Object.entries(colors));

export type TextProps = {
  children?: ReactNode;
  /** Defaults to 12. */
  size?: keyof typeof sizes;
  /** A legacy palette name, or any colour. */
  color?: keyof typeof colors | (string & {});
  /** Only the default colour differs. */
  isNew?: boolean;
  fontFamily?: 'regular' | 'bold' | 'semibold' | 'light';
  textAlign?: 'left' | 'center' | 'right' | 'justify';
  underlined?: 'underline' | 'none';
  /** In rem; takes precedence over `size`. */
  fontSize?: number;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => void;
  numberOfLines?: number;
  testID?: string;
};

/** "semibold" and "light" render at the regular weight: the screens' layouts rely on it. */
function baseStyle(props: TextProps) {
  const bold = props.fontFamily === 'bold';
  const plain = props.isNew ? neutral.x600 : neutral.x700;
  return {
    fontFamily: font.family.primary[bold ? 'bold' : 'regular'],
    fontWeight: font.weight[bold ? 'bold' : 'regular'],
    fontSize: sizeOf.get(props.size ?? '') ?? font.size.x12,
    color: props.color ? (colorOf.get(props.color) ?? props.color) : plain,
    textAlign: props.textAlign ?? 'left',
  } satisfies TextStyle;
}

/**
 * The legacy screens' text. Its base style is fixed on mount: later changes must go through
 * `textStyle`, `fontSize` or `underlined`.
 */
export function Text(props: TextProps) {
  const [base] = useState(() => baseStyle(props));
  const current: TextStyle = {
    fontSize: props.fontSize ? rem(props.fontSize) : base.fontSize,
    textDecorationLine: props.underlined ?? 'none',
  };
  return (
    <NativeText
      role={props.onPress && 'button'}
      onPress={props.onPress}
      numberOfLines={props.numberOfLines}
      ellipsizeMode="tail"
      testID={props.testID}
      style={StyleSheet.compose<TextStyle, TextStyle, TextStyle>([base, current], props.textStyle)}
    >
      {props.children}
    </NativeText>
  );
}
