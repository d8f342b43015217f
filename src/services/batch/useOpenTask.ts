import { useEffect, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { addDropOffFences, removeDropOffFences } from '@/services/fences/dropOffFences';
import { questIsPickingAndDeliveryLayout } from '@/services/quests/taskKinds';
import { type SessionFunctions, useSession } from '@/services/session';
import { setBrandDomainByQuest } from '@/store/domain';
import { readRecord } from '@/store/readRecord';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { color } from '@/theme/color';
import { inBatchOrder, nextOpenOrder } from './orders';
import { releaseCancelled } from './releaseOrder';
import { linkStops, renumberStops, sortStops } from './stops';
import { readWorkingOrders } from './useBatch';
import { isStopAhead, isStoredAsCancelled, workLeft } from './workLeft';

/** Makes the first order the current task and creates a record for each order. */
function openRecords(orders: BatchedQuest[], addGeoFence: SessionFunctions['addGeoFence']) {
  const [head] = orders;
  if (!head) return;
  store.dispatch(SubmissionActions.setQuestId(head.id));
  // A task opened by a link must not run with the settings of the last task's brand.
  store.dispatch(setBrandDomainByQuest(head.meta?.brand ?? {}));
  orders.forEach((order, index) => {
    const { id } = order;
    store.dispatch(SubmissionActions.setInitQuest(id, index, orders[index - 1]?.id ?? null));
    const record = readRecord(id);
    const work = workLeft(order, record);
    if (record?.cancelledReservation !== undefined && !isStoredAsCancelled(order, record)) {
      // Taken again after its cancellation, perhaps on the road, where the task resumes.
      store.dispatch(SubmissionActions.setCancelledReservation(undefined, id));
      if (record.pickedOut && work !== 'correct') addDropOffFences(order, addGeoFence);
    }
    store.dispatch(SubmissionActions.setOpened(id));
    if (work === 'nothing') return;
    // Otherwise an order that was taken again could not be submitted again.
    store.dispatch(SubmissionActions.removeHistorySubmission(id));
    if (work !== 'correct' && !record?.submissionTimestamp) return;
    // The record is in use again: it must not be pruned as submitted, nor resume at the step where
    // its batch ended.
    store.dispatch(SubmissionActions.setSubmissionTimestamp(null, id));
    store.dispatch(SubmissionActions.setCurrentStep('', id));
    // Another visit starts anew; an order keeps its progress.
    if (!questIsPickingAndDeliveryLayout(order)) {
      store.dispatch(SubmissionActions.setLocalState('', id));
    }
  });
  store.dispatch(SubmissionActions.setQuestBatchId(head.batching?.batchId ?? ''));
}

/**
 * On the way to a customer, an order that was taken again and is still at the store has to wait. The
 * task opens with it once the others are finished.
 */
function withoutUncollected(orders: BatchedQuest[]): BatchedQuest[] {
  const records = store.getState().submission.quests;
  const isLeft = (order: BatchedQuest) => workLeft(order, records[order.id]) !== 'nothing';
  const isCollected = ({ id }: BatchedQuest) => records[id]?.pickedOut === true;
  // A second attempt, and the next customer, begin before the worker starts the navigation.
  const hasLeftStore = ({ id }: BatchedQuest) =>
    !!records[id]?.startedNavigation || !!records[id]?.numberReattempts;
  const collected = orders.filter(isCollected);
  if (!collected.some(hasLeftStore) || !collected.some(isLeft)) return orders;
  return orders.filter((order) => isCollected(order) || !isStopAhead(order, records[order.id]));
}

/** At the store, an order can still have its place on the route of an earlier batch. */
function placeStops(orders: BatchedQuest[], hasEnded: boolean) {
  const records = store.getState().submission.quests;
  const isCollected = orders.some(({ id }) => records[id]?.pickedOut);
  // A correction is sent with the place that the order had.
  if (!isCollected && orders.some((order) => isStopAhead(order, records[order.id]))) {
    sortStops(orders);
    linkStops(orders);
  } else if (hasEnded) renumberStops(orders);
}

/** The orders that a task opens with. `isOver` if none is left to work on. */
export function useOpenTask(quests: Quest[]) {
  const { addGeoFence } = useSession();
  const [batch] = useState(() => inBatchOrder(quests, color.Orders));
  const [working] = useState(() => readWorkingOrders(batch));
  const [collected] = useState(() => withoutUncollected(working));
  // Bellvo's list also shows the orders that have ended.
  const orders = batch[0]?.type === QUEST_TYPES.BELLVO_SHOPPER ? batch : collected;
  const [isOver] = useState(() => !nextOpenOrder(orders, store.getState().submission.quests));
  const { onOpen } = useStable({
    onOpen() {
      openRecords(orders, addGeoFence);
      const ended = batch.filter((order) => !working.includes(order));
      placeStops(working, ended.length > 0);
      if (ended.length === 0) return;
      for (const { id } of ended) void removeDropOffFences(id);
      void releaseCancelled(ended);
    },
  });
  useEffect(() => onOpen(), [onOpen]);
  return { orders, isOver };
}
