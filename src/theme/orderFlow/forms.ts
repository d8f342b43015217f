import { type TextStyle, type ViewStyle } from 'react-native';
import { color } from '../color';
import { dims } from '../dims';
import { font, typeface } from '../font';
import { rem } from '../rem';
import { text } from './common';

const { brand, neutral, positive, negative, informative } = color;

/** Form pages, instructions, scanner and signature. */
export const forms = {
  scrollView: { marginTop: rem(10) },
  labelComponentStyle: { ...text(font.body1), paddingHorizontal: rem(20) },
  pickingProductWarning: { ...text(font.body2, brand.primary), paddingLeft: 50 },
  pickingProductWarningImage: { position: 'absolute', top: 2, left: 30, width: 16, height: 16 },
  webView: { height: dims.screenHeight * 0.6, marginHorizontal: rem(20) },
  instructionsRoot: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.x400,
  },
  instructionsContainer: {
    width: '90%',
    maxHeight: '80%',
    borderRadius: rem(5),
    backgroundColor: neutral.x100,
    overflow: 'hidden',
  },
  instructionsTitleContainer: { padding: rem(16) },
  instructionsTitle: { ...text(font.heading3), textAlign: 'center' },
  instructionsWebview: { flex: 1, backgroundColor: neutral.x100 },
  instructionsButtonContainer: { width: '100%', padding: rem(16) },
  barcodeContainer: { flex: 1, backgroundColor: brand.primary },
  barCodeCamera: { width: dims.screenWidth, height: dims.screenWidth / 2 },
  containerCloseButton: { alignItems: 'center', padding: rem(16) },
  closeText: { ...text(font.heading5, neutral.x100), lineHeight: 21 },
  backButton: { padding: rem(12) },
  signature: { flex: 1, backgroundColor: neutral.x100 },
  buttonClear: { position: 'absolute', top: 30, right: 20 },
} as const satisfies Record<string, ViewStyle | TextStyle>;

const badge = {
  minWidth: 18,
  height: 18,
  paddingHorizontal: 4,
  borderRadius: 9,
  ...typeface(font.caption),
  lineHeight: 18,
  color: neutral.x100,
  textAlign: 'center',
  overflow: 'hidden',
} as const;
const ring = {
  width: 20,
  height: 20,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 2,
  borderColor: neutral.x500,
  borderRadius: 10,
} as const;

export const picking = {
  tabBar: {
    borderBottomWidth: 1,
    borderBottomColor: neutral.x300,
    backgroundColor: brand.primary,
  },
  tabBarIndicator: { height: 4, backgroundColor: brand.accent },
  badgeContainer: { position: 'absolute', top: 0, right: -22 },
  badgeContainerEmpty: { position: 'absolute', top: 0, right: 0 },
  badge: { ...badge, backgroundColor: positive.x700 },
  badgePending: { ...badge, backgroundColor: negative.x700 },
  badgeGray: { ...badge, right: -30, color: neutral.x500 },
  noProductsInListCont: {
    position: 'absolute',
    top: 30,
    right: 0,
    left: 0,
    alignItems: 'center',
  },
  noProductsInListImage: { width: 30, height: 30, marginBottom: 10 },
  noProductsInList: { ...text(font.body1, neutral.x500), textAlign: 'center' },
  timerStockoutsContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: rem(16),
    paddingVertical: rem(8),
  },
  disclaimerFont: { ...text(font.body1, neutral.x600), flexShrink: 1, letterSpacing: 0.5 },
  timeFont: text(font.heading6, informative.x700),
  textInformationContainer: { paddingHorizontal: rem(16), paddingVertical: rem(8) },
  textInformation: { ...text(font.body1), lineHeight: 18.96, letterSpacing: 0.5 },
  closeButton: { alignSelf: 'flex-end', padding: rem(12) },
  imageBubbleWarning: { alignSelf: 'center', width: 120, height: 120 },
  textTitleWarning: { ...text(font.heading3), marginVertical: rem(12), textAlign: 'center' },
  textBodyWarning: { ...text(font.body1), lineHeight: 24 },
  optionsContainer: { paddingHorizontal: rem(16) },
  optionContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: rem(14),
    borderBottomWidth: 1,
    borderBottomColor: neutral.x300,
  },
  circleOutside: ring,
  circleOutsideActive: { ...ring, borderColor: brand.primary },
  circleInside: { width: 10, height: 10, borderRadius: 5 },
  circleInsideActive: { backgroundColor: brand.primary },
} as const satisfies Record<string, ViewStyle | TextStyle>;
