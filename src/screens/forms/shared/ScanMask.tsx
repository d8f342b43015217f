/*
 * Draws the overlay of a barcode camera: dimmed panels surround a clear square of `side`, with a
 * bracket in its four corners. While `isScanning` is true, an effect loops one animated value, and
 * the render uses it as the vertical offset of a thin line inside the square. The overlay takes no
 * touches, so controls beneath it still work.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '@/platform/display/motion';
import { color, shade } from '@/theme/color';
import { SCREEN_WIDTH } from '@/utils';

const LINE = 3;
const SWEEP_MS = 2000;

type Props = {
  isScanning: boolean;
  /** Side length of the scan area. */
  side?: number;
  /** Line width of its corners. */
  edge?: number;
};

/** Dims everything around the scan area. */
export function ScanMask({ isScanning, side = SCREEN_WIDTH - 80, edge = 6 }: Props) {
  const [top] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isScanning) return;
    // Half a cycle. The line's own height is taken off the distance so that it stops inside the
    // square: with a `side` of 300 it runs from 0 to 297 and back, one second each way.
    const move = (toValue: number) =>
      Animated.timing(top, {
        toValue,
        duration: SWEEP_MS / 2,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver,
      });
    const sweep = Animated.loop(Animated.sequence([move(side - LINE), move(0)]));
    sweep.start();
    // Also runs when `side` changes, so that two loops never drive the same value.
    return () => sweep.stop();
  }, [top, isScanning, side]);

  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View style={styles.dim} />
      <View style={[styles.middle, { height: side }]}>
        <View style={styles.dim} />
        <View style={{ width: side }}>
          {cornersOf(edge).map((corner, index) => (
            <View key={index} style={[styles.corner, corner]} />
          ))}
          {isScanning ? (
            <Animated.View style={[styles.line, { transform: [{ translateY: top }] }]} />
          ) : null}
        </View>
        <View style={styles.dim} />
      </View>
      <View style={styles.dim} />
    </View>
  );
}

/**
 * Borders on the two outer edges turn a box into an L-shaped bracket.
 */
const cornersOf = (edge: number) => [
  { top: 0, left: 0, borderTopWidth: edge, borderLeftWidth: edge },
  { top: 0, right: 0, borderTopWidth: edge, borderRightWidth: edge },
  { bottom: 0, left: 0, borderBottomWidth: edge, borderLeftWidth: edge },
  { bottom: 0, right: 0, borderBottomWidth: edge, borderRightWidth: edge },
];

const styles = StyleSheet.create({
  dim: { flex: 1, backgroundColor: shade('80') },
  middle: { flexDirection: 'row' },
  corner: { position: 'absolute', width: 50, height: 50, borderColor: color.neutral.x100 },
  line: { height: LINE, backgroundColor: color.negative.x700 },
});
