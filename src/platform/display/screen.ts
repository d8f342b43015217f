import { Dimensions, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { type Screen } from './screen.types';

const { width, height } = Dimensions.get('window');
const android = Platform.OS === 'android';

export const screen: Screen = {
  width,
  height,
  insets: initialWindowMetrics?.insets ?? { top: 0, right: 0, bottom: 0, left: 0 },
  statusBarHeight: android ? (StatusBar.currentHeight ?? 0) : 0,
  headerMode: android ? 'screen' : 'float',
};
