/*
 * Works out whether the review can start and what happens when the worker presses the button. A
 * batch with a batch id is judged by the counts of its separate orders, anything else by the total
 * counts. A press leads to the review unless unread messages raise a warning first. Split batches
 * also get a notice once one-by-one review becomes possible.
 */
import { useEffect, useState } from 'react';
import { getOrderValueProperties } from '@/services/submission/finalOrder';
import { actions, selectors, store, useAppSelector } from '@/store';
import { readRecord } from '@/store/readRecord';
import { analyticsTrack } from '@/utils';
import { canGoToReview, isResolved } from './listRules';
import { type PickingTask } from './pickingTask';
import { type PickingListState } from './usePickingList';
import { goToReview } from './useQuestUpdateCurrentStep';

const SPLIT_NOTICE_DELAY_MS = 1000;

const reportReviewOrder = ({ quest, schema }: PickingTask) =>
  analyticsTrack('review_order', getOrderValueProperties(quest, schema, readRecord(quest.id)));

/** When "Go to review" is enabled, and what can still hold the worker back. */
export function useReviewGate({
  navigation,
  task,
  isBatch,
  counts,
  countsByOrder,
}: PickingListState) {
  const { quest, batchedQuests } = task;
  const [isUnreadWarningShown, setUnreadWarningShown] = useState(false);
  const [isSplitNoticeShown, setSplitNoticeShown] = useState(false);
  const batchId = useAppSelector(selectors.SubmissionSelector.getCurrentBatchId);

  const isWholeBatch = isBatch && !!batchId;
  const isSplit = !!quest.meta?.brand?.orderInjectionPickingSplit;
  const isOpen = isWholeBatch
    ? canGoToReview(countsByOrder, isSplit)
    : canGoToReview([counts], false);

  const canReviewOneByOne = isWholeBatch && isSplit && isOpen;
  useEffect(() => {
    // The flag is kept in the order's record, so the notice does not return when the screen is
    // opened again. The record is not a dependency, so setting the flag does not cancel the timer
    // below.
    if (!canReviewOneByOne || readRecord(quest.id)?.showedParallelOrdersModal) return;
    store.dispatch(actions.SubmissionActions.setShowedParallelOrdersModal(true, quest.id));
    const timer = setTimeout(() => setSplitNoticeShown(true), SPLIT_NOTICE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [canReviewOneByOne, quest.id]);

  function onPressReview() {
    // Counts and orders are matched by position. If the second of three split orders is
    // unresolved, unread messages are checked for the first and third alone.
    const reviewed = isSplit
      ? batchedQuests.filter((_, position) => isResolved(countsByOrder[position]))
      : batchedQuests;
    const questIds = reviewed.map(({ id }) => id);
    if (selectors.CommsSelector.getUnreadMessagesCount(store.getState(), questIds) > 0) {
      return setUnreadWarningShown(true);
    }
    reportReviewOrder(task);
    goToReview(task, navigation);
  }

  return {
    isOpen,
    onPressReview,
    isUnreadWarningShown,
    onCloseUnreadWarning: () => setUnreadWarningShown(false),
    isSplitNoticeShown,
    onCloseSplitNotice: () => setSplitNoticeShown(false),
  };
}
