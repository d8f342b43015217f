/*
 * Lays out a scrollable card with a heading, an animation, the caller's content and one button. It
 * keeps no state and never hides itself: a press only calls `onPressCta`, and the caller must then
 * navigate away or stop rendering it. The parts appear in steps, with the heading and content
 * delayed by 500 ms and the button by 1000 ms.
 */
import { type ComponentProps, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { AppModal } from '@/platform/dialogs/appModal';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { animation as animations } from '@/theme/animations';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import { SAFE_AREA_PADDING } from '@/utils';

type Props = {
  /**
   * A missing or empty title or subtitle leaves out its text element, so no blank line takes up
   * space in the heading.
   */
  title?: string;
  subtitle?: string;
  testidsTitle?: string;
  testidsSubtitle?: string;
  /** Plays once. */
  animation?: ComponentProps<typeof VectorAnimation>['source'];
  /**
   * Placed in a column with a gap of 16, so direct children need no outer margins of their own.
   */
  children?: ReactNode;
  cta: string;
  onPressCta: () => void;
};

/** A full-screen modal that only its button closes. */
export function LinearGradientModal(props: Props) {
  return (
    <AppModal>
      <ScrollView style={styles.card} contentContainerStyle={styles.content}>
        <AnimatedView motion="fadeIn" delay={500} style={styles.heading}>
          {props.title ? (
            <QoText
              type="heading3"
              color={color.neutral.x100}
              testID={props.testidsTitle}
              isCentred
            >
              {props.title}
            </QoText>
          ) : null}
          {props.subtitle ? (
            <QoText
              type="heading3"
              color={color.neutral.x100}
              testID={props.testidsSubtitle}
              isCentred
            >
              {props.subtitle}
            </QoText>
          ) : null}
        </AnimatedView>
        <VectorAnimation
          source={props.animation ?? animations.success}
          width={140}
          height={140}
          loop={false}
        />
        <AnimatedView motion="fadeInUp" delay={500}>
          <View style={styles.facts}>{props.children}</View>
        </AnimatedView>
        <AnimatedView motion="fadeInUp" delay={1000}>
          <Button
            text={props.cta}
            backgroundColor={color.brand.accent}
            containerStyle={styles.button}
            onPress={props.onPressCta}
            testID={testids.orderHandler.buttonMap}
          />
        </AnimatedView>
      </ScrollView>
    </AppModal>
  );
}

/**
 * `flexGrow` stretches the content to at least the height of the screen, which gives
 * `space-evenly` room to distribute. Content taller than that scrolls.
 */
const styles = StyleSheet.create({
  card: { flex: 1, backgroundColor: color.brand.primary },
  content: {
    ...SAFE_AREA_PADDING,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  heading: { gap: 8 },
  facts: { gap: 16 },
  button: { width: 260 },
});
