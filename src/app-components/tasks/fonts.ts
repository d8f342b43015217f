import { type TextStyle } from 'react-native';
import { font } from '@/theme/font';

/** Font overrides for a card; omitted ones fall back to the kit's. */
export type CardFonts = {
  regularFont?: string;
  boldFont?: string;
  boldWeight?: TextStyle['fontWeight'];
};

/** The app's fonts, for screens that render cards. */
export const appFonts = {
  regularFont: font.family.primary.regular,
  boldFont: font.family.primary.bold,
  boldWeight: font.weight.bold,
} satisfies CardFonts;

/** An undefined value must not override a style. */
export function fontStyles({ regularFont, boldFont, boldWeight }: CardFonts) {
  const regular: TextStyle = regularFont ? { fontFamily: regularFont } : {};
  const boldFamily: TextStyle = boldFont ? { fontFamily: boldFont } : {};
  const bold: TextStyle = boldWeight ? { ...boldFamily, fontWeight: boldWeight } : boldFamily;
  return { regular, boldFamily, bold };
}

/** The same fonts as props, for card headers and dialogs. */
export function fontProps(fonts: CardFonts) {
  const { regular, boldFamily, bold } = fontStyles(fonts);
  return { regularFont: regular, boldFont: boldFamily, boldWeight: bold };
}
