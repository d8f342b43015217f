/*
 * Builds one style sheet for several screens from the theme's spacing, fonts and colours. Both
 * buttons and their texts spread a common base, so a change to a base reaches both.
 */
import { StyleSheet } from 'react-native';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;
const { brand, neutral } = color;

/**
 * A minimum height, not a fixed one, lets the button grow when its text wraps.
 */
const button = {
  alignSelf: 'stretch',
  minHeight: 48,
  paddingHorizontal: space.x3,
  paddingVertical: space.x2,
  borderRadius: space.x1,
} as const;
/**
 * Shrinking keeps a long text inside the button. The second button spreads another font after this
 * base, so that font's values win.
 */
const buttonText = { ...typeface(font.button), flexShrink: 1, textAlign: 'center' } as const;

/** Styles of the review notices, the fill-rate audit and the cancellation screens. */
export const pickingCustomsStyles = StyleSheet.create({
  card: { paddingHorizontal: space.x5, paddingBottom: space.x4 },
  icon: { marginBottom: space.x3 },
  header: { ...typeface(font.heading4), marginBottom: space.x3 },
  body: { alignSelf: 'stretch' },
  text: { ...typeface(font.body1), color: neutral.x700, textAlign: 'center' },
  button: { ...button, marginTop: space.x6, backgroundColor: brand.primary },
  buttonText: { ...buttonText, color: neutral.x100 },
  secondButton: { ...button, marginTop: space.x2 },
  secondButtonText: { ...buttonText, ...typeface(font.subtitle1), color: brand.primary },
  taskCard: {
    gap: space.x2,
    marginBottom: space.x4,
    paddingHorizontal: space.x5,
  },
  divider: { width: '100%', height: 2 },
  instructionsPage: { paddingVertical: space.x6 },
  instructions: { gap: space.x3, paddingHorizontal: space.x5 },
});
