import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Loading } from './Loading';

type Props = {
  /** Side length of the spinner. */
  size?: number;
  /** Lies over its neighbours, in place of standing beside them. */
  isOverlay?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Stands below the spinner, and is seen before it moves. */
  children?: ReactNode;
};

/** A spinner in the middle of the room that its page gives it. */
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
