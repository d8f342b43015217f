/*
 * Provides the function that runs when the worker leaves the result page. Trainees go back to
 * their training. Otherwise it looks up the batch's next open order in the store and continues
 * there, or resets the orders' progress and leaves the task.
 */
import { QUEST_TYPES } from '@/model/Quest';
import { type SubmissionParams } from '@/model/routeParams/forms';
import { type BatchedQuest } from '@/model/routeParams/task';
import { CURRENT_FLOW_STATUS, SUBMISSION_STEP } from '@/model/Submission';
import { isTrainee } from '@/services/account/training';
import { nextOpenOrder } from '@/services/batch/orders';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { leaveTask } from '@/services/navigation/taskStack';
import { isPickupOrder } from '@/services/quests/questRules';
import { useSession } from '@/services/session';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';
import { analyticsTaxonomies } from '@/utils';
import { getNextOrderStep } from '../shared/startRules';
import { isSplitPicking } from './submissionRules';

const { setCurrentFlowStatus, setCurrentStep, setPickedOut } = actions.SubmissionActions;

/** After a submission, opens the batch's next order or leaves the task. */
export function useFinishTask(navigation: ScreenNavigation, params: SubmissionParams) {
  const { quest, batchedQuests, schemas, onPendingBatch } = params;
  const session = useSession();

  // Closes the result first, then hands over the next order with its schema, found by the order's
  // `index`. The step is then stored for the whole batch, not just for `next`.
  const continueBatch = (next: BatchedQuest) => {
    navigation.goBack();
    onPendingBatch?.(next, schemas?.[next.index]);
    // The flag is true if the submitted order went to a courier or was picked up, so this worker
    // had no delivery to make.
    const step = getNextOrderStep(next, isSplitPicking(quest) || isPickupOrder(quest));
    for (const { id, type } of batchedQuests ?? []) {
      const isBellvo = type === QUEST_TYPES.BELLVO_SHOPPER;
      const ownStep = isBellvo ? SUBMISSION_STEP.PICKING_BELLVO_ORDERS_LIST : step;
      store.dispatch(setCurrentStep(ownStep, id));
    }
  };

  return (planned: BatchedQuest | undefined): void => {
    if (isTrainee(session)) {
      return navigation.navigate('SignupTrainingStepScreen', { finishedTraining: true });
    }
    // The planned order may have been cancelled while the result was on screen.
    const records = selectors.SubmissionSelector.getSubmissions(store.getState());
    // `planned` only tells whether to look for an order; the one opened comes from the current
    // records and may differ.
    const next = planned && nextOpenOrder(batchedQuests ?? [], records, quest.id);
    if (onPendingBatch && next) return continueBatch(next);
    // A task outside a batch has no `batchedQuests` and resets only itself.
    for (const { id } of batchedQuests ?? [quest]) {
      store.dispatch(setCurrentFlowStatus(CURRENT_FLOW_STATUS.RESET, id));
      store.dispatch(setPickedOut(false, id));
    }
    // Logged only on leaving, not when a batch continues or a trainee finishes.
    analyticsTaxonomies(quest, 'SELECT_GO_TO_TASK_LIST', 'TASK_SUCCESS_SCREEN');
    leaveTask(navigation);
  };
}
