import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { AnimatedView } from '../AnimatedView';

type Props = {
  /** Colour of the layer that dims the screen. */
  shade: string;
  /** Without it a press beside the sheet does nothing. */
  onPressBackdrop?: () => void;
  backdropTestID?: string;
  /** Stands on top of the sheet. */
  above?: ReactNode;
  /** The sheet scrolls by itself where the screen is too low for it. */
  isScrollable?: boolean;
  /** The sheet. */
  children: ReactNode;
};

/** Lies over the screen that draws it, and has a sheet rise from its foot. */
export function SheetLayer(props: Props) {
  const { shade, onPressBackdrop, backdropTestID, above, isScrollable, children } = props;
  return (
    <AnimatedView motion="fadeIn" duration={200} style={[styles.layer, { backgroundColor: shade }]}>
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
