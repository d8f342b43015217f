/*
 * Renders the screen that sends a finished form and then shows how that went. The outer component
 * locks the navigation and checks the route params; the inner one takes `progress` from
 * `useSubmission` and draws a failure, sending or success view from it. On success,
 * `progress.next` goes to the function from `useFinishTask`, which opens another order or leaves
 * the task.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useLayoutEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/Button';
import { LoadingArea } from '@/components/LoadingArea';
import { strings } from '@/locales';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { type BatchedQuest } from '@/model/routeParams/task';
import { onBackPress } from '@/platform/lifecycle/backButton';
import { useWorkingOrders } from '@/services/batch/useBatch';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { leaveTask } from '@/services/navigation/taskStack';
import { color } from '@/theme/color';
import { font, typeface } from '@/theme/font';
import { rem } from '@/theme/rem';
import { TaskFailure } from '../shared/TaskFailure';
import { SubmissionSuccess } from './SubmissionSuccess';
import { useFinishTask } from './useFinishTask';
import { useSubmission } from './useSubmission';

/** Submits the task and shows the result. The back button and gesture are disabled. */
export function FormSubmission({ navigation, route }: ScreenProps<'FormSubmission'>) {
  // A layout effect runs before the screen is painted, so the header does not flash up first.
  useLayoutEffect(
    () => navigation.setOptions({ headerShown: false, gestureEnabled: false }),
    [navigation],
  );
  // `useCallback` keeps the callback's identity; without it the focus effect would run again after
  // each render.
  useFocusEffect(useCallback(() => onBackPress(() => true), []));
  // The hooks of `Submission` need params, so they live in a child that is mounted only when there
  // are some.
  return route.params ? <Submission navigation={navigation} params={route.params} /> : null;
}

/**
 * One shared array, so that a task without a batch passes the same reference on each render.
 */
const NO_ORDERS: BatchedQuest[] = [];

type Props = { navigation: ScreenNavigation; params: SubmissionParams };

function Submission({ navigation, params }: Props) {
  const { quest } = params;
  const batchedQuests = useWorkingOrders(params.batchedQuests ?? NO_ORDERS);
  const { progress, onPressRetry } = useSubmission(params);
  const endTask = useFinishTask(navigation, params);

  // Retry stays on this screen, while Close calls `leaveTask` directly and so skips the resets
  // that `endTask` makes.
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

  // Past the two checks above, `progress` is the finished kind, which alone carries `next`.
  return (
    <SubmissionSuccess
      quest={quest}
      isBatch={batchedQuests.length > 1}
      hasNext={progress.next !== undefined}
      onPressDone={() => endTask(progress.next)}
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
