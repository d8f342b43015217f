import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { type DeliveryRouteParams } from '@/model/routeParams/delivery';
import { SUBMISSION_STEP } from '@/model/Submission';
import { tracker } from '@/platform/tracking/tracker';
import { getStartRoute } from '@/screens/forms/shared/startRules';
import { getRequestApiClient } from '@/services/api/clients';
import { updateQuestStatus } from '@/services/api/questActions';
import { nextOpenOrder, taskParamsOf } from '@/services/batch/orders';
import { renumberStops } from '@/services/batch/stops';
import { workingOrders } from '@/services/batch/workingOrders';
import { updateUserStatus } from '@/services/checkin/presence';
import { k } from '@/services/config';
import { showBlockingAlert } from '@/services/device/alerts';
import { removeDropOffFences } from '@/services/fences/dropOffFences';
import { type ScreenNavigation } from '@/services/navigation/screen.types';
import { getTaskStack, leaveTask } from '@/services/navigation/taskStack';
import { store } from '@/store/store';
import { actions, selectors } from '@/store/storeIndex';

const ordersInFlight = new Set<string>();

/** For each cancelled order, the key of the task stack in which the worker was told. */
const reportedIn = new Map<string, string>();

/** These steps show the whole batch, so it can go on there without one of its orders. */
const BATCH_STEPS: readonly string[] = [
  SUBMISSION_STEP.PICKING_LIST,
  SUBMISSION_STEP.PICKING_REVIEW_ORDERS,
  SUBMISSION_STEP.DELIVERY_PICKUP_ORDER,
  SUBMISSION_STEP.DELIVERY_SUMMARY,
  SUBMISSION_STEP.DELIVERY_MAP,
  SUBMISSION_STEP.DELIVERY_RECOMMENDATIONS,
];

/**
 * Call once the worker knows that the order was cancelled. It is stored, as the task list may not
 * show it yet.
 */
export function endCancelledOrder(order: Quest): void {
  const { setCancelledReservation } = actions.SubmissionActions;
  store.dispatch(setCancelledReservation(order.reservation?.date ?? '', order.id));
  removeDropOffFences(order, tracker.removeGeofence).catch(() => {});
  // Stays busy while other orders are in progress.
  void updateUserStatus(order);
}

/** Ends the order and goes on with the others of its batch, or leaves the task if none is left. */
export function goOnWithout(order: Quest, navigation: ScreenNavigation): void {
  endCancelledOrder(order);
  const stack = getTaskStack(navigation);
  const { index, routes } = stack.getState();
  const route = routes.find(({ name }) => BATCH_STEPS.includes(name));
  const params = (route?.params ?? {}) as DeliveryRouteParams['FormDeliveryMap'];
  const { schemas = [], driveToStore } = params;
  const records = selectors.SubmissionSelector.getSubmissions(store.getState());
  const batchedQuests = workingOrders(params.batchedQuests ?? [], records);
  const [head, ...others] = batchedQuests;
  if (!route || !head || !nextOpenOrder(batchedQuests, records)) return leaveTask(stack);
  const next = getStartRoute([head, ...others], schemas, records, route.name);
  store.dispatch(actions.SubmissionActions.setQuestId(head.id));
  renumberStops(batchedQuests);
  const nextParams = {
    ...taskParamsOf(params),
    quest: next.quest,
    schema: next.schema,
    batchedQuests,
    driveToStore,
  };
  // An open list keeps its tab. `navigate` would close what covers the task, such as a chat.
  const isOnList = route.name === SUBMISSION_STEP.PICKING_LIST && next.route === route.name;
  if (isOnList && stack.getParent()?.isFocused()) return stack.navigate(next.route, nextParams);
  if (index > 0) stack.popToTop();
  stack.replace(next.route, nextParams);
}

/**
 * Asks whether the retailer has cancelled the order. If so, it tells the worker and aborts the task,
 * once each time the task is opened. A failed request is ignored: the next screen asks again.
 */
export async function checkOrderStatus(
  quest: Quest | null | undefined,
  navigation: ScreenNavigation,
): Promise<void> {
  if (quest?.type !== QUEST_TYPES.DASTIRO_SHOPPER || quest.meta?.brand?.vtex) return;
  // Resolved now: the calling screen may have been replaced by the time the response arrives.
  const stack = getTaskStack(navigation);
  const { key } = stack.getState();
  if (ordersInFlight.has(quest.id) || reportedIn.get(quest.id) === key) return;

  ordersInFlight.add(quest.id);
  const { data } = await getRequestApiClient<{ status?: string } | null>(
    k.api.GET_ORDER_STATUS(quest.id),
  );
  ordersInFlight.delete(quest.id);
  if (data?.status !== 'CANCELLED') return;

  reportedIn.set(quest.id, key);
  const onPress = () => {
    const isStillOpen = stack
      .getParent()
      ?.getState()
      .routes.some(({ name }) => name === 'FormScreen');
    if (isStillOpen && stack.getState().key === key) goOnWithout(quest, stack);
    else endCancelledOrder(quest);
  };
  showBlockingAlert(strings.errorTitle, strings.dastiro_task_cancelled, onPress);
  void updateQuestStatus(quest.reservation?.userId ?? '', quest.id, 'ABORT');
}
