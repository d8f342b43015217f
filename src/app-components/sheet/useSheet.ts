import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useLatest } from '@/lib/useLatest';
import { dims } from '@/theme/dims';
import { draggedHeight, settle, sheetHeights, type SheetSize } from './sheetRules';

const SETTLE = { duration: 100, easing: Easing.linear };
const CLOSE = { duration: 200, easing: Easing.linear };

/** Drives a sheet from measuring its content, which is padded by `bottomInset`, until it has closed. */
export function useSheet(size: SheetSize, bottomInset: number, onClosed: () => void) {
  const height = useSharedValue(0);
  const resting = useSharedValue(0);
  const heights = useSharedValue({ target: 0, max: 0 });
  const [canGrow, setCanGrow] = useState(false);
  const measured = useRef(false);
  const closing = useRef(false);
  const closed = useLatest(onClosed);

  // A sheet that opens over Android's keyboard gets its inset only once that has closed.
  useLayoutEffect(() => {
    measured.current = false;
  }, [bottomInset]);

  const actions = useMemo(() => {
    const notifyClosed = () => closed.current();

    /** Also stops a sheet that has not been measured yet from opening. */
    const close = () => {
      if (closing.current) return;
      closing.current = true;
      height.value = withTiming(0, CLOSE, () => {
        'worklet';
        scheduleOnRN(notifyClosed);
      });
    };

    const onContentLayout = ({ nativeEvent }: LayoutChangeEvent) => {
      if (measured.current || closing.current || nativeEvent.layout.height === 0) return;
      measured.current = true;
      const next = sheetHeights(size, nativeEvent.layout.height, dims.screenHeight);
      heights.value = next;
      resting.value = next.target;
      height.value = withTiming(next.target, SETTLE);
      setCanGrow(next.max > next.target);
    };

    const pan = Gesture.Pan()
      .hitSlop({ top: 16, bottom: 8 })
      // With the default activation distance the sheet lags behind the finger.
      .minDistance(1)
      .onUpdate(({ translationY }) => {
        const drag = { ...heights.value, height: height.value, resting: resting.value };
        height.value = draggedHeight(drag, translationY);
      })
      .onEnd(() => {
        const { target } = heights.value;
        const outcome = settle(height.value, target);
        if (outcome === 'close') {
          scheduleOnRN(close);
        } else if (outcome === 'return') {
          resting.value = target;
          height.value = withTiming(target, SETTLE);
        } else {
          resting.value = Math.trunc(height.value);
        }
      });

    return { close, onContentLayout, pan };
  }, [closed, height, heights, resting, size]);

  const panelStyle = useAnimatedStyle(() => ({ height: Math.max(0, height.value) }));

  return { panelStyle, canGrow, ...actions };
}
