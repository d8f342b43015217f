/*
 * Draws one page of tasks, normally as a list whose presses, calls and refreshes go to the
 * handlers in the props. A trainee whose first task is the dummy one sees a single training card
 * with its own buttons instead. No state is kept here: the memoised component redraws when a prop
 * changes identity, and the training task's status decides which buttons exist. Both layouts
 * report through the same action handler.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { OrderIdListProvider } from '@/app-components/orders/OrderIdListProvider';
import { appFonts, fontProps } from '@/app-components/tasks/fonts';
import { TaskHeader } from '@/app-components/tasks/TaskHeader';
import { TaskList } from '@/app-components/tasks/TaskList';
import { Button } from '@/components/Button';
import { strings } from '@/locales';
import { type FormattedQuest } from '@/model/FormattedQuest';
import { QUEST_TYPES } from '@/model/Quest';
import { UserTypeId } from '@/model/User';
import { expandOrderIdListConfig } from '@/screens/orders-handler/shared/orderIdLists';
import { type QuestAction, type QuestActionType } from '@/services/quests/types';
import { color } from '@/theme/color';
import { testids } from '@/theme/testids';

type Props = {
  isLoading: boolean;
  /** False while a required check-in is missing, which dims the cards' buttons. */
  isConnected: boolean;
  /**
   * The order matters: the first entry alone decides whether a trainee gets the training layout.
   */
  formattedQuests: readonly FormattedQuest[];
  userTypeId: number;
  questActionHandler: (action: QuestAction) => void;
  fetchQuests: () => void;
  onPressCallHandler: (holder: { phoneNumber: string }) => void;
  testID?: string;
  /** The height covered by the booking banner at the bottom. */
  bannerInset?: number;
};

export const Tab = memo(function Tab(props: Props) {
  const { formattedQuests, questActionHandler } = props;
  // An empty list makes this undefined, so a trainee without tasks falls through to the ordinary
  // list.
  const [first] = formattedQuests;
  if (props.userTypeId === UserTypeId.TRAINEE && first?.type === QUEST_TYPES.Dummy) {
    return <TrainingTask task={first} onPressAction={questActionHandler} />;
  }
  return (
    <View style={styles.page} testID={props.testID}>
      <OrderIdListProvider config={expandOrderIdListConfig}>
        <TaskList
          tasks={formattedQuests}
          isLoading={props.isLoading}
          isConnected={props.isConnected}
          {...appFonts}
          onPressHandler={questActionHandler}
          onPressCallHandler={props.onPressCallHandler}
          onRefreshData={props.fetchQuests}
          containerStyle={styles.page}
          ListFooterComponent={<View style={{ height: props.bannerInset }} />}
        />
      </OrderIdListProvider>
    </View>
  );
});

/** The training task's buttons for each status. */
function trainingSteps(status: string): { type: QuestActionType; text: string }[] {
  const openApp = { type: 'OPEN_DEEP_LINK', text: strings.goToBellvoApp } as const;
  // The first entry gets the brand colour and the test id, so the upload comes before the link to
  // the app once the task is delivered.
  if (status === 'DELIVERED') {
    return [{ type: 'UPLOAD_EVIDENCE', text: strings.upload_evidence }, openApp];
  }
  if (status === 'IN_PROGRESS') return [openApp];
  // Any status other than the two above ends up here, so an unexpected one still offers a way to
  // start.
  return [{ type: 'DUMMY_START', text: strings.dummyTaskCta }];
}

type TrainingProps = { task: FormattedQuest; onPressAction: (action: QuestAction) => void };

/**
 * The action types double as the buttons' keys, so one status must not list the same type twice. A
 * press sends just the task's id, and the handler from createQuestActions looks the task up by it.
 */
function TrainingTask({ task, onPressAction }: TrainingProps) {
  const { id, pronto, status, title, product, currency, reward } = task;
  return (
    <View style={styles.training}>
      <View style={styles.card}>
        <TaskHeader
          {...{ id, pronto, status, title, product, currency, reward }}
          {...fontProps(appFonts)}
        />
      </View>
      {trainingSteps(status).map(({ type, text }, index) => (
        <Button
          key={type}
          text={text}
          backgroundColor={index === 0 ? color.brand.primary : color.neutral.x100}
          containerStyle={styles.button}
          onPress={() => onPressAction({ type, payload: { id } })}
          testID={index === 0 ? testids.questScreen.dummyTab : undefined}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  training: { flex: 1, padding: 16 },
  card: { padding: 16, borderRadius: 5, backgroundColor: color.neutral.x200 },
  button: { height: 48, marginTop: 16, marginBottom: 0 },
});
