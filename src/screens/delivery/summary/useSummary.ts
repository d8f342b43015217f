/*
 * Gathers what the delivery summary shows and the handlers behind its buttons. The stops, the
 * steps and the current index are recomputed at each render from the route params and the stored
 * submissions, so a changed record moves the screen on by itself. The handlers check the state,
 * write to the store or track an event where needed, and then navigate with params derived from
 * the same batch. Only the warning about unread messages is local state.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { PICKING_TYPES } from '@/model/Quest';
import { type BatchedQuest } from '@/model/routeParams/task';
import { SUBMISSION_STEP } from '@/model/Submission';
import { checkOrderStatus } from '@/screens/picking/shared/checkOrderStatus';
import { useDrawerButton, useDrawerOrder } from '@/screens/picking-review/shared/useDrawerButton';
import { batchOf, schemaOf, sortByRoute, taskParamsOf } from '@/services/batch/orders';
import { linkStops, sortStops } from '@/services/batch/stops';
import { useBatch } from '@/services/batch/useBatch';
import { workLeft } from '@/services/batch/workLeft';
import { withoutSecrets } from '@/services/errors/withoutSecrets';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { leaveTask } from '@/services/navigation/taskStack';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { CommsSelector } from '@/store/selectors/comms';
import { SubmissionSelector } from '@/store/selectors/submission';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies } from '@/utils';
import { amountOf } from '../door/doorRules';
import { reportAtStore } from '../shared/dropOff';
import { deliveryMapParams, needsPinEntry, stopsOf } from '../shared/orderRules';
import { useAttemptsPerDay } from '../shared/useAttemptsPerDay';
import { startRetry } from './startRetry';
import {
  generateSteps,
  generateStepsCompleted,
  hasStoreStep,
  ordersToReturn,
  reorderBatchingForReattempts,
} from './stepRules';
import { useNearStore } from './useNearStore';

const SOURCE = 'ORDER_SUMMARY_SCREEN';
const LINK_DELAY_MS = 200;
const { DELIVERY_MAP, DELIVERY_SIGNATURE, DELIVERY_SUMMARY, PIN_SCREEN } = SUBMISSION_STEP;

export type Summary = ReturnType<typeof useSummary>;

export function useSummary({ navigation, route }: ScreenProps<'FormDeliverySummary'>) {
  const params = useBatch(route.params);
  const { addGeoFence, showCallCustomerModal } = useSession();
  const dispatch = useAppDispatch();
  const records = useAppSelector(SubmissionSelector.getSubmissions);
  const attemptsPerDay = useAttemptsPerDay();
  const [isWarningOfMessages, setWarningOfMessages] = useState(false);

  // Two lists with different uses: orders travels in the navigation params as batchedQuests, while
  // batch holds the stops from which the steps and the index are built.
  const orders = sortByRoute(batchOf(params), records);
  const batch = stopsOf(params, records);
  const [first] = batch;
  const steps = generateSteps(batch, records);
  // Has to use the same batch and records as steps, because it is an index into that list. With a
  // store step and two orders, store is 0, collected 1, and the first order has 2 and 3; once that
  // one is delivered and the worker heads to the second, the index is 4.
  const currentIndex = generateStepsCompleted(batch, records);
  const currentStep = steps[currentIndex];
  const questsToReturn = ordersToReturn(batch, records);
  // Judged by the first stop alone. With an empty batch this is undefined, and no location is
  // asked for.
  const isStoreAhead = first && hasStoreStep(batch) && !records[first.id]?.atStore;
  const { isLocating, isNearStore } = useNearStore(isStoreAhead ? first : undefined);

  const taskParams = { ...taskParamsOf(params), batchedQuests: orders };
  const paramsOf = (order: BatchedQuest) => ({
    ...taskParams,
    quest: order,
    schema: schemaOf(order, params),
  });
  const track = (event: string, properties?: object) =>
    analyticsTaxonomies(params.quest, event, SOURCE, properties);

  useDrawerButton(navigation, () => track('SELECT_HAMBURGER_MENU'));
  // Only the headTo and deliver steps carry an order; at the others the drawer gets undefined.
  const isAtStop = currentStep && 'order' in currentStep;
  useDrawerOrder(navigation, isAtStop ? currentStep.order.id : undefined);

  const { onFocus } = useStable({
    onFocus() {
      for (const { id } of orders) dispatch(SubmissionActions.setCurrentStep(DELIVERY_SUMMARY, id));
      // Sorted again when the timer fires: a retry may have reordered the stops by then.
      const link = () => linkStops(sortByRoute(batch, store.getState().submission.quests));
      setTimeout(link, LINK_DELAY_MS);
    },
  });
  // The focus effect runs again whenever its callback changes, not just on focus, so the callback
  // depends on onFocus alone.
  useFocusEffect(useCallback(() => onFocus(), [onFocus]));

  // Reads the store at the moment of the press, not at the last render. The flag is set either
  // way, so pressing an order without unread messages also takes down an earlier warning.
  function warnOfUnreadMessages({ id }: BatchedQuest): boolean {
    const hasUnread = CommsSelector.getUnreadMessagesCount(store.getState(), id) > 0;
    setWarningOfMessages(hasUnread);
    return hasUnread;
  }

  return {
    steps,
    currentIndex,
    batch,
    records,
    attemptsPerDay,
    isLocating,
    isNearStore,
    isWarningOfMessages,
    // Only hides the warning. The press that it stopped is not resumed, and the next one is
    // checked afresh.
    closeWarning: () => setWarningOfMessages(false),
    callCustomer: (order: BatchedQuest) =>
      showCallCustomerModal(order, SOURCE, schemaOf(order, params)),

    amountOf: (order: BatchedQuest) => amountOf(order, schemaOf(order, params), records[order.id]),

    onPressStore() {
      // After the first of two quick presses the screen has lost focus.
      if (!navigation.isFocused()) return;
      // Also taken while the position is still being determined, as isNearStore is false until
      // then. Both ways replace the summary, so going back does not lead to this step again.
      if (!isNearStore) {
        const toStore = deliveryMapParams(taskParams, { driveToStore: true });
        return navigation.replace(DELIVERY_MAP, toStore);
      }
      reportAtStore(batch, params);
      const { batchFlow: _, ...pickupParams } = taskParams;
      navigation.replace(SUBMISSION_STEP.DELIVERY_PICKUP_ORDER, pickupParams);
    },

    onPressHeadTo(order: BatchedQuest) {
      if (warnOfUnreadMessages(order)) return;
      track('SELECT_VIEW_ADDRESS');
      navigation.navigate(DELIVERY_MAP, deliveryMapParams(paramsOf(order)));
    },

    onPressDeliver(order: BatchedQuest) {
      if (warnOfUnreadMessages(order)) return;
      // One result chooses both the event and the screen, so the two cannot disagree.
      const needsPin = needsPinEntry(order, records[order.id]);
      track(needsPin ? 'SELECT_GO_TO_PIN' : 'SELECT_GO_TO_SIGNATURE');
      const next = { ...paramsOf(order), isDelivery: PICKING_TYPES.includes(order.type) };
      // An unfinished problem report leaves its reason, which would be submitted with the order.
      dispatch(SubmissionActions.setCancellationReason('', order.id));
      navigation.navigate(needsPin ? PIN_SCREEN : DELIVERY_SIGNATURE, next);
      // Not awaited: the next screen opens without waiting for the status.
      void checkOrderStatus(order);
    },

    handleReattemptsPressed(order: BatchedQuest) {
      track('REATTEMPTS_PRESSED_BUTTON', withoutSecrets(order) as object);
      if (batch.length > 1) {
        // With stops A, B and C, no store step and the worker heading to C, currentIndex is 5.
        // Retrying A then gives position (5 - 3) / 2 = 1 and the route B, A, C.
        const route = reorderBatchingForReattempts(batch, order, currentIndex);
        sortStops(route);
        linkStops(route);
      }
      startRetry(order, schemaOf(order, params), addGeoFence);
      navigation.navigate(DELIVERY_MAP, deliveryMapParams(paramsOf(order)));
    },

    handleReportProblem(order: BatchedQuest) {
      // A missing meta or brand counts as disabled, too.
      if (!order.meta?.brand?.isSummaryEnabled) {
        const cancellation = { quest: order, source: DELIVERY_SUMMARY, onNavigateBack: () => {} };
        return navigation.navigate(SUBMISSION_STEP.CANCEL_GENERIC_SCREEN, cancellation);
      }
      track('SELECT_REPORT_PROBLEM');
      navigation.navigate(SUBMISSION_STEP.REPORT_PROBLEM, paramsOf(order));
    },

    onPressReturn() {
      track('SELECT_VIEW_ADDRESS', { backToStore: true });
      // The others were returned on an earlier trip.
      const last = batch.filter(({ id }) => !records[id]?.atStoreToReturn).at(-1);
      // If every stop is marked as back at the store, there is no order to start from and the
      // params of the whole task are used.
      const from = last ? paramsOf(last) : taskParams;
      navigation.navigate(DELIVERY_MAP, deliveryMapParams(from, { questsToReturn }));
    },

    // The checks depend on their order. With one stop still to submit and another to return, the
    // first press opens the signature; once nothing is left to submit, the next press leads to the
    // returns. The task is left at once only if neither kind remains. A batch goes through the
    // review of its orders, a single order straight to the evidence.
    onPressFinalize() {
      track('SELECT_CONTINUE_FINISH_TASK');
      // Before the returns: the last of those ends the task.
      const unsent = batch.find((order) => workLeft(order, records[order.id]) === 'submit');
      if (unsent) return navigation.navigate(DELIVERY_SIGNATURE, paramsOf(unsent));
      if (questsToReturn.length === 0) return leaveTask(navigation);
      if (batch.length > 1) {
        const returns = { ...taskParams, batchedQuests: questsToReturn, returnToStore: true };
        return navigation.navigate(SUBMISSION_STEP.PICKING_REVIEW_ORDERS, returns);
      }
      const { schema, quest, onNavigateBack } = params;
      navigation.navigate(SUBMISSION_STEP.UPLOAD_EVIDENCE, { schema, quest, onNavigateBack });
    },
  };
}
