import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/components/Button';
import { LoadingArea } from '@/components/LoadingArea';
import { strings } from '@/locales';
import { type Quest, QUEST_STATUS } from '@/model/Quest';
import { type FormScreenParams } from '@/model/routeParams/forms';
import { type BatchedQuest } from '@/model/routeParams/task';
import { useOpenTask } from '@/services/batch/useOpenTask';
import { isSubmitted } from '@/services/batch/workLeft';
import { syncPresence } from '@/services/checkin/presence';
import { showBlockingAlert } from '@/services/device/alerts';
import { type ScreenNavigation, type ScreenProps } from '@/services/navigation/screen.types';
import { closeOtherTasks, leaveTask, leaveTaskOf } from '@/services/navigation/taskStack';
import { isReservedBy } from '@/services/quests/questRules';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { color } from '@/theme/color';
import { FormHeader } from './FormHeader';
import { type LoadFailure } from './restoreSubmission';
import { TaskFailure } from './shared/TaskFailure';
import { useTaskHeader } from './shared/useTaskHeader';
import { useRenewedRecords } from './useRenewedRecords';
import { useTaskForm } from './useTaskForm';

/** Preloads the task's later screens so that they open offline. */
const preloadScreens = () =>
  Promise.all([
    import('./FormSeparate'),
    import('./FormBody'),
    import('./FormFooter'),
    import('./submission/FormSubmission'),
    import('./evidence/SignatureCaptureScreen'),
    import('./evidence/ModalFormBarcodeScan'),
    import('@/platform/camera/camera'),
    // Without it, photos would be uploaded with no EXIF data.
    import('piexifjs'),
  ]).catch(() => {});

/** Entry route of every task that is done in the app. */
export function FormScreen({ navigation, route }: ScreenProps<'FormScreen'>) {
  const { quest, batchedQuests = quest ? [quest] : [], ...params } = route.params ?? {};
  // Remount when a notification opens another task while this one is open.
  const key = batchedQuests.map(({ id }) => id).join();
  useEffect(() => closeOtherTasks(navigation, route.key), [navigation, route.key]);
  return <Task key={key} {...params} navigation={navigation} batchedQuests={batchedQuests} />;
}

/** Nothing is left to do for a worker who opens the task. */
function leaveEndedTask(batch: Quest[]) {
  const [quest] = batch;
  const { ownerId } = store.getState().submission;
  const isTaken = (order: Quest) =>
    order.status !== QUEST_STATUS.CANCELLED &&
    !!order.reservation?.userId &&
    !isReservedBy(order, ownerId);
  let text = strings.dastiro_task_cancelled;
  if (batch.some(isTaken)) text = strings.taskAlreadyTaken;
  else if (batch.every((order) => isSubmitted(order, readRecord(order.id)))) {
    text = strings.you_have_already_submitted_this_task_previously;
  }
  showBlockingAlert(strings.errorTitle, text, () => leaveTaskOf(quest?.id ?? ''));
  void syncPresence();
}

const NO_ORDERS: BatchedQuest[] = [];

type Props = Pick<FormScreenParams, 'origin' | 'customParams'> & {
  navigation: ScreenNavigation;
  batchedQuests: Quest[];
};

function Task(props: Props) {
  const { navigation, batchedQuests } = props;
  useTaskHeader(navigation, {
    quest: batchedQuests[0],
    withStatus: true,
    isModal: true,
    isBranded: true,
    goBack: () => leaveTask(navigation),
  });
  const { renewal, onPressRetry } = useRenewedRecords(batchedQuests);
  if (renewal.kind === 'ready') return <Form {...props} />;
  return (
    <View style={styles.page}>
      {renewal.kind === 'failed' ? (
        <Failure quest={batchedQuests[0]} failure={renewal.failure} onPressRetry={onPressRetry} />
      ) : (
        <LoadingArea size={80} />
      )}
    </View>
  );
}

type FailureProps = { quest: Quest | undefined; failure: LoadFailure; onPressRetry: () => void };

const Failure = ({ quest, failure, onPressRetry }: FailureProps) => (
  <TaskFailure
    questId={quest?.id ?? ''}
    text={`${failure.statusText}\nTraceId: ${failure.traceId}`}
  >
    <Button
      text={strings.errorRetry}
      noUppercase
      onPress={onPressRetry}
      containerStyle={styles.retry}
    />
  </TaskFailure>
);

function Form({ navigation, batchedQuests, origin = 'quests', customParams }: Props) {
  const { orders, isOver } = useOpenTask(batchedQuests);
  const { form, onPressRetry } = useTaskForm(isOver ? NO_ORDERS : orders);
  const [head] = orders;
  useEffect(() => void preloadScreens(), []);
  useEffect(() => {
    if (isOver) leaveEndedTask(batchedQuests);
  }, [batchedQuests, isOver]);
  return (
    <View style={styles.page}>
      {form.kind === 'ready' && head && !isOver ? (
        <FormHeader
          quest={head}
          batchedQuests={orders}
          schemas={form.schemas}
          navigation={navigation}
          origin={origin}
          customParams={customParams}
        />
      ) : form.kind === 'failed' ? (
        <Failure quest={head} failure={form.failure} onPressRetry={onPressRetry} />
      ) : (
        <LoadingArea size={80} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.neutral.x100 },
  retry: { borderWidth: 1, borderColor: color.brand.primary, backgroundColor: color.neutral.x100 },
});
