/*
 * Shows the result page of a submitted task: heading, status, reward notice and one button. The
 * texts depend on whether the task was cancelled, belongs to a batch and has an order after it.
 * The component decides nothing about navigation; the button just calls `onPressDone`.
 */
import { StyleSheet, Text } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { testids } from '@/theme/testids';
import { SuccessPage } from '../shared/SuccessPage';
import { isCancelled } from './submissionRules';

type Props = { quest: Quest; isBatch: boolean; hasNext: boolean; onPressDone: () => void };

export function SubmissionSuccess({ quest, isBatch, hasNext, onPressDone }: Props) {
  // Selects only `sort`, so other changes to the record need not re-render the page. Without a
  // record it is undefined.
  const sort = useAppSelector(
    (state) => selectors.SubmissionSelector.getSubmission(state, quest.id)?.sort,
  );
  // `sort` counts from zero: 2 is shown as No.3, and a missing one as No.1. The final `|| 1` also
  // turns NaN into 1.
  const number = (sort ?? 0) + 1 || 1;
  // Cancellation wins over the batch texts. In a batch, an order with another to follow reads as
  // completed, and the last one as the completed group.
  const status = isCancelled(quest)
    ? strings.questCancelled
    : isBatch && !hasNext
      ? strings.tasks_group_completed
      : strings.questCompleted;
  // The delays bring in the status, the reward and the button in turn. A cancelled task has no
  // reward line, but its button still waits 1000 ms.
  return (
    <SuccessPage
      heading={
        <Text style={styles.title}>
          {strings.task.toUpperCase() + (isBatch ? ` No.${number}` : '')}
        </Text>
      }
    >
      <AnimatedView motion="fadeIn" delay={500}>
        <Text role="status" style={styles.status} testID={testids.forms.questStatus}>
          {status}
        </Text>
      </AnimatedView>
      {isCancelled(quest) ? null : (
        <AnimatedView motion="fadeIn" delay={900}>
          <Text style={styles.reward} testID={testids.forms.rewardAvailable}>
            {strings.rewardAvailable}
          </Text>
        </AnimatedView>
      )}
      <AnimatedView motion="fadeIn" delay={1000} style={styles.button}>
        <Button
          text={isBatch && hasNext ? strings.next_delivery : strings.done}
          noUppercase
          onPress={onPressDone}
          backgroundColor={color.neutral.x100}
          testID={testids.forms.nextButton}
        />
      </AnimatedView>
    </SuccessPage>
  );
}

const styles = StyleSheet.create({
  title: { ...typeface(font.heading3), color: color.neutral.x100 },
  status: { ...typeface(font.heading2), color: color.neutral.x100, textAlign: 'center' },
  reward: { ...typeface(font.body1), color: color.neutral.x100, textAlign: 'center' },
  button: { width: '100%' },
});
