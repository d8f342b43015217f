/*
 * Draws one step of the route: a status circle with a connecting line on the left, the title and
 * its details on the right. The row knows nothing of orders; it gets a StepView and works out from
 * two indexes whether the step is done, current or pending. Details and buttons appear on the
 * current step, except that an order waiting for another attempt shows its retry button at any
 * position.
 */
import { type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/app-components/Button';
import { Icon } from '@/app-components/Icon';
import { strings } from '@/locales';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';
import {
  getBackgroundColorByStatus,
  getBorderColorByStatus,
  getIconByStatus,
} from '../shared/deliveryHelpers';
import { deliveryStyles } from '../shared/deliveryStyles';
import { CallLink } from '../shared/OrderFields';

const ids = testids.delivery;

type ReattemptProps = { onAttemptPress: () => void; disabled: boolean };

/**
 * Everything but the title is optional, and what is left out is not drawn. A buttonTitle without
 * an action gives no button.
 */
export type StepView = {
  title: string;
  content?: ReactNode;
  buttonTitle?: string;
  action?: () => void;
  disabled?: boolean;
  onCall?: () => void;
  onProblem?: () => void;
  /** The order has not been delivered. */
  fail?: boolean;
  /** Set while the order waits for another attempt. */
  attempt?: ReattemptProps;
};

type Props = { step: StepView; index: number; currentIndex: number; isLast: boolean };

export function StepRow({ step, index, currentIndex, isLast }: Props) {
  const { attempt, fail, onCall, onProblem } = step;
  // With currentIndex 2, row 1 is done, row 2 is current and row 3 is pending.
  const [isDone, isCurrent] = [index < currentIndex, index === currentIndex];
  // A step that waits for another attempt stays folded even when it is the current one, so that
  // trying again is the sole thing it offers.
  const isOpen = isCurrent && !attempt;
  // An order not yet reached also comes with fail set, because it is not delivered; isPending has
  // to go along to tell the two apart.
  const status = { isDone, isPending: index > currentIndex, fail, attempt: !!attempt };
  const circleColors = {
    borderColor: getBorderColorByStatus(status),
    backgroundColor: getBackgroundColorByStatus(status),
  };

  return (
    <View style={styles.row}>
      <View aria-hidden style={styles.rail}>
        <View style={[deliveryStyles.circle, circleColors]}>
          <Icon name={getIconByStatus(status)} size={16} color={color.neutral.x100} />
        </View>
        {isLast ? null : <View style={[styles.line, isDone && styles.lineDone]} />}
      </View>
      <View style={styles.body}>
        <View style={styles.heading}>
          <Text
            role={isCurrent ? 'heading' : undefined}
            testID={ids.stepTitle}
            style={[isCurrent ? deliveryStyles.h4 : deliveryStyles.body1, styles.title]}
          >
            {step.title}
          </Text>
          {isOpen && onCall ? <CallLink onPress={onCall} /> : null}
        </View>
        {isOpen ? step.content : null}
        {isOpen && step.action ? (
          <Button
            text={step.buttonTitle}
            disabled={step.disabled}
            onPress={step.action}
            testID={ids.stepButtonAction}
            textStyle={deliveryStyles.labelWhite}
            containerStyle={[
              deliveryStyles.button,
              styles.action,
              step.disabled && deliveryStyles.buttonDisabled,
            ]}
          />
        ) : null}
        {isOpen && onProblem ? (
          <Button
            text={strings.report_problem}
            onPress={onProblem}
            testID={ids.stepProblem}
            textStyle={deliveryStyles.labelNegative}
            containerStyle={deliveryStyles.cancelButton}
          />
        ) : null}
        {attempt ? <ReattemptStep {...attempt} /> : null}
      </View>
    </View>
  );
}

const ReattemptStep = ({ onAttemptPress, disabled }: ReattemptProps) => (
  <Button
    text={strings.try_again}
    disabled={disabled}
    onPress={onAttemptPress}
    testID={ids.stepReattempt}
    textStyle={disabled ? deliveryStyles.labelDisabled : deliveryStyles.labelBrand}
    containerStyle={[deliveryStyles.buttonNoBorder, styles.reattempt]}
  />
);

/**
 * The space between steps is padding inside the body, not a gap between rows. The line fills the
 * height of its row, so it reaches the next circle without a break.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  rail: { alignItems: 'center' },
  line: { flex: 1, width: 2, backgroundColor: color.neutral.x300 },
  lineDone: { backgroundColor: color.brand.primary },
  body: { flex: 1, paddingBottom: 24 },
  heading: { flexDirection: 'row', alignItems: 'flex-start', gap: 8, minHeight: 24 },
  title: { flex: 1 },
  action: { marginTop: 16 },
  reattempt: { alignSelf: 'flex-start', marginTop: 8, backgroundColor: color.neutral.x200 },
});
