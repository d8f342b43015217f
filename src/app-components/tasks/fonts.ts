import { type TextStyle } from 'react-native';
import { font } from '@/theme/font';

/** The faces that a card's owner chooses; those left out stay the kit's own. */
export type CardFonts = {
  regularFont?: string;
  boldFont?: string;
  boldWeight?: TextStyle['fontWeight'];
};

/** The app's own, for whoever draws cards. */
export const appFonts = {
  regularFont: font.family.primary.regular,
  boldFont: font.family.primary.bold,
  boldWeight: font.weight.bold,
} satisfies CardFonts;

/** Only what is given may override a style. */
export function fontStyles({ regularFont, boldFont, boldWeight }: CardFonts) {
  const regular: TextStyle = regularFont ? { fontFamily: regularFont } : {};
  const boldFamily: TextStyle = boldFont ? { fontFamily: boldFont } : {};
  const bold: TextStyle = boldWeight ? { ...boldFamily, fontWeight: boldWeight } : boldFamily;
  return { regular, boldFamily, bold };
}

/** The same, as the headers of cards and the dialogs take them. */
export function fontProps(fonts: CardFonts) {
  const { regular, boldFamily, bold } = fontStyles(fonts);
  return { regularFont: regular, boldFont: boldFamily, boldWeight: bold };
}
