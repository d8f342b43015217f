import { StyleSheet, Text, View } from 'react-native';
import { AnimatedView } from '@/components/AnimatedView';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { type Quest } from '@/model/Quest';
import { VectorAnimation } from '@/platform/media/vectorAnimation';
import { useAppSelector } from '@/store/hooks';
import { selectors } from '@/store/storeIndex';
import { animation } from '@/theme/animations';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { testids } from '@/theme/testids';
import { isCancelled } from './submissionRules';

type Props = { quest: Quest; isBatch: boolean; hasNext: boolean; onPressDone: () => void };

export function SubmissionSuccess({ quest, isBatch, hasNext, onPressDone }: Props) {
  const sort = useAppSelector(
    (state) => selectors.SubmissionSelector.getSubmission(state, quest.id)?.sort,
  );
  const number = (sort ?? 0) + 1 || 1;
  const status = isCancelled(quest)
    ? strings.questCancelled
    : isBatch && !hasNext
      ? strings.tasks_group_completed
      : strings.questCompleted;
  return (
    <View style={styles.page}>
      <AnimatedView motion="fadeIn" delay={500}>
        <Text style={styles.title}>
          {strings.task.toUpperCase() + (isBatch ? ` No.${number}` : '')}
        </Text>
      </AnimatedView>
      <VectorAnimation source={animation.success} width={160} height={160} loop={false} />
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
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: rem(16),
    padding: rem(24),
    backgroundColor: color.brand.primary,
  },
  title: { ...typeface(font.heading3), color: color.neutral.x100 },
  status: { ...typeface(font.heading2), color: color.neutral.x100, textAlign: 'center' },
  reward: { ...typeface(font.body1), color: color.neutral.x100, textAlign: 'center' },
  button: { width: '100%' },
});
