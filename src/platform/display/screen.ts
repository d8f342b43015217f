import { Dimensions, Platform, StatusBar, TurboModuleRegistry } from 'react-native';
import { type EdgeInsets, type Metrics } from 'react-native-safe-area-context';
import { type Screen } from './screen.types';

const { width, height } = Dimensions.get('window');
const android = Platform.OS === 'android';

type SafeAreaModule = { getConstants: () => { initialWindowMetrics?: Metrics | null } };

let insets: EdgeInsets | undefined;

/**
 * The package's own `initialWindowMetrics` is read once, and stays null if JS was already running
 * when the window opened, as after a location event that started the app.
 */
function getInsets(): EdgeInsets {
  insets ??=
    TurboModuleRegistry.get<SafeAreaModule>('RNCSafeAreaContext')?.getConstants()
      .initialWindowMetrics?.insets;
  return insets ?? { top: 0, right: 0, bottom: 0, left: 0 };
}

export const screen: Screen = {
  width,
  height,
  get insets() {
    return getInsets();
  },
  statusBarHeight: android ? (StatusBar.currentHeight ?? 0) : 0,
  headerMode: android ? 'screen' : 'float',
};
