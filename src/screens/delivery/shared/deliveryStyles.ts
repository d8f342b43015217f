/*
 * Turns the theme's typefaces, colours and spacing into named styles. The fragments at the top are
 * spread into several entries, so a change to one of them reaches each style built from it.
 */
import { StyleSheet } from 'react-native';
import { color } from '@/theme/color';
import { face, font, typefaces } from '@/theme/font';
import { tokens } from '@/theme/tokens';

const { space } = tokens.qo;
const { brand, neutral, negative, warning } = color;

/**
 * Spread after the typeface, so this colour wins over one the typeface may bring.
 */
const ink = { color: neutral.x700 };
/**
 * Without `as const` the values would widen to string and no longer fit the style types.
 */
const centered = { alignItems: 'center', justifyContent: 'center' } as const;
/**
 * A minimum height lets the button grow with larger text. buttonDisabled repeats none of this
 * layout, so it has to be combined with a button style and come after it to win.
 */
const button = { ...centered, minHeight: 48, paddingHorizontal: space.x4, borderRadius: 8 };
/**
 * Sets no colour here; each label entry adds its own after the spread.
 */
const label = { ...face(font.button), textAlign: 'center' } as const;

/** The style sheet that the delivery screens share. */
export const deliveryStyles = StyleSheet.create({
  h3: { ...typefaces.heading3, ...ink },
  h4: { ...typefaces.heading4, ...ink },
  h5: { ...typefaces.heading5, ...ink },
  body1: { ...typefaces.body1, ...ink },
  body2: { ...typefaces.body2, ...ink },
  subtitle2: { ...typefaces.subtitle2, color: neutral.x500 },
  textButton: { ...typefaces.subtitle1, color: brand.primary },

  button: { ...button, backgroundColor: brand.primary },
  buttonDisabled: { backgroundColor: neutral.x400 },
  acceptButton: { ...button, backgroundColor: brand.accent },
  cancelButton: { ...button, backgroundColor: 'transparent' },
  buttonNoBorder: button,
  fullWidth: { alignSelf: 'stretch' },
  labelWhite: { ...label, color: neutral.x100 },
  labelBrand: { ...label, color: brand.primary },
  labelNegative: { ...label, color: negative.x700 },
  labelDisabled: { ...label, color: neutral.x400 },

  screen: { flex: 1, backgroundColor: neutral.x100 },
  divider: { height: 1, backgroundColor: neutral.x300 },
  circle: { ...centered, width: 24, height: 24, borderRadius: 12, borderWidth: 2 },
  reattemptWarningContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.x2,
    padding: space.x3,
    borderRadius: 8,
    backgroundColor: warning.x300,
  },
  googlePlacesAutocompleteContainer: {
    position: 'absolute',
    top: space.x3,
    right: space.x4,
    left: space.x4,
    zIndex: 1,
  },
  borderRound: { padding: space.x3, borderWidth: 1, borderColor: neutral.x400, borderRadius: 8 },
});
