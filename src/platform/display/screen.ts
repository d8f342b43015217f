import { Dimensions, Platform, StatusBar } from 'react-native';
import { type Screen } from './screen.types';

const { width, height } = Dimensions.get('window');
const android = Platform.OS === 'android';

export const screen: Screen = {
  width,
  height,
  statusBarHeight: android ? (StatusBar.currentHeight ?? 0) : 0,
  headerMode: android ? 'screen' : 'float',
};
