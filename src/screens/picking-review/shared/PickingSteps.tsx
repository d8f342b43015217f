/*
 * Draws a row of circles joined by a line, one for each step it is given. The steps arrive
 * ready-made from the checkout rules, and their flags alone decide the look. The title is both the
 * text key and the React key, so it must be unique within a bar.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Icon } from '@/app-components/Icon';
import { BounceIn } from '@/components/AnimatedView';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { color, shade } from '@/theme/color';
import { face, font } from '@/theme/font';
import { icons } from '@/theme/icons';
import { tokens } from '@/theme/tokens';
import { type PickingStep } from './checkoutRules';

const { space } = tokens.qo;
const CIRCLE_SIZE = 36;
const BOUNCE_MS = 2000;

/**
 * A done step shows a check, another its position. Either flag colours the circle and the title,
 * but only focus adds the bounce, so "picking" on the summary is checked and bounces.
 */
function Step({ title, done, focus, position }: PickingStep & { position: number }) {
  const isActive = done || focus;
  const circle = (
    <View style={[styles.circle, isActive && styles.activeCircle]}>
      {done ? (
        <Icon name={icons.check} size={22} color={color.neutral.x100} />
      ) : (
        <QoText type="heading6" color={color.neutral.x100}>
          {position}
        </QoText>
      )}
    </View>
  );
  return (
    <View role="listitem" style={styles.step}>
      {focus ? <BounceIn duration={BOUNCE_MS}>{circle}</BounceIn> : circle}
      <Text style={[styles.title, isActive && styles.activeTitle]}>{strings[title]}</Text>
    </View>
  );
}

/** The step bar of the closing screens. */
export function PickingSteps({ steps }: { steps: PickingStep[] }) {
  // From the centre of the first step to that of the last.
  const inset = `${50 / steps.length}%` as const;
  // With four steps the inset is 12.5%, half of one step's quarter. The line is rendered first, so
  // the circles cover it.
  return (
    <View role="list" style={styles.bar}>
      <View style={[styles.connector, { left: inset, right: inset }]} />
      {steps.map((step, index) => (
        <Step key={step.title} {...step} position={index + 1} />
      ))}
    </View>
  );
}

/**
 * The connector's top is 36 / 2 - 1 = 17, which centres its height of 2 on the circles.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginTop: space.x4, marginBottom: space.x2 },
  connector: {
    position: 'absolute',
    top: CIRCLE_SIZE / 2 - 1,
    height: 2,
    backgroundColor: color.neutral.x300,
  },
  step: { flex: 1, alignItems: 'center', gap: space.x1 },
  circle: {
    width: CIRCLE_SIZE,
    height: CIRCLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CIRCLE_SIZE / 2,
    backgroundColor: color.neutral.x400,
  },
  activeCircle: { backgroundColor: color.brand.primary },
  title: { ...face(font.heading4), fontSize: 13, color: color.neutral.x400, textAlign: 'center' },
  activeTitle: { color: shade('FF') },
});
