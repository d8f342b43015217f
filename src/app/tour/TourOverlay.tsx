import { useEffect, useRef, useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { type RunningTour } from '@/app-components/tour/tour';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { k } from '@/services/config';
import { color, shade } from '@/theme/color';
import { ARROW_SIZE, holeAround, maskPath, placeTooltip, type Rect, type Size } from './tourLayout';

/** A step's view can still move, under an entrance animation or as the keyboard closes. */
const MEASURE_INTERVAL_MS = 200;

type Layout = { screen: Size; view: Rect };

export function TourOverlay({ steps, onFinish }: RunningTour) {
  const [index, setIndex] = useState(0);
  const [layout, setLayout] = useState<Layout>();
  const root = useRef<View>(null);
  const step = steps[index];

  useEffect(() => {
    Keyboard.dismiss();
    return onBackPress(() => {
      onFinish();
      return true;
    });
  }, [onFinish]);

  useEffect(() => {
    const measure = () =>
      root.current?.measureInWindow((left, top, screenWidth, screenHeight) => {
        const screen = { width: screenWidth, height: screenHeight };
        const show = (view: Rect) => setLayout({ screen, view });
        // The view is gone: keep the tooltip, so that the worker can still go on.
        if (!step?.view.current) return show({ x: 0, y: screenHeight / 3, width: 0, height: 0 });
        step.view.current.measureInWindow((x, y, width, height) =>
          show({ x: x - left, y: y - top, width, height }),
        );
      });
    measure();
    const timer = setInterval(measure, MEASURE_INTERVAL_MS);
    return () => clearInterval(timer);
  }, [step]);

  return (
    <View ref={root} collapsable={false} style={styles.overlay}>
      {step && layout ? (
        <Spotlight
          {...layout}
          step={step}
          onPrevious={index > 0 ? () => setIndex(index - 1) : undefined}
          onNext={index < steps.length - 1 ? () => setIndex(index + 1) : undefined}
          onFinish={onFinish}
        />
      ) : null}
    </View>
  );
}

type SpotlightProps = Layout & {
  step: RunningTour['steps'][number];
  onPrevious?: () => void;
  onNext?: () => void;
  onFinish: () => void;
};

function Spotlight({ screen, view, step, onPrevious, onNext, onFinish }: SpotlightProps) {
  const { labels, arrowColor, tooltipStyle } = k.defaultInstructionsOptions({ color, strings });
  const { width, ...boxStyle } = tooltipStyle;
  const isCircle = step.shape === 'circle';
  const hole = holeAround(view, isCircle, screen);
  const { frame, isBelow, arrowLeft } = placeTooltip(hole, width, screen);
  const arrowSide = isBelow ? { borderBottomColor: arrowColor } : { borderTopColor: arrowColor };
  const arrow = <View style={[styles.arrow, arrowSide, { marginLeft: arrowLeft }]} />;
  return (
    <>
      <Svg width={screen.width} height={screen.height}>
        <Path d={maskPath(hole, isCircle, screen)} fill={shade('99')} fillRule="evenodd" />
      </Svg>
      <View
        role="dialog"
        aria-label={step.title || step.text}
        aria-modal
        aria-live="polite"
        style={[styles.tooltip, frame]}
      >
        {isBelow ? arrow : null}
        <View testID={`tour-${step.name}`} style={[styles.box, boxStyle]}>
          {step.title ? (
            <QoText role="heading" type="heading6" color={color.neutral.x100} style={styles.title}>
              {step.title}
            </QoText>
          ) : null}
          <QoText type="body2" color={color.neutral.x100}>
            {step.text}
          </QoText>
          <View style={styles.buttons}>
            {onPrevious ? <TourButton label={labels.previous} onPress={onPrevious} /> : null}
            <TourButton label={onNext ? labels.next : labels.finish} onPress={onNext ?? onFinish} />
          </View>
        </View>
        {isBelow ? null : arrow}
      </View>
    </>
  );
}

const TourButton = ({ label, onPress }: { label: string; onPress: () => void }) => (
  <Pressable role="button" hitSlop={12} onPress={onPress}>
    <QoText type="subtitle1" color={color.neutral.x100}>
      {label}
    </QoText>
  </Pressable>
);

const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 100 },
  tooltip: { position: 'absolute' },
  arrow: { width: 0, height: 0, borderWidth: ARROW_SIZE, borderColor: 'transparent' },
  box: { padding: 16 },
  title: { marginBottom: 10 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 24, marginTop: 16 },
});
