import { screen } from '@/platform/display/screen';

/** Heights of React Navigation's header and tab bar, excluding safe area insets. */
const HEADER_HEIGHT = 44;
export const TAB_BAR_HEIGHT = 49;

export const SCREEN_WIDTH = screen.width;

export const screenSize = { width: screen.width, height: screen.height };

export const CONTENT_SPACING = 16;

/** Keeps content clear of the notch and the home indicator. */
export const SAFE_AREA_PADDING = {
  get paddingLeft() {
    return screen.insets.left + CONTENT_SPACING;
  },
  get paddingTop() {
    return screen.insets.top + CONTENT_SPACING;
  },
  get paddingRight() {
    return screen.insets.right + CONTENT_SPACING;
  },
  get paddingBottom() {
    return screen.insets.bottom + CONTENT_SPACING;
  },
};

export const getStatusBarHeight = (): number => screen.insets.top || screen.statusBarHeight;

export const getHeaderHeight = (): number => HEADER_HEIGHT + getStatusBarHeight();

/** The part of the header below the status bar. */
export const getSafeHeaderHeight = (): number => HEADER_HEIGHT;

export const getTabBarHeight = (): number => TAB_BAR_HEIGHT + screen.insets.bottom;

/** A phone with a notch has a taller status bar and a home indicator. */
export const isIphoneX = (): boolean => screen.insets.top >= 44 && screen.insets.bottom > 0;

export const isIphoneProMax = (): boolean => isIphoneX() && screen.height >= 896;
