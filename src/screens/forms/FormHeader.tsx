import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { type FormSchema } from '@/model/Form';
import { type ScreenNavigation } from '@/services/screen.types';
import { actions, selectors } from '@/store/storeIndex';
import { store } from '@/store/store';
import { analyticsTrack, extractSections, updateUserBusy } from '@/utils';
import { type BatchedQuest, type TaskPageParams } from './formParams';
import { HeaderQuestionLoop } from './HeaderQuestionLoop';
import { leaveTask } from './leaveTask';
import { isNotBegun, startOf, startsByItself } from './startRules';

type Props = {
  /** The head of the batch. */
  quest: BatchedQuest;
  batchedQuests: BatchedQuest[];
  schemas: FormSchema[];
  navigation: ScreenNavigation;
  origin: string;
  customParams?: object;
};

const { getCurrentSubmission, getSubmissions } = selectors.SubmissionSelector;

function trackStart({ id, batching }: BatchedQuest) {
  analyticsTrack('SELECT_START_PICKING', {
    source: 'INSTRUCTIONS_SCREEN',
    taskId: id,
    batched: batching?.batched ?? false,
    batchSize: batching?.batchSize ?? 0,
    batchId: batching?.batchId ?? '',
    timestamp: Date.now(),
  });
}

/** Shows what is asked before the work, and then opens the first page of the work itself. */
export function FormHeader(props: Props) {
  const { quest, batchedQuests, schemas, navigation, origin, customParams } = props;
  const [pages] = useState(() => extractSections(schemas[0]?.header_questions ?? []));
  const [step] = useState(() => getCurrentSubmission(store.getState())?.currentStep ?? '');
  const isAutomatic = startsByItself(step, batchedQuests);

  const startQuest = useCallback(
    (from: string, hasPages: boolean) => {
      if (isNotBegun(batchedQuests)) return leaveTask(navigation);
      void updateUserBusy();
      const others = batchedQuests.slice(1);
      const start = startOf([quest, ...others], schemas, getSubmissions(store.getState()), from);
      if (!from) trackStart(start.quest);
      const params: TaskPageParams = {
        schema: start.schema,
        quest: start.quest,
        batchedQuests,
        batchFlow: batchedQuests.length > 1,
        schemas,
        customParams: customParams ?? {},
        onNavigateBack: origin,
      };
      // Without header pages there is nothing to come back to. Some steps lie outside this stack.
      const isReplaced = start.how === 'replace' || !hasPages;
      if (isReplaced && navigation.getState().routeNames.includes(start.route)) {
        navigation.replace(start.route, params);
      } else {
        navigation.navigate(start.route, params);
      }
    },
    [batchedQuests, customParams, navigation, origin, quest, schemas],
  );

  const isStarted = useRef(false);
  useEffect(() => {
    store.dispatch(actions.SubmissionActions.setOrigin(origin));
    if (isStarted.current || (!isAutomatic && pages.length > 0)) return;
    isStarted.current = true;
    startQuest(isAutomatic ? step : '', false);
  }, [isAutomatic, origin, pages, startQuest, step]);

  if (isAutomatic || pages.length === 0) return <View />;
  return (
    <HeaderQuestionLoop
      pages={pages}
      schema={schemas[0] ?? {}}
      quest={quest}
      batchedQuests={batchedQuests}
      onNext={() => startQuest('', true)}
    />
  );
}
