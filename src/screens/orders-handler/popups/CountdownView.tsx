import { useEffect, useState } from 'react';
import { type StyleProp, Text, type TextStyle } from 'react-native';
import { useLatest } from '@/lib/useLatest';
import { countdownText } from '../handler/offerTexts';

/** Slightly over a second: an early tick would show the same second twice. */
const TICK_MS = 1024;

type Props = {
  /** Start time in epoch milliseconds. Read on mount only. */
  initial: number;
  /** Seconds. */
  duration: number;
  onlySeconds?: boolean;
  prefix?: string;
  suffix?: string;
  textProps?: StyleProp<TextStyle>;
  testID?: string;
  onComplete?: () => void;
};

export function CountdownView(props: Props) {
  const { onlySeconds, prefix = '', suffix = '', onComplete } = props;
  const [end] = useState(() => props.initial + props.duration * 1000);
  const [left, setLeft] = useState(() => end - Date.now());
  const complete = useLatest(onComplete);

  useEffect(() => {
    let deadline = end;
    let previous = Date.now();
    const tick = () => {
      const now = Date.now();
      // If the clock was set back, the deadline moves with it.
      deadline -= Math.max(previous - now, 0);
      previous = now;
      const remaining = deadline - now;
      setLeft(remaining);
      if (remaining > 0) return;
      clearInterval(timer);
      complete.current?.();
    };
    const timer = setInterval(tick, TICK_MS);
    if (end <= Date.now()) tick();
    return () => clearInterval(timer);
  }, [complete, end]);

  return (
    <Text style={props.textProps} testID={props.testID} role="timer">
      {prefix + countdownText(left, onlySeconds) + suffix}
    </Text>
  );
}
