import { type TextStyle, type ViewStyle } from 'react-native';
import { color } from '../color';
import { face, font } from '../font';
import { styleBarHeight, styleBarPaddingTop } from '../header';
import { rem } from '../rem';
import { byPlatform, text } from './common';

const { brand, neutral, negative } = color;

/** Headers, the layout of pages, and buttons. */
export const frame = {
  navBar: {
    height: styleBarHeight,
    paddingTop: styleBarPaddingTop,
    borderBottomWidth: 0,
    backgroundColor: brand.primary,
    elevation: 0,
    shadowOpacity: 0,
  },
  navHeader: { paddingLeft: 0 },
  callIcon: { marginRight: rem(8) },
  headerBackButton: {
    width: rem(24),
    height: rem(24),
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: rem(6),
  },
  headerBackImage: { width: rem(20), height: rem(20), tintColor: neutral.x100 },
  headerCloseImage: { width: rem(24), height: rem(24), tintColor: neutral.x100 },

  rootContainer: { flex: 1 },
  flex: { flex: 1 },
  center: { alignItems: 'center', justifyContent: 'center' },
  relative: { position: 'relative' },
  flexRow: { flexDirection: 'row', justifyContent: 'space-between' },
  onlyFlexRow: { flexDirection: 'row' },
  rowCenter: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  alignStrech: { alignSelf: 'stretch' },
  selfEnd: { alignSelf: 'flex-end' },
  bgPrimary: { backgroundColor: brand.primary },
  almostWhiteBg: { backgroundColor: neutral.x200 },
  contentContainer: { flexGrow: 1, paddingBottom: rem(20) },
  titleMarginTop: { marginTop: rem(20) },
  titleMarginBottom: { marginBottom: rem(20) },
  descriptionMarginTop: { marginTop: rem(40) },
  marginBottomSpacer: { marginBottom: rem(15) },
  marginVertical10: { marginVertical: 10 },
  heading5: text(font.heading5),
  h5: text(font.heading5),
  body1: text(font.body1),
  shadow: {
    backgroundColor: neutral.x100,
    shadowColor: neutral.x700,
    shadowOffset: { width: 0, height: 18 },
    shadowOpacity: 0.25,
    shadowRadius: 20,
    elevation: 24,
  },
} as const satisfies Record<string, ViewStyle | TextStyle | { tintColor?: string }>;

const row = { alignItems: 'center', justifyContent: 'center' } as const;
const outlined = {
  ...row,
  height: rem(35),
  paddingHorizontal: rem(16),
  borderWidth: rem(2),
  borderColor: brand.primary,
  borderRadius: rem(5),
} as const;

export const buttons = {
  buttonContainer: { paddingHorizontal: rem(16), paddingVertical: rem(16) },
  button: { ...row, height: rem(40), borderRadius: rem(5), backgroundColor: brand.primary },
  buttonNoBorder: { ...row, height: rem(40) },
  buttonDisabled: { backgroundColor: neutral.x400 },
  buttonText: { ...text(font.heading5, neutral.x100), textAlign: 'center' },
  buttonTextBlue: { ...text(font.heading5, brand.primary), textAlign: 'center' },
  buttonTextDisabled: { color: neutral.x400 },
  buttonCashier: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 1,
    backgroundColor: neutral.x100,
  },
  buttonProduct: { paddingBottom: byPlatform({ android: 20, ios: 0 }) },
  buttonWeightFromScale: { alignSelf: 'center', width: 300 },
  buttonImage: { width: 16, height: 16, marginRight: rem(8), tintColor: neutral.x100 },
  yellowButton: {
    ...row,
    width: '100%',
    height: rem(40),
    borderRadius: 7,
    backgroundColor: brand.primary,
  },
  yellowButtonText: { ...text(font.heading5, neutral.x100), textAlign: 'center' },
  bottomButtonText: { ...text(font.heading5, brand.primary), textAlign: 'center' },
  modalTitle: { ...text(font.heading4, brand.primary), textAlign: 'center' },

  successButtonContainer: { alignItems: 'center', marginTop: rem(24) },
  successButton: { ...outlined, marginBottom: rem(12) },
  successButtonText: { ...text(font.body2, neutral.x100), textAlign: 'center' },
  successYellowButton: {
    ...row,
    width: 260,
    height: rem(40),
    borderWidth: 0,
    borderRadius: rem(5),
    backgroundColor: brand.accent,
  },
  successYellowButtonText: { ...text(font.body2, neutral.x100), textAlign: 'center' },
  errorButtonContainer: { alignItems: 'center', marginTop: rem(16) },
  errorButtonContainer2: { alignItems: 'center', marginTop: rem(8) },
  errorButton: outlined,
  errorButtonText: {
    ...text(font.body2, brand.primary),
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  cancelButtonContainer: { ...row, height: rem(40) },
  cancelButtonText: { ...face(font.heading6), color: brand.primary },
  cancelRedButtonText: { ...face(font.heading6), color: negative.x700 },
} as const satisfies Record<string, ViewStyle | TextStyle | { tintColor?: string }>;
