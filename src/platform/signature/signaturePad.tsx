import { memo, useImperativeHandle, useMemo, useRef, useState } from 'react';
import { type GestureResponderEvent, PanResponder, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { saveSignature } from './signatureFile';
import { type SignaturePad as SignaturePadType } from './signaturePad.types';
import { endStroke, extendStroke, INK, PEN, type Point, startStroke } from './strokes';

const pointOf = ({ nativeEvent }: GestureResponderEvent): Point => ({
  x: nativeEvent.locationX,
  y: nativeEvent.locationY,
});

export const SignaturePad: SignaturePadType = ({ ref, label, onStroke, style, testID }) => {
  const pad = useRef<View>(null);
  const size = useRef({ width: 0, height: 0 });
  const [strokes, setStrokes] = useState<readonly string[]>([]);
  const latest = useRef({ strokes, onStroke });
  latest.current = { strokes, onStroke };

  useImperativeHandle(ref, () => ({
    clear: () => setStrokes([]),
    save: () => saveSignature(pad, { ...size.current, strokes: latest.current.strokes }),
  }));

  const { panHandlers } = useMemo(() => {
    let last: Point = { x: 0, y: 0 };
    let isMoving = false;
    const onMove = (event: GestureResponderEvent) => {
      const next = pointOf(event);
      const from = last;
      last = next;
      setStrokes((all) => [...all.slice(0, -1), extendStroke(all.at(-1) ?? '', from, next)]);
      if (!isMoving) latest.current.onStroke?.();
      isMoving = true;
    };
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      // A parent scroll view must not take over the gesture mid-stroke.
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: (event) => {
        last = pointOf(event);
        isMoving = false;
        const start = startStroke(last);
        setStrokes((all) => [...all, start]);
      },
      onPanResponderMove: onMove,
      onPanResponderRelease: () =>
        setStrokes((all) => [...all.slice(0, -1), endStroke(all.at(-1) ?? '', last)]),
    });
  }, []);

  return (
    <View
      ref={pad}
      // Screen readers can focus it, and pass on strokes after a double tap and hold.
      accessible
      aria-label={label}
      collapsable={false}
      onLayout={({ nativeEvent }) => (size.current = nativeEvent.layout)}
      style={[styles.pad, style]}
      testID={testID}
      {...panHandlers}
    >
      <View pointerEvents="none" style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%">
          {strokes.map((stroke, index) => (
            <Stroke key={index} stroke={stroke} />
          ))}
        </Svg>
      </View>
    </View>
  );
};

/** Memoised, so that only the current stroke re-renders. */
const Stroke = memo(function Stroke({ stroke }: { stroke: string }) {
  return (
    <Path
      d={stroke}
      fill="none"
      stroke={INK}
      strokeWidth={PEN}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  );
});

/** Stops the browser from scrolling while the user signs. */
const noTouchScroll = { touchAction: 'none' } as object;

const styles = StyleSheet.create({
  pad: { backgroundColor: 'white', overflow: 'hidden', ...noTouchScroll },
});
