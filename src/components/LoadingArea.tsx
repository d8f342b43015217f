import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loading } from './Loading';

type Props = {
  /** Side length of the spinner. */
  size?: number;
  /** Overlays its siblings instead of taking part in the layout. */
  isOverlay?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Rendered below the spinner, and visible before the animation starts. */
  children?: ReactNode;
};

/** A spinner centred in the available space. */
export const LoadingArea = ({ size, isOverlay = false, style, children }: Props) => (
  <View
    pointerEvents="none"
    style={[styles.area, isOverlay ? StyleSheet.absoluteFill : styles.room, style]}
  >
    <Loading isFullScreen={false} size={size} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  area: { alignItems: 'center', justifyContent: 'center' },
  room: { flex: 1 },
});
