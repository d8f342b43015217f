import { Platform, StyleSheet, type ViewStyle } from 'react-native';
import { getHeaderHeight } from '@/services/screenMetrics';
import { color } from '@/theme/color';
import { dims } from '@/theme/dims';

const header = getHeaderHeight();
const backgroundColor = color.brand.primary;

/** On Android a screen begins below its see-through header; its root reaches up behind it. */
const reachUp = header + 20;

const noPaddingRoot: ViewStyle = Platform.select({
  android: { position: 'absolute', left: 0, right: 0, bottom: 0, top: -reachUp },
  default: { height: dims.screenHeight, width: dims.screenWidth },
});

export const rootStyles = StyleSheet.create({
  rootView: {
    ...noPaddingRoot,
    paddingTop: Platform.OS === 'android' ? reachUp : header,
    backgroundColor,
  },
  noPaddingRoot,
});
