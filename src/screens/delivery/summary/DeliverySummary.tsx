/*
 * Draws the delivery as a scrolling column of steps. The useSummary hook holds the state and the
 * handlers; each step it lists goes through describeStep, which turns it into texts and actions,
 * and then to StepRow. The row compares its index with currentIndex to show itself as done,
 * current or pending. The warning about messages and the loading indicator lie outside the scroll
 * view.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AnimatedView } from '@/components/AnimatedView';
import { Loading } from '@/components/Loading';
import { ModalBottomV2 } from '@/components/modals/ModalBottomV2';
import { PendingMessagesWarning } from '@/screens/picking/shared/PendingMessagesWarning';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { deliveryStyles } from '../shared/deliveryStyles';
import { describeStep } from './describeStep';
import { StepRow } from './StepRow';
import { useSummary } from './useSummary';

/** The whole delivery as a list of steps, with the current one expanded. */
export function DeliverySummary(props: ScreenProps<'FormDeliverySummary'>) {
  // Added below the list so that the last step can be scrolled clear of the system's bottom bar.
  const { bottom } = useSafeAreaInsets();
  const summary = useSummary(props);
  const { steps, currentIndex, closeWarning } = summary;
  return (
    <View style={deliveryStyles.screen}>
      <ScrollView contentContainerStyle={{ paddingBottom: bottom }}>
        <AnimatedView motion="fadeInUp" duration={500} style={styles.steps}>
          {steps.map((step, index) => (
            <StepRow
              key={'order' in step ? `${step.kind} ${step.order.id}` : step.kind}
              step={describeStep(step, summary)}
              index={index}
              currentIndex={currentIndex}
              isLast={index === steps.length - 1}
            />
          ))}
        </AnimatedView>
      </ScrollView>
      <ModalBottomV2 show={summary.isWarningOfMessages} onClose={closeWarning}>
        <PendingMessagesWarning onClose={closeWarning} />
      </ModalBottomV2>
      {summary.isLocating ? <Loading /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ steps: { paddingHorizontal: 16, paddingVertical: 24 } });
