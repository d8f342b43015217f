import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnimatedView } from '../AnimatedView';

type Props = {
  /** The backdrop's colour. */
  shade: string;
  /** Omit to ignore presses on the backdrop. */
  onPressBackdrop?: () => void;
  backdropTestID?: string;
  /** Rendered above the sheet. */
  above?: ReactNode;
  /** Lets a sheet with its own scroll view shrink on short screens. */
  isScrollable?: boolean;
  children: ReactNode;
};

/** Covers its screen with a backdrop and slides a sheet up from the bottom. */
export function SheetLayer(props: Props) {
  const { shade, onPressBackdrop, backdropTestID, above, isScrollable, children } = props;
  const { top } = useSafeAreaInsets();
  return (
    <AnimatedView
      motion="fadeIn"
      duration={200}
      style={[styles.layer, { paddingTop: top, backgroundColor: shade }]}
    >
      <Pressable
        aria-hidden
        onPress={onPressBackdrop}
        testID={backdropTestID}
        style={StyleSheet.absoluteFill}
      />
      {above}
      <AnimatedView
        motion="fadeInUp"
        duration={200}
        delay={200}
        style={isScrollable && styles.scrolling}
      >
        {children}
      </AnimatedView>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 1000,
    elevation: 5,
    justifyContent: 'flex-end',
  },
  scrolling: { flexShrink: 1 },
});
