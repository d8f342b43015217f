import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/Button';
import { LoadingArea } from '@/components/LoadingArea';
import { strings } from '@/locales';
import { QUEST_TYPES } from '@/model/Quest';
import { CURRENT_FLOW_STATUS, SUBMISSION_STEP } from '@/model/Submission';
import { onBackPress } from '@/platform/backButton';
import { type ScreenNavigation, type ScreenProps } from '@/services/screen.types';
import { useSession } from '@/services/session';
import { actions } from '@/store/storeIndex';
import { store } from '@/store/store';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { analyticsTaxonomies } from '@/utils';
import { type BatchedQuest, type SubmissionParams } from './formParams';
import { leaveTask } from './leaveTask';
import { stepOfNext } from './startRules';
import { SubmissionSuccess } from './SubmissionSuccess';
import { isSplitPicking } from './submissionRules';
import { TaskFailure } from './TaskFailure';
import { isTrainee } from './trainingTask';
import { useSubmission } from './useSubmission';

/** Hands the task in and tells how it went. Only its buttons lead away. */
export function FormSubmission({ navigation, route }: ScreenProps<SubmissionParams>) {
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: false, gestureEnabled: false }),
    [navigation],
  );
  useFocusEffect(useCallback(() => onBackPress(() => true), []));
  return route.params ? <Submission navigation={navigation} params={route.params} /> : null;
}

type Props = { navigation: ScreenNavigation; params: SubmissionParams };

const { setCurrentFlowStatus, setCurrentStep, setPickedOut } = actions.SubmissionActions;

function Submission({ navigation, params }: Props) {
  const { quest, batchedQuests, schemas, onPendingBatch } = params;
  const session = useSession();
  const { progress, onPressRetry } = useSubmission(params);

  if (progress.kind === 'failed') {
    return (
      <TaskFailure questId={quest.id} text={progress.text}>
        <View style={styles.buttons}>
          <Button text={strings.errorRetry} noUppercase onPress={onPressRetry} />
          <Button
            text={strings.close}
            noUppercase
            onPress={() => leaveTask(navigation)}
            containerStyle={styles.close}
          />
        </View>
      </TaskFailure>
    );
  }
  if (progress.kind === 'sending') {
    return (
      <LoadingArea size={80} style={styles.sending}>
        <Text role="status" style={styles.sendingText}>
          {strings.chat_sending}
        </Text>
      </LoadingArea>
    );
  }

  const goOnWithBatch = (next: BatchedQuest) => {
    navigation.goBack();
    onPendingBatch?.(next, schemas?.[next.index]);
    const step = stepOfNext(next, isSplitPicking(quest));
    for (const { id, type } of batchedQuests ?? []) {
      const isBellvo = type === QUEST_TYPES.BELLVO_SHOPPER;
      const ownStep = isBellvo ? SUBMISSION_STEP.PICKING_BELLVO_ORDERS_LIST : step;
      store.dispatch(setCurrentStep(ownStep, id));
    }
  };
  const onPressDone = () => {
    if (isTrainee(session)) {
      return navigation.navigate('SignupTrainingStepScreen', { finishedTraining: true });
    }
    if (onPendingBatch && progress.next) return goOnWithBatch(progress.next);
    for (const { id } of batchedQuests ?? [quest]) {
      store.dispatch(setCurrentFlowStatus(CURRENT_FLOW_STATUS.RESET, id));
      store.dispatch(setPickedOut(false, id));
    }
    analyticsTaxonomies(quest, 'SELECT_GO_TO_TASK_LIST', 'TASK_SUCCESS_SCREEN');
    leaveTask(navigation);
  };
  return (
    <SubmissionSuccess
      quest={quest}
      isBatch={(batchedQuests?.length ?? 0) > 1}
      hasNext={progress.next !== undefined}
      onPressDone={onPressDone}
    />
  );
}

const styles = StyleSheet.create({
  sending: { backgroundColor: color.brand.primary },
  sendingText: { ...typeface(font.heading3), color: color.neutral.x100 },
  buttons: { width: '100%', marginTop: rem(12) },
  close: {
    marginVertical: 0,
    borderWidth: 1,
    borderColor: color.brand.primary,
    backgroundColor: color.neutral.x100,
  },
});
