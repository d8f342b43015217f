import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';
import { PressShield } from '@/app-components/PressShield';
import { useNativeDriver } from '@/platform/display/motion';

const SLIDE_DISTANCE = 60;

/** Each motion's offset and opacity, at its start and end. */
const motions = {
  fadeIn: { opacity: [0, 1], y: [0, 0] },
  fadeOut: { opacity: [1, 0], y: [0, 0] },
  fadeInUp: { opacity: [0, 1], y: [SLIDE_DISTANCE, 0] },
  fadeOutDown: { opacity: [1, 0], y: [0, SLIDE_DISTANCE] },
  fadeInDown: { opacity: [0, 1], y: [-SLIDE_DISTANCE, 0] },
} as const;

type Motion = keyof typeof motions;

type Props = {
  motion: Motion;
  duration?: number;
  delay?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Plays the motion on mount and whenever `motion` changes. */
export function AnimatedView({ motion, duration = 1000, delay = 0, style, children }: Props) {
  const [progress] = useState(() => new Animated.Value(0));
  // Each animation continues from the last value. Resetting to 0 would flash a fade-out's end
  // state.
  const [run, setRun] = useState({ motion, start: 0 });
  if (run.motion !== motion) setRun({ motion, start: run.start + 1 });
  const { start } = run;
  const { opacity, y } = motions[motion];
  // A delayed slide waits invisible and out of place. A press there would hit a button that nobody
  // can see, or be lost when the button moves away before the release.
  const blocksPresses = delay > 0 && y[0] !== y[1];
  const [finishedRun, setFinishedRun] = useState<number>();

  useEffect(() => {
    progress.setValue(start);
    const timing = Animated.timing(progress, {
      toValue: start + 1,
      duration,
      delay,
      easing: Easing.out(Easing.cubic),
      useNativeDriver,
    });
    timing.start(({ finished }) => {
      if (finished && blocksPresses) setFinishedRun(start);
    });
    return () => timing.stop();
  }, [progress, start, duration, delay, blocksPresses]);

  const between = (outputRange: readonly [number, number]) =>
    progress.interpolate({
      inputRange: [start, start + 1],
      outputRange: [...outputRange],
      extrapolate: 'clamp',
    });
  return (
    <Animated.View
      style={[style, { opacity: between(opacity), transform: [{ translateY: between(y) }] }]}
    >
      {children}
      {blocksPresses && finishedRun !== start ? <PressShield /> : null}
    </Animated.View>
  );
}

/** Scales in with an overshoot. */
export function BounceIn({ duration = 1000, delay = 0, ...props }: Omit<Props, 'motion'>) {
  const [scale] = useState(() => new Animated.Value(0.3));
  useEffect(() => {
    const run = Animated.timing(scale, {
      toValue: 1,
      duration,
      delay,
      easing: Easing.bounce,
      useNativeDriver,
    });
    run.start();
    return () => run.stop();
  }, [scale, duration, delay]);
  return (
    <Animated.View style={[props.style, { transform: [{ scale }] }]}>
      {props.children}
    </Animated.View>
  );
}
