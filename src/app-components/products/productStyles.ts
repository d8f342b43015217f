/*
 * Holds two style sheets for showing products, one for the rows of a task and one for the card in
 * picking. Both take their colours and fonts from the shared tokens and adapt to short screens
 * through the flag isShort. The first passes its paddings and picture sizes through rem, while the
 * second uses plain numbers, so a size cannot be moved between them unchanged.
 */
import { StyleSheet } from 'react-native';
import { dims } from '@/theme/dims';
import { face, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { responsive } from '@/theme/responsive';
import { tokens } from '@/theme/tokens';

const { color, font } = tokens.qo;

/**
 * Evaluated once, when the module loads, so the styles do not follow later changes of height. A
 * height of 720 still counts as short and 721 does not. On a short screen the name in a row passes
 * 14 to responsive in place of 16; in the picking card its line height drops from 19 to 14, while
 * the margin below the row grows from 8 to 17.
 */
const isShort = dims.screenHeight <= 720;

/** The products of a task. */
export const ProductStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', padding: rem(12) },
  pressed: { opacity: 0.5 },
  pictureBox: {
    width: '30%',
    height: rem(74),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: rem(2),
    borderRadius: rem(5),
    borderColor: color.brand.primary,
    backgroundColor: color.neutral.x100,
  },
  picture: { width: rem(88), height: rem(68) },
  texts: { flex: 1, paddingHorizontal: rem(12) },
  name: {
    ...face(font.body1),
    fontSize: responsive(isShort ? 14 : 16),
    color: color.neutral.x700,
  },
  code: { ...typeface(font.body2), color: color.neutral.x500 },
  done: { alignItems: 'center' },
  mark: { width: rem(39), height: rem(39) },
  edit: {
    ...typeface(font.body3),
    paddingVertical: rem(6),
    textTransform: 'uppercase',
    color: color.brand.primary,
  },
  separator: { height: 1, backgroundColor: color.neutral.x400 },
});

/** The product card in picking. Its text is packed tighter on short screens. */
export const PickingStyles = StyleSheet.create({
  row: { flexDirection: 'row', marginBottom: isShort ? 17 : 8 },
  pictureBox: { width: 105, height: 105, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 100, height: 100 },
  /** The card fills it with the order's colour. */
  orderDot: { position: 'absolute', top: 4, left: 0, width: 12, height: 12, borderRadius: 6 },
  quantity: {
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 4,
    backgroundColor: color.informative.x300,
  },
  name: {
    ...face(isShort ? font.body2 : font.body1),
    lineHeight: isShort ? 14 : 19,
    // The tight line height would clip the descenders of the last line.
    paddingBottom: isShort ? 2 : 0,
    letterSpacing: isShort ? -0.5 : 0.1,
    color: color.neutral.x700,
  },
  flag: { ...face(font.subtitle2), textTransform: 'uppercase', color: color.positive.x700 },
  stock: { ...face(font.subtitle2), lineHeight: 16 },
  code: { ...typeface(font.body3), opacity: 0.6, color: color.neutral.x700 },
});
