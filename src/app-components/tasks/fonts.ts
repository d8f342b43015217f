import { type TextStyle } from 'react-native';

/** The faces that a card's owner chooses; those left out stay the kit's own. */
export type CardFonts = {
  regularFont?: string;
  boldFont?: string;
  boldWeight?: TextStyle['fontWeight'];
};

/** Only what is given may override a style. */
export function fontStyles({ regularFont, boldFont, boldWeight }: CardFonts) {
  const regular: TextStyle = regularFont ? { fontFamily: regularFont } : {};
  const boldFamily: TextStyle = boldFont ? { fontFamily: boldFont } : {};
  const bold: TextStyle = boldWeight ? { ...boldFamily, fontWeight: boldWeight } : boldFamily;
  return { regular, boldFamily, bold };
}
