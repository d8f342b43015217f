/*
 * Brings the stored step of the task's orders up to date on each focus of the list, and starts a
 * status check for each of them. If the task's main order was in review, the list then gives way
 * to the review screen.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useStable } from '@/lib/useStable';
import { SUBMISSION_STEP } from '@/model/Submission';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { actions } from '@/store/storeIndex';
import { checkOrderStatus } from '../shared/checkOrderStatus';
import { type PickingTask } from './pickingTask';

/** A worker who is on the list again has left these steps. */
const STEPS_LEFT: readonly string[] = [
  '',
  SUBMISSION_STEP.PICKING_CUSTOMS,
  SUBMISSION_STEP.PRODUCT_SEARCH,
  SUBMISSION_STEP.PICKING_REVIEW_ORDERS,
  SUBMISSION_STEP.ORDER_SUMMARY,
  SUBMISSION_STEP.ORDER_REVIEW,
];

export const goToReview = (task: PickingTask, navigation: ScreenNavigation): void =>
  navigation.replace(SUBMISSION_STEP.PICKING_REVIEW_ORDERS, task);

/**
 * An order without a record or step gives '', which STEPS_LEFT contains, so it gets the list as
 * its step.
 */
const stepOf = (questId: string) => readRecord(questId)?.currentStep ?? '';

/** On every focus: resumes a review, records the list as the step, and checks for cancellations. */
export function useQuestUpdateCurrentStep(task: PickingTask, navigation: ScreenNavigation): void {
  const { onFocus } = useStable({
    onFocus() {
      // Must be read before the loop, which replaces a review step with the list step.
      const wasInReview = stepOf(task.quest.id) === SUBMISSION_STEP.PICKING_REVIEW_ORDERS;
      for (const order of task.batchedQuests) {
        if (STEPS_LEFT.includes(stepOf(order.id))) {
          store.dispatch(
            actions.SubmissionActions.setCurrentStep(SUBMISSION_STEP.PICKING_LIST, order.id),
          );
        }
        // Not awaited, so a slow check delays neither the next order nor the return to the review.
        void checkOrderStatus(order);
      }
      if (wasInReview) goToReview(task, navigation);
    },
  });
  useFocusEffect(onFocus);
}
