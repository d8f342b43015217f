import { Dimensions, type ScaledSize } from 'react-native';
import { injectCss } from './injectCss.web';
import { type Screen } from './screen.types';

/** A wide browser window shows the app as a column of a phone's width. */
const PHONE_WIDTH = 412;

// The transform makes the column the frame of everything with a fixed position: windows, sheets
// and toasts stay inside it. The colour behind belongs to the browser window, not to the app.
injectCss(`
  html { max-width: ${PHONE_WIDTH}px; height: 100%; margin: 0 auto; overflow: hidden; background: #DFE6F6; }
  body { height: 100%; margin: 0; overflow: hidden; transform: translateZ(0); background: #FFFFFF; }
  /* As on a phone, a field shows by its caret that it is typed into. */
  input:focus-visible, textarea:focus-visible { outline: none; }
`);

// The toolkit hands out its own record of the window, so whoever asks it finds the phone's width.
// This listener comes before all others and corrects each new record for them.
const keepPhoneWidth = (window: ScaledSize) => {
  window.width = Math.min(window.width, PHONE_WIDTH);
};
keepPhoneWidth(Dimensions.get('window'));
Dimensions.addEventListener('change', ({ window }) => keepPhoneWidth(window));

const { width, height } = Dimensions.get('window');

export const screen: Screen = { width, height, statusBarHeight: 0, headerMode: 'float' };
