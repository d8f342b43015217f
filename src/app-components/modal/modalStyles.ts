/*
 * Holds ready-made style sets to be passed into a dialog's style props, plus the position of the
 * close button that `ModalComponent` uses itself. The sets are assembled from a few small helpers
 * for centring, capitals and wide buttons, so changing a helper or a shared label changes several
 * dialogs at once.
 */
import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { face } from '@/theme/font';
import { rem } from '@/theme/rem';
import { responsive } from '@/theme/responsive';
import { tokens } from '@/theme/tokens';

// Styles of the kit's named dialogs. `ModalComponent` sets the header and body colours.

const { color, font } = tokens.qo;

/**
 * The alignment follows the spread, so it wins over any `textAlign` in `text`. `caps` works the
 * same way.
 */
const centred = (text: TextStyle): TextStyle => ({ ...text, textAlign: 'center' });
const caps = (text: TextStyle): TextStyle => ({ ...text, textTransform: 'uppercase' });

/**
 * Called without a fill, as for `backButton`, it gives the same shape with no background.
 */
const wideButton = (fill?: string): ViewStyle => ({
  width: '90%',
  height: rem(36),
  backgroundColor: fill,
  borderRadius: rem(5),
});

const blueLabel = caps({ ...face(font.body2), color: color.brand.primary });
/**
 * Not in capitals, unlike `blueLabel`; `updateButtonWhite` adds them for its own use.
 */
const whiteLabel: TextStyle = { ...face(font.body2), color: color.neutral.x100 };

export const ShopperModalStyles = StyleSheet.create({
  imageStyle: { width: rem(108), height: rem(97), marginBottom: rem(24) },
  headerStyle: centred(face(font.heading5)),
  textStyle: centred({ ...face(font.heading5), width: '90%', marginBottom: rem(24) }),
  blueText: blueLabel,
  primaryButtonText: whiteLabel,
  acceptButton: wideButton(color.brand.primary),
  cancelButton: { width: '80%', height: rem(36) },
});

export const OsAlertModalStyles = StyleSheet.create({
  warningIcon: { width: rem(108), height: rem(97) },
  warningText: centred(face(font.heading5)),
  textStyle: centred({ ...face(font.body2), width: '90%' }),
  blueText: blueLabel,
  buttonStyle: wideButton(color.brand.accent),
});

export const CredentialModalStyles = StyleSheet.create({
  imageStyle: { width: rem(126), height: rem(94) },
  textStyle: centred({ ...face(font.heading5), width: '90%' }),
  buttonText: blueLabel,
  updateButtonWhite: caps(whiteLabel),
  updateButton: wideButton(color.brand.primary),
  backButton: wideButton(),
});

/**
 * The `fontSize` values must stay after the `face` spread, or the typeface's own size could
 * replace the responsive one.
 */
export const PossibleOutOfStockModalStyles = StyleSheet.create({
  imageStyle: { marginBottom: rem(16) },
  headerStyle: { ...face(font.heading4), fontSize: responsive(20) },
  textStyle: centred({ marginTop: rem(12), marginBottom: rem(24) }),
  buttonText: { ...face(font.body1), fontSize: responsive(16), color: color.neutral.x100 },
  buttonStyle: { width: '100%', height: rem(40), backgroundColor: color.brand.primary },
});

/**
 * Measured from the card's edges, not from its padded content, so the button sits in the corner
 * within the card's padding of `rem(30)`.
 */
export const closeButtonStyles = StyleSheet.create({
  closeModalContainer: { position: 'absolute', top: 20, right: 20 },
});
