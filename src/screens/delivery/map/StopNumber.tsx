/*
 * Draws a stop's number in a circle of fixed size, which callers can shrink with scale.
 */
import { StyleSheet, Text, View } from 'react-native';
import { color } from '@/theme/color';
import { face, font } from '@/theme/font';

/**
 * Exported so that a list can reserve a column of the same width.
 */
export const STOP_NUMBER_SIZE = 32;

/** A stop's number in a circle, on the map and in the lists. */
export function StopNumber({ number, scale = 1 }: { number: number; scale?: number }) {
  // A transform changes the drawing but not the layout: at scale 0.8 the circle looks 25.6 wide
  // and still takes up 32.
  return (
    <View style={[styles.circle, { transform: [{ scale }] }]}>
      <Text style={styles.number}>{number}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: STOP_NUMBER_SIZE,
    height: STOP_NUMBER_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: STOP_NUMBER_SIZE / 2,
    borderWidth: 2,
    borderColor: color.neutral.x100,
    backgroundColor: color.informative.x500,
  },
  number: { ...face(font.subtitle1), color: color.neutral.x100 },
});
