import { type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { Moving } from '../Moving';

type Props = {
  /** Colour of the layer that dims the screen. */
  shade: string;
  /** Without it a press beside the sheet does nothing. */
  onPressBeside?: () => void;
  besideID?: string;
  /** Stands on top of the sheet. */
  above?: ReactNode;
  /** The sheet scrolls by itself where the screen is too low for it. */
  isScrolling?: boolean;
  /** The sheet. */
  children: ReactNode;
};

/** Lies over the screen that draws it, and has a sheet rise from its foot. */
export function SheetLayer(props: Props) {
  const { shade, onPressBeside, besideID, above, isScrolling, children } = props;
  return (
    <Moving motion="fadeIn" duration={200} style={[styles.layer, { backgroundColor: shade }]}>
      <Pressable
        aria-hidden
        onPress={onPressBeside}
        testID={besideID}
        style={StyleSheet.absoluteFill}
      />
      {above}
      <Moving motion="fadeInUp" duration={200} delay={200} style={isScrolling && styles.scrolling}>
        {children}
      </Moving>
    </Moving>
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
