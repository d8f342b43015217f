import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { tokens } from '@/theme/tokens';

const { color, font } = tokens.qo;

export const BOX_HEIGHT = rem(40);

/** Styles shared by the kit's form fields. */
export const formFieldStyles = StyleSheet.create({
  block: { marginHorizontal: rem(24), marginBottom: rem(24) },
  box: {
    height: BOX_HEIGHT,
    borderRadius: rem(5),
    overflow: 'hidden',
    backgroundColor: color.neutral.x100,
  },
  area: { height: rem(100) },
  dark: { borderWidth: rem(1), borderColor: color.neutral.x500 },
  withError: { borderWidth: rem(1), borderColor: color.negative.x700, marginBottom: rem(8) },
  input: {
    ...typeface(font.body1),
    flex: 1,
    // On the web an input has an intrinsic width and will not shrink below it.
    minWidth: 0,
    height: '100%',
    // Android centres text by the font's own line height, and clips it if given another.
    lineHeight: undefined,
    paddingVertical: 0,
    paddingHorizontal: 10,
    textAlign: 'center',
    color: color.neutral.x700,
  },
  inputWithPlaceholder: { textAlign: 'left' },
  textError: { ...typeface(font.body2), marginLeft: rem(2), color: color.negative.x700 },
});

/** The error border, or else the one that suits the background. */
export function boxStateStyle(props: { error?: string; isDark?: boolean }): StyleProp<ViewStyle> {
  const { box, withError, dark } = formFieldStyles;
  return [box, props.error ? withError : props.isDark ? dark : null];
}

export const family = (name: string | undefined): TextStyle | undefined =>
  name === undefined ? undefined : { fontFamily: name };
