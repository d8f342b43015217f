import { screen } from '@/platform/display/screen';
import { color } from './color';
import { face, font } from './font';

/** Android is edge-to-edge, so the header is padded by the status bar's height. */
export const styleBarPaddingTop = screen.statusBarHeight;

export const styleBarHeight = 44 + styleBarPaddingTop;

const flat = { elevation: 0, shadowOpacity: 0 } as const;

/** Default header options for every stack navigator. */
export const StyleBar = {
  headerTintColor: color.neutral.x100,
  headerMode: screen.headerMode,
  headerTitleStyle: face(font.heading3),
  headerStyle: {
    height: styleBarHeight,
    paddingTop: styleBarPaddingTop,
    borderBottomWidth: 0,
    ...flat,
  },
  barStyle: 'default',
  drawerLabel: '',
  style: flat,
} as const;

/** The same for the wallet's screens. */
export const StyleBarBalance = {
  ...StyleBar,
  headerTitleStyle: face(font.heading5),
  headerStyle: { ...StyleBar.headerStyle, backgroundColor: color.brand.primary },
} as const;
