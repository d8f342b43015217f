/*
 * Holds the styles of the header and its buttons, together with the header height that the menu
 * also uses as its top padding. The values are worked out once, when the module loads, so sizes
 * taken from the screen do not follow a later rotation or resize. Several styles are meant to be
 * layered by the components, where a later entry in the style array overrides an earlier one.
 */
import { StyleSheet } from 'react-native';
import { screen } from '@/platform/display/screen';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';
import { face, font, typeface } from '@/theme/font';
import { styleBarHeight } from '@/theme/header';
import { rem } from '@/theme/rem';
import { getHeaderHeight } from '@/theme/screenMetrics';

const { neutral, brand } = color;

/** On edge-to-edge Android the header grows by the status bar's height. */
export const headerHeight = screen.statusBarHeight ? styleBarHeight : getHeaderHeight();

/**
 * The container pushes its 45-high content row to the bottom, so any extra header height, such as
 * the status bar's, becomes space above the buttons. The shadow properties draw the shadow on iOS
 * and elevation draws it on Android, so both are set.
 */
export const headerStyles = StyleSheet.create({
  container: {
    width: '100%',
    height: headerHeight,
    justifyContent: 'flex-end',
    backgroundColor: brand.primary,
  },
  content: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  packed: { justifyContent: 'flex-start' },
  withShadow: {
    shadowColor: neutral.x300,
    shadowOffset: { width: 0, height: 3 },
    shadowOpacity: 1,
    elevation: 10,
    zIndex: 10,
  },
  closeIcon: { alignSelf: 'flex-start', marginLeft: 20, marginTop: 10 },
  title: { paddingHorizontal: dims.horizontalSpace },
  // Leaves room for a long balance on a narrow screen.
  titleAtStart: { paddingRight: 4 },
  rightButtons: { height: '100%', flexDirection: 'row', alignItems: 'center' },
  // As wide as the back button, so that the title stays centred.
  noRightButtons: { width: rem(30) },
  spinner: { marginRight: dims.horizontalSpace },
});

/**
 * NavTitle layers these as title, titleWithAccessory, the caller's style, then long. Since long
 * comes last, its smaller font size and line height win even over a caller's own. The shrinking
 * block lets the title give way to the buttons beside it.
 */
export const titleStyles = StyleSheet.create({
  block: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  // On the web a long title would overflow onto the buttons.
  line: { maxWidth: '100%' },
  title: { ...typeface(font.heading4), color: neutral.x100 },
  long: { fontSize: font.heading6.size, lineHeight: 20, textAlign: 'center' },
  titleWithAccessory: typeface(font.heading5),
  accessory: { ...typeface(font.body3), color: neutral.x100 },
  withStatus: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  status: { width: 12, height: 12, marginHorizontal: 8 },
});

/**
 * The minimum width keeps the chip from collapsing around a short amount such as "0"; longer
 * amounts widen it.
 */
export const balanceStyles = StyleSheet.create({
  container: { marginRight: 16 },
  chip: {
    minWidth: 90,
    height: 30,
    paddingHorizontal: 8,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.x100,
  },
});

/**
 * One object is the container of the camera, link, refresh, download and chat buttons, so an edit
 * here moves them all. The const assertion keeps 'center' a literal type, which the style types
 * require.
 */
const iconButton = { marginRight: dims.horizontalSpace, justifyContent: 'center' } as const;

/**
 * Separate names for the same style let one button diverge later without touching the others.
 */
export const cameraStyles = StyleSheet.create({ container: iconButton });
export const linkStyles = StyleSheet.create({ container: iconButton });
export const refreshStyles = StyleSheet.create({ container: iconButton });
export const downloadStyles = StyleSheet.create({ container: iconButton });

/**
 * The dot is taken out of the layout and hangs 4 past the top right corner, so showing it does not
 * move the icon. Its radius is half its size, which makes it round.
 */
export const chatStyles = StyleSheet.create({
  container: iconButton,
  icon: { width: 21, height: 20, tintColor: neutral.x100 },
  dot: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 12,
    height: 12,
    borderRadius: 6,
    backgroundColor: color.negative.x700,
  },
});

export const mapListStyles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', marginRight: 12 },
  icon: { marginRight: 8 },
});

/**
 * The content fills the whole screen and starts its children below the header through paddingTop.
 * If headerHeight were dropped there, the first children would sit at the very top of the screen.
 */
export const menuStyles = StyleSheet.create({
  container: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: neutral.x300,
  },
  card: { width: 'auto', borderWidth: 1, borderColor: neutral.x200 },
  cardDark: { padding: 0, borderRadius: 0, backgroundColor: neutral.x700 },
  optionsContainer: { width: dims.screenWidth / 2 },
  option: { ...face(font.body2), width: '100%', textAlign: 'center', color: neutral.x700 },
  content: {
    width: dims.screenWidth,
    height: dims.screenHeight,
    paddingTop: headerHeight,
    backgroundColor: neutral.x700,
  },
  webView: { flex: 1, backgroundColor: neutral.x700 },
  close: { marginLeft: 16 },
});
