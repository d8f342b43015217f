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
  /** The sheet. */
  children: ReactNode;
};

/** Lies over the screen that draws it, and has a sheet rise from its foot. */
export function SheetLayer({ shade, onPressBeside, besideID, above, children }: Props) {
  return (
    <Moving motion="fadeIn" duration={200} style={[styles.layer, { backgroundColor: shade }]}>
      <Pressable
        aria-hidden
        onPress={onPressBeside}
        testID={besideID}
        style={StyleSheet.absoluteFill}
      />
      {above}
      <Moving motion="fadeInUp" duration={200} delay={200}>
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
});
