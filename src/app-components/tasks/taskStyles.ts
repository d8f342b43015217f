import { StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { screen } from '@/platform/display/screen';
import { translucent } from '@/theme/color';
import { face } from '@/theme/font';
import { rem } from '@/theme/rem';
import { responsive } from '@/theme/responsive';
import { tokens } from '@/theme/tokens';

const { color, font } = tokens.qo;

const frame: ViewStyle = {
  alignSelf: 'center',
  width: screen.width - rem(32),
  marginTop: rem(8),
  padding: rem(16),
  borderRadius: 8,
  backgroundColor: color.neutral.x100,
  elevation: 2,
  shadowColor: color.neutral.x700,
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.2,
  shadowRadius: 2,
};

const layer: ViewStyle = {
  borderWidth: 1,
  borderColor: color.neutral.x300,
  borderRadius: 8,
  backgroundColor: color.neutral.x100,
};

const regular = (size: number): TextStyle => ({
  fontFamily: font.body1.family,
  fontWeight: font.weight.regular,
  fontSize: responsive(size),
});

export const TaskStyles = StyleSheet.create({
  taskContainer: frame,
  /** A task that somebody else has, or that is beyond the worker's limit. */
  taskContainerUnavailable: { ...frame, backgroundColor: color.negative.x300 },
  itemContainer: { marginBottom: responsive(6) },
  redText: {
    ...regular(16),
    marginTop: responsive(12),
    color: color.negative.x700,
    textAlign: 'center',
  },
  stackContainer: { ...layer, alignSelf: 'center', marginTop: rem(14) },
  body: { width: screen.width - rem(36) },
  bodyChild: { ...layer, top: -3, left: -2 },
  bodyContent: { padding: rem(16) },
});

export const HeaderStyles = StyleSheet.create({
  titleContainer: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap' },
  taskTitle: {
    ...regular(12),
    flexShrink: 1,
    color: color.neutral.x500,
    textTransform: 'uppercase',
  },
  expressMark: { width: responsive(14), height: responsive(14), marginRight: rem(4) },
  expressText: { ...regular(12), marginRight: rem(8), color: color.brand.primary },
  productContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    marginVertical: responsive(6),
  },
  productText: { ...face(font.heading5), fontSize: responsive(18), color: color.neutral.x700 },
  // A long word wraps rather than pushing the reward off the card.
  product: { flex: 1, minWidth: 0 },
  reward: { marginLeft: rem(8) },
  mark: { width: responsive(18), height: responsive(18), marginRight: rem(6) },
  phone: { width: 24, height: 24 },
  /** A row below a divider. */
  timeContainer: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: responsive(6),
    borderTopWidth: responsive(1),
    borderTopColor: color.neutral.x400,
  },
  infoContainer: { flexDirection: 'row', alignItems: 'center', paddingVertical: responsive(6) },
  orderText: { ...regular(16), flexShrink: 1, color: color.neutral.x700 },
  orderChips: {
    paddingVertical: responsive(6),
    borderTopWidth: responsive(1),
    borderTopColor: color.neutral.x400,
  },
  cancelNote: { ...regular(14), flex: 1, color: color.brand.primary },
  // A lighter grey is illegible outdoors, and this text tells the worker where to go.
  store: { ...regular(14), color: color.neutral.x500 },
  delayed: {
    ...regular(14),
    marginBottom: responsive(6),
    fontWeight: font.weight.bold,
    color: color.negative.x700,
  },
  softRejectRow: { flexDirection: 'row', justifyContent: 'flex-end' },
  softRejectBadge: {
    ...regular(12),
    paddingHorizontal: rem(8),
    paddingVertical: rem(2),
    borderRadius: 5,
    color: color.warning.x700,
    backgroundColor: color.warning.x300,
    overflow: 'hidden',
  },
  softRejectColorsNegative: {
    color: color.negative.x700,
    backgroundColor: color.negative.x300,
  },
  softRejectText: { ...regular(14), flex: 1, color: color.neutral.x700 },
  bold: { fontWeight: font.weight.bold },
  crossSlotsContainer: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    paddingTop: responsive(6),
    borderTopWidth: responsive(1),
    borderTopColor: color.neutral.x400,
  },
  crossSlotsLeftColumn: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', minWidth: 0 },
  crossSlotsRightColumn: { marginLeft: rem(8) },
});

const button: ViewStyle = {
  minHeight: responsive(40),
  paddingHorizontal: rem(12),
  paddingVertical: responsive(6),
  borderRadius: responsive(5),
};

export const FooterStyles = StyleSheet.create({
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: rem(8), marginTop: responsive(10) },
  /** Two of these share a row. */
  halfButton: { flexGrow: 1, flexBasis: '40%' },
  fullWidthButton: { width: '100%' },
  blueBackground: { ...button, backgroundColor: color.brand.primary },
  reservedContainer: { ...button, backgroundColor: color.brand.accent },
  availableContainer: { ...button, borderWidth: 1, borderColor: color.brand.primary },
  cancelContainer: button,
  grayBackground: { ...button, backgroundColor: color.neutral.x400 },
  blueBackgroundDisabled: {
    ...button,
    backgroundColor: translucent(color.brand.primary, '33'),
  },
  whiteText: { ...regular(16), color: color.neutral.x100, textAlign: 'center' },
  grayText: { ...regular(16), color: color.neutral.x600, textAlign: 'center' },
  blueText: {
    ...regular(16),
    color: color.brand.primary,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  outlinedText: { ...regular(16), color: color.brand.primary, textAlign: 'center' },
  dimmed: { opacity: 0.4 },
  centeredContent: { flexDirection: 'row', alignItems: 'center', marginTop: responsive(10) },
  disabledIcon: { width: responsive(24), height: responsive(24), marginRight: rem(8) },
  textStyle: { ...regular(16), flexShrink: 1, marginLeft: rem(8), color: color.neutral.x700 },
  redText: {
    ...regular(16),
    marginTop: responsive(10),
    color: color.negative.x700,
    textAlign: 'center',
  },
  orangeText: { ...regular(14), flex: 1, marginLeft: rem(8), color: color.warning.x700 },
  confirmMessage: { ...regular(14), marginTop: responsive(10), color: color.positive.x700 },
  confirmMessagePenalty: {
    ...regular(14),
    marginTop: responsive(10),
    color: color.informative.x700,
    textAlign: 'left',
  },
  inProgressText: {
    ...regular(14),
    alignSelf: 'center',
    width: '80%',
    marginTop: responsive(10),
    color: color.brand.primary,
    textAlign: 'center',
  },
  penaltyContainer: {
    marginTop: responsive(10),
    padding: rem(12),
    borderWidth: 1,
    borderColor: color.negative.x700,
    borderRadius: responsive(10),
  },
  penaltyText: { ...regular(16), color: color.negative.x700, textAlign: 'center' },
});
