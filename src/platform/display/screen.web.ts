import { Dimensions, type ScaledSize } from 'react-native';
import { injectCss } from './injectCss.web';
import { type Screen } from './screen.types';

/** In a wide browser window the app is a centred column of this width. */
const PHONE_WIDTH = 412;

// The transform makes the column the containing block for `position: fixed`, so modals, sheets and
// toasts stay inside it. The html background is outside the app, hence not a theme colour.
injectCss(`
  html { max-width: ${PHONE_WIDTH}px; height: 100%; margin: 0 auto; overflow: hidden; background: #DFE6F6; }
  body { height: 100%; margin: 0; overflow: hidden; transform: translateZ(0); background: #FFFFFF; }
  /* A sliding sheet overflows the body. If only hidden, a focus could scroll it and shift the app. */
  body { overflow: clip; }
  /* As on a phone, the caret alone shows which field has focus. */
  input:focus-visible, textarea:focus-visible { outline: none; }
  /* Script can only read env() through a style. */
  html { --inset-top: env(safe-area-inset-top); --inset-right: env(safe-area-inset-right);
    --inset-bottom: env(safe-area-inset-bottom); --inset-left: env(safe-area-inset-left); }
`);

/** `initialWindowMetrics` is null in the browser. */
function insetOf(side: 'top' | 'right' | 'bottom' | 'left') {
  if (typeof document === 'undefined') return 0;
  const style = getComputedStyle(document.documentElement);
  return parseFloat(style.getPropertyValue(`--inset-${side}`)) || 0;
}

// Dimensions returns its internal object, so mutating it clamps the width for every caller. This
// listener is registered first and clamps each new object before the others see it.
const clampWidth = (window: ScaledSize) => {
  window.width = Math.min(window.width, PHONE_WIDTH);
};
clampWidth(Dimensions.get('window'));
Dimensions.addEventListener('change', ({ window }) => clampWidth(window));

const { width, height } = Dimensions.get('window');

export const screen: Screen = {
  width,
  height,
  insets: {
    top: insetOf('top'),
    right: insetOf('right'),
    bottom: insetOf('bottom'),
    left: insetOf('left'),
  },
  statusBarHeight: 0,
  headerMode: 'float',
};
