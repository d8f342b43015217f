import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useNativeDriver } from '@/platform/display/motion';
import { color, shade } from '@/theme/color';
import { SCREEN_WIDTH } from '@/utils';

const SIDE = SCREEN_WIDTH - 80;
const LINE = 3;
const SWEEP_MS = 2000;

/** Dims everything around the scan area. */
export function ScanMask({ isScanning }: { isScanning: boolean }) {
  const [top] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (!isScanning) return;
    const move = (toValue: number) =>
      Animated.timing(top, {
        toValue,
        duration: SWEEP_MS / 2,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver,
      });
    const sweep = Animated.loop(Animated.sequence([move(SIDE - LINE), move(0)]));
    sweep.start();
    return () => sweep.stop();
  }, [top, isScanning]);

  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View style={styles.dim} />
      <View style={styles.middle}>
        <View style={styles.dim} />
        <View style={styles.window}>
          {corners.map((corner, index) => (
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

const EDGE = 6;
const corners = [
  { top: 0, left: 0, borderTopWidth: EDGE, borderLeftWidth: EDGE },
  { top: 0, right: 0, borderTopWidth: EDGE, borderRightWidth: EDGE },
  { bottom: 0, left: 0, borderBottomWidth: EDGE, borderLeftWidth: EDGE },
  { bottom: 0, right: 0, borderBottomWidth: EDGE, borderRightWidth: EDGE },
];

const styles = StyleSheet.create({
  dim: { flex: 1, backgroundColor: shade('80') },
  middle: { height: SIDE, flexDirection: 'row' },
  window: { width: SIDE },
  corner: { position: 'absolute', width: 50, height: 50, borderColor: color.neutral.x100 },
  line: { height: LINE, backgroundColor: color.negative.x700 },
});
