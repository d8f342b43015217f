/*
 * Checks both step functions on the same value and limits, with undefined meaning that the press
 * is ignored.
 */
import { stepDown, stepUp } from './stepper';

// The last row lies above its minimum of -1 but under the 0.0001 threshold, so minus is ignored.
// For 150, minus gives 149, which is clamped to 100.
test.each([
  // value, step, min, max, after minus, after plus
  [0, 1, 0, 100, undefined, 1],
  [1, 1, 0, 100, 0, 2],
  [100, 1, 0, 100, 99, undefined],
  [99.5, 1, 0, 100, 98.5, 100],
  [0.05, 0.1, 0, 100, 0, 0.15000000000000002],
  [2.4, 1, 2, 10, 2, 3.4],
  [2, 1, 2, 10, undefined, 3],
  [150, 1, 0, 100, 100, undefined],
  [0.00005, 0.1, -1, 100, undefined, 0.10005],
])('%s by %s within %s and %s', (value, step, minValue, maxValue, less, more) => {
  const limits = { minValue, maxValue, step };
  expect([stepDown(value, limits), stepUp(value, limits)]).toEqual([less, more]);
});
