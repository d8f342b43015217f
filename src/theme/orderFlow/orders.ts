import { type TextStyle, type ViewStyle } from 'react-native';
import { color } from '../color';
import { font } from '../font';
import { rem } from '../rem';
import { byPlatform, text } from './common';

const { brand, neutral, positive, negative, warning, informative } = color;

const address = {
  flex: 1,
  flexDirection: 'row',
  alignItems: 'center',
  padding: rem(12),
} as const;
const tag = {
  ...text(font.subtitle2),
  alignSelf: 'flex-start',
  paddingHorizontal: rem(8),
  paddingVertical: rem(2),
  borderRadius: 3,
  textTransform: 'uppercase',
  overflow: 'hidden',
} as const;

/** Orders, addresses and routes. */
export const orders = {
  addressRootContainer: { flexDirection: 'row', marginBottom: rem(12) },
  addressContainer: {
    ...address,
    borderWidth: 1,
    borderColor: neutral.x200,
    borderRadius: 7,
    backgroundColor: neutral.x100,
  },
  addressContainerTitle: address,
  addressIcon: { width: 35, height: 43 },
  addressIconNumberCont: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: negative.x700,
  },
  addressIconNumber: text(font.heading5, neutral.x100),
  addressTitle: text(font.subtitle1),
  addressTitleBig: text(font.heading3),
  addressHeadline: text(font.body2, neutral.x600),
  addressIconDivider: {
    position: 'absolute',
    top: 70,
    bottom: 105,
    left: 40,
    width: 3,
    backgroundColor: neutral.x700,
    opacity: 0.1,
  },
  addressIconDividerFullRoute: {
    position: 'absolute',
    top: 0,
    bottom: -10,
    left: 20,
    width: 3,
    backgroundColor: neutral.x300,
  },
  pointIcon: { width: 36, height: 44 },
  pointText: {
    ...text(font.heading4, neutral.x100),
    position: 'absolute',
    top: 8,
    right: 0,
    left: 0,
    textAlign: 'center',
  },
  edgePadding: { top: 70, right: 50, bottom: 30, left: 50 },
  seeFullRouteContainer: { flexDirection: 'row', alignItems: 'center', padding: rem(12) },
  seeFullRoute: text(font.body1, brand.primary),
  seeFullRouteImage: { width: 20, height: 20, marginRight: rem(8) },
  seeProducts: { padding: rem(12) },
  sortIcon: { width: 24, height: 24 },
  reviewOrdersInstructions: { position: 'absolute', top: 35, right: 0, left: 0, height: 115 },
  orderReviewIco: { width: 24, height: 24 },
  orderReviewIcoDotContainer: { alignItems: 'center', justifyContent: 'center' },
  orderReviewIcoDot: { width: 24, height: 24 },
  textTag: { ...tag, color: positive.x700, backgroundColor: positive.x300 },
  textTagWarning: { ...tag, color: warning.x700, backgroundColor: warning.x300 },
  itemHelper: {
    ...text(font.body3),
    alignSelf: 'flex-start',
    paddingHorizontal: rem(6),
    paddingVertical: rem(2),
    borderRadius: 3,
    backgroundColor: neutral.x300,
    overflow: 'hidden',
  },
  pickingStepsContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: rem(16),
  },
  pickingStepsIconDivider: {
    position: 'absolute',
    right: rem(32),
    left: rem(32),
    height: 3,
    backgroundColor: neutral.x300,
  },
  containerReviewButton: {
    padding: rem(16),
    borderTopWidth: 1,
    borderTopColor: neutral.x400,
    backgroundColor: neutral.x100,
  },
  bottomContainerMessage: {
    padding: rem(12),
    borderRadius: 4,
    backgroundColor: informative.x300,
  },
  closeIcon: { width: rem(20), height: rem(20), tintColor: brand.primary },
} as const satisfies Record<string, ViewStyle | TextStyle | { tintColor?: string }>;

const codeBox = {
  ...text(font.heading3),
  width: 100,
  height: 48,
  borderRadius: 4,
  textAlign: 'center',
  backgroundColor: neutral.x300,
} as const;

/** Order summary and cashier, and the guided tour of the orders picked in a client's own app. */
export const summary = {
  orderTitleContainer: { paddingHorizontal: rem(16), paddingVertical: rem(12) },
  orderLineContainer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: rem(16),
    paddingVertical: rem(6),
  },
  orderCategory: text(font.subtitle1),
  iconStyle: { width: 20, height: 20 },
  linesBorder: { padding: rem(15), borderWidth: 0.5, borderColor: neutral.x500 },
  detailsContainer: { padding: rem(16) },
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: rem(8),
    borderBottomWidth: 1,
    borderBottomColor: neutral.x400,
  },
  upsellingInfoContainer: {
    padding: rem(12),
    borderRadius: 4,
    backgroundColor: informative.x300,
  },
  inputCashier: {
    ...text(font.body1),
    height: 40,
    paddingHorizontal: rem(12),
    borderWidth: 1,
    borderColor: neutral.x300,
    borderRadius: 4,
  },
  defaultInputStyle: codeBox,
  errorInputStyle: {
    ...codeBox,
    borderWidth: 2,
    borderColor: negative.x700,
    backgroundColor: negative.x300,
  },
  tourGuide1: {
    position: 'absolute',
    top: byPlatform({ android: 70, ios: 40 }),
    left: 43,
    width: 200,
    height: byPlatform({ android: 35, ios: 38 }),
  },
  tourGuide2: {
    position: 'absolute',
    top: byPlatform({ android: 32, ios: 9 }),
    right: -7,
    width: 50,
    height: 50,
  },
  tourGuide3: {
    position: 'absolute',
    top: byPlatform({ android: 28, ios: 6 }),
    left: -7,
    width: 50,
    height: 50,
  },
  tourAnimatable1: { padding: rem(16), borderRadius: 7, backgroundColor: neutral.x100 },
  tourAnimatableTitle: text(font.body1),
} as const satisfies Record<string, ViewStyle | TextStyle>;
