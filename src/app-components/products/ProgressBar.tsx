/*
 * Draws a labelled upload bar by sliding a full-width fill sideways inside a clipped frame, not by
 * resizing it. On each render stateOf turns the props into a label and a place, and useShift moves
 * one long-lived Animated.Value towards that place. The value is a fraction of the bar, so the
 * render multiplies it by the width that onLayout last measured.
 */
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { useNativeDriver } from '@/platform/display/motion';
import { typeface } from '@/theme/font';
import { tokens } from '@/theme/tokens';
import { family } from '../form/formFieldStyles';
import { componentTheme } from '../theme';

const { color, font } = tokens.qo;

type ProgressBarProps = {
  /** Photos uploaded so far. */
  progress: number;
  total: number;
  /** Takes precedence over every other state. */
  error?: string;
  barColor?: string;
  /** Defaults to the container's width. */
  width?: number | null;
  height?: number;
  labelFont?: string;
};

/** The bar's offset from full, as a fraction of its width: -1 is empty. */
type Place = { kind: 'searching' } | { kind: 'moving' | 'still'; shift: number };

/**
 * The order of the checks matters: an error hides any progress, and 0 is tested before the total,
 * so 0 of 0 shows the searching bar and not success.
 */
function stateOf({ progress, total, error }: ProgressBarProps): { label: string; place: Place } {
  const { uploadingPhotos, uploadSuccessful } = componentTheme.string;
  if (error) return { label: error, place: { kind: 'still', shift: -1 } };
  if (progress === 0) return { label: `${uploadingPhotos} ...`, place: { kind: 'searching' } };
  if (progress >= total) return { label: uploadSuccessful, place: { kind: 'still', shift: 0 } };
  const label = `${uploadingPhotos}(${progress}/${total}) ...`;
  // With 3 of 4 photos the shift is 3 / 4 - 1 = -0.25; in a bar 200 wide the fill moves 50 to the
  // left and 150 stay visible.
  return { label, place: { kind: 'moving', shift: progress / total - 1 } };
}

/** Upload progress of a page's photos. */
export function ProgressBar(props: ProgressBarProps) {
  const { error, barColor = color.brand.primary, width, height = 8 } = props;
  const [length, setLength] = useState(0);
  const { label, place } = stateOf(props);
  const at = useShift(place);
  const textColor = error ? color.negative.x700 : barColor;
  return (
    <View>
      <Text
        aria-live="polite"
        style={[styles.label, error ? styles.error : null, family(props.labelFont)]}
      >
        {label}
      </Text>
      <View
        role="progressbar"
        aria-label={label}
        aria-valuemin={0}
        aria-valuemax={props.total}
        aria-valuenow={props.progress}
        onLayout={({ nativeEvent }) => setLength(nativeEvent.layout.width)}
        style={[
          styles.bar,
          { width: width ?? '100%', height, borderRadius: height / 2, borderColor: textColor },
        ]}
      >
        <Animated.View
          style={[
            styles.filled,
            {
              backgroundColor: textColor,
              transform: [{ translateX: Animated.multiply(at, length) }],
            },
          ]}
        />
      </View>
    </View>
  );
}

function useShift(place: Place): Animated.Value {
  const [at] = useState(() => new Animated.Value(-1));
  // The effect depends on primitives, since stateOf builds a new object on each render and
  // depending on that would restart the animation.
  const { kind } = place;
  const shift = place.kind === 'searching' ? 0 : place.shift;
  useEffect(() => {
    if (kind === 'still') return at.setValue(shift);
    // A search starts left of the bar and runs to 1, right of it, whereas a moving fill continues
    // from wherever it stands.
    if (kind === 'searching') at.setValue(-1);
    const run = Animated.timing(at, {
      toValue: kind === 'searching' ? 1 : shift,
      duration: kind === 'searching' ? 1500 : 300,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver,
    });
    const whole = kind === 'searching' ? Animated.loop(run) : run;
    whole.start();
    // The loop has no end of its own, so it must be stopped when the place changes or the bar
    // unmounts.
    return () => whole.stop();
  }, [at, kind, shift]);
  return at;
}

const styles = StyleSheet.create({
  label: { ...typeface(font.heading5), marginBottom: 8, color: color.brand.primary },
  error: { color: color.negative.x700 },
  bar: { overflow: 'hidden', borderWidth: 1, backgroundColor: color.neutral.x100 },
  filled: { width: '100%', height: '100%' },
});
