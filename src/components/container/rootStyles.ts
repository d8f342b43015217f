import { StyleSheet } from 'react-native';
import { getHeaderHeight } from '@/services/screenMetrics';
import { color } from '@/theme/color';

/** The navigator draws see-through headers over a screen, which begins at the very top. */
export const rootStyles = StyleSheet.create({
  rootView: { flex: 1, paddingTop: getHeaderHeight(), backgroundColor: color.brand.primary },
  noPaddingRoot: { flex: 1 },
});
