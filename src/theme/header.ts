import { screen } from '@/platform/display/screen';
import { color } from './color';
import { face, font } from './font';

/** Android draws the app under the status bar, so a header there begins below it. */
export const styleBarPaddingTop = screen.statusBarHeight;

export const styleBarHeight = 44 + styleBarPaddingTop;

const flat = { elevation: 0, shadowOpacity: 0 } as const;

/** Header options that every navigation stack starts from. */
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

/** The same for the screens of the wallet. */
export const StyleBarBalance = {
  ...StyleBar,
  headerTitleStyle: face(font.heading5),
  headerStyle: { ...StyleBar.headerStyle, backgroundColor: color.brand.primary },
} as const;
