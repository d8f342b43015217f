/*
 * Draws the Bellvo cancellation as a series of stages, while `useBellvoCancellation` decides which
 * stage is current and supplies the handlers. The final stages and the instructions each replace
 * the whole page. Any other stage shows the cancellation form, which the choice of motive covers
 * at first.
 */
import { ScrollView, View } from 'react-native';
import { Button } from '@/components/Button';
import { QoText } from '@/components/QoText';
import { strings } from '@/locales';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { color } from '@/theme/color';
import { NoticeModal } from '../shared/NoticeModal';
import { pickingCustomsStyles as styles } from '../shared/pickingCustomsStyles';
import { CancellationForm, CancellationPage, TaskCard } from './CancellationPage';
import { CancelledView } from './CancelledView';
import { useBellvoCancellation } from './useBellvoCancellation';

/**
 * Each number completes the key of a string, such as `bellvoCancellationInstructions3`. `as const`
 * keeps the literal types, so a step without its string fails type checking; a new step needs
 * both.
 */
const STEPS = [1, 2, 3, 4, 5] as const;

/** Cancels an order that is picked in Bellvo's app, or reports that it is finished on paper. */
export function CancelBellvoScreen(props: ScreenProps<'CancelBellvoScreen'>) {
  const { quest } = props.route.params;
  const { stage, isLoading, form, leave, onPressBack, ...choices } = useBellvoCancellation(props);

  // Both outcomes end in the same view, and its only exit is `leave`. This check comes before the
  // form's return, which would otherwise catch these stages.
  if (stage === 'aborted' || stage === 'withdrawn') {
    return <CancelledView quest={quest} onPressDone={leave} />;
  }
  if (stage === 'instructions') {
    return (
      <CancellationPage title={strings.instructions} {...{ isLoading, onPressBack }}>
        <ScrollView contentContainerStyle={styles.instructionsPage}>
          <TaskCard quest={quest} />
          <View style={styles.instructions}>
            <QoText type="heading4" color={color.neutral.x700}>
              {strings.bellvoCancellationInstructionsTitle}
            </QoText>
            {STEPS.map((step) => (
              <QoText key={step}>{strings[`bellvoCancellationInstructions${step}`]}</QoText>
            ))}
            <Button text={strings.close} noUppercase onPress={onPressBack} />
          </View>
        </ScrollView>
      </CancellationPage>
    );
  }
  // The form is rendered under the choice too, so picking a motive only removes the modal. Going
  // back from the modal leaves the screen, as no earlier stage exists to return to.
  return (
    <CancellationPage title={strings.cancelTaskTitle} {...{ isLoading, onPressBack }}>
      <CancellationForm {...{ quest, form }} buttonTitle={strings.next} />
      {stage === 'choosing' ? (
        <NoticeModal
          iconSize={100}
          iconColor={color.warning.x700}
          headerText={strings.reason_for_cancellation}
          upperButtonText={strings.for_order_problems}
          upperButtonHandler={choices.onPressOrderProblems}
          bottomButtonText={strings.for_personal_motives}
          bottomButtonhandler={choices.onPressPersonalMotives}
          thirdButtonText="Volver"
          thirdButtonHandler={leave}
          onBack={leave}
        />
      ) : null}
    </CancellationPage>
  );
}
