import { View, type ViewProps } from 'react-native';
import { usePaddedStyle } from '@/platform/display/bottomInset';

/** A page's root view. Ends above the system's navigation bar. */
export const PageView = ({ style, ...props }: ViewProps) => (
  <View {...props} style={usePaddedStyle(style)} />
);
