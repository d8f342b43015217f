import { useCallback, useEffect, useRef, useState } from 'react';
import { type FormSchema } from '@/model/Form';
import {
  type BatchedQuest,
  type TaskLinkParams,
  type TaskPageParams,
} from '@/model/routeParams/task';
import { batchProperties } from '@/services/analytics/taskEventProperties';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { leaveTask } from '@/services/navigation/taskStack';
import { useSession } from '@/services/session';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTrack, extractSections, updateUserBusy } from '@/utils';
import { isNotStarted, getStartRoute, skipsHeaderPages } from './shared/startRules';

export type FormStart = {
  /** The first order of the batch. */
  quest: BatchedQuest;
  batchedQuests: BatchedQuest[];
  schemas: FormSchema[];
  navigation: ScreenNavigation;
  origin: string;
  customParams?: TaskLinkParams;
};

const { getCurrentSubmission, getSubmissions } = selectors.SubmissionSelector;

function trackStart(quest: BatchedQuest) {
  analyticsTrack('SELECT_START_PICKING', {
    source: 'INSTRUCTIONS_SCREEN',
    taskId: quest.id,
    ...batchProperties(quest),
    timestamp: Date.now(),
  });
}

/**
 * The header pages are answered once for the whole batch. An order that joined it later, or was taken
 * again, gets the others' answers.
 */
function shareHeaderAnswers(orders: BatchedQuest[]): void {
  const answersOf = ({ id }: BatchedQuest) => readRecord(id)?.headerAnswers ?? {};
  const isAnswered = (order: BatchedQuest) => Object.keys(answersOf(order)).length > 0;
  const answered = orders.find(isAnswered);
  if (!answered) return;
  for (const order of orders) {
    if (isAnswered(order)) continue;
    store.dispatch(actions.SubmissionActions.setHeaderAnswer(answersOf(answered), order.id));
  }
}

/** Opens the task's first screen, immediately or after the header pages. */
export function useFormStart(start: FormStart) {
  const { quest, batchedQuests, schemas, navigation, origin, customParams } = start;
  const { chatWith } = customParams ?? {};
  const { userId } = useSession();
  const [step] = useState(() => getCurrentSubmission(store.getState())?.currentStep ?? '');
  const isAutomatic = skipsHeaderPages(step, batchedQuests);
  const [pages] = useState(() =>
    isAutomatic ? [] : extractSections(schemas[quest.index]?.header_questions ?? []),
  );

  const startQuest = useCallback(
    (from: string, hasPages: boolean) => {
      const records = getSubmissions(store.getState());
      if (isNotStarted(batchedQuests, records)) return leaveTask(navigation);
      // A busy worker is offered no orders.
      void updateUserBusy(userId, batchedQuests);
      const others = batchedQuests.slice(1);
      const first = getStartRoute([quest, ...others], schemas, records, from);
      if (!from) trackStart(first.quest);
      const params: TaskPageParams = {
        schema: first.schema,
        quest: first.quest,
        batchedQuests,
        batchFlow: batchedQuests.length > 1,
        schemas,
        customParams: customParams ?? {},
        onNavigateBack: origin,
      };
      // Without header pages there is nothing to go back to. `replace` only works within this
      // stack.
      const isReplaced = first.how === 'replace' || !hasPages;
      if (isReplaced && navigation.getState().routeNames.includes(first.route)) {
        navigation.replace(first.route, params);
      } else {
        navigation.navigate(first.route, params);
      }
    },
    [batchedQuests, customParams, navigation, origin, quest, schemas, userId],
  );

  const isStarted = useRef(false);
  useEffect(() => {
    store.dispatch(actions.SubmissionActions.setOrigin(origin));
    if (isStarted.current) return;
    isStarted.current = true;
    if (isAutomatic) shareHeaderAnswers(batchedQuests);
    if (pages.length === 0) startQuest(isAutomatic ? step : '', false);
    if (!chatWith) return;
    // The batch's own copy has the order's colour.
    const order = batchedQuests.find(({ id }) => id === chatWith.id);
    navigation.navigate('ChatScreen', { quest: order ?? chatWith });
  }, [batchedQuests, chatWith, isAutomatic, navigation, origin, pages, startQuest, step]);

  return { pages, onPagesDone: () => startQuest('', true) };
}
