import { StackActions } from '@react-navigation/native';
import { strings } from '@/locales';
import { type Quest, QUEST_TYPES } from '@/model/Quest';
import { leaveTask } from '@/screens/forms/shared/leaveTask';
import { getRequestApiClient } from '@/services/api/clients';
import { updateQuestStatus } from '@/services/api/questActions';
import { k } from '@/services/config';
import { showBlockingAlert } from '@/services/device/alerts';
import { type ScreenNavigation } from '@/services/navigation/screen.types';

const ordersInFlight = new Set<string>();

/** For each cancelled order, the key of the task stack in which the worker was told. */
const reportedIn = new Map<string, string>();

/** The stack that holds the task's steps. A step inside a drawer is one navigator further down. */
export function getTaskStack(navigation: ScreenNavigation): ScreenNavigation {
  let stack: ScreenNavigation | undefined = navigation;
  while (stack && !stack.getState()?.routeNames.includes('FormPickingProductList')) {
    stack = stack.getParent();
  }
  return stack ?? navigation;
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
  const { key, routes } = stack.getState();
  if (ordersInFlight.has(quest.id) || reportedIn.get(quest.id) === key) return;

  ordersInFlight.add(quest.id);
  const { data } = await getRequestApiClient<{ status?: string } | null>(
    k.api.GET_ORDER_STATUS(quest.id),
  );
  ordersInFlight.delete(quest.id);
  if (data?.status !== 'CANCELLED') return;

  reportedIn.set(quest.id, key);
  const { batchedQuests = [] } = (routes[0]?.params ?? {}) as { batchedQuests?: Quest[] };
  const onPress = () => {
    const isStillOpen = stack
      .getParent()
      ?.getState()
      .routes.some(({ name }) => name === 'FormScreen');
    if (!isStillOpen || stack.getState().key !== key) return;
    if (batchedQuests.length < 2) leaveTask(stack);
    // The batch's other orders go on. The target keeps the pop from closing the task.
    else if (stack.getState().index > 0)
      stack.dispatch({ ...StackActions.popToTop(), target: key });
  };
  showBlockingAlert(strings.errorTitle, strings.dastiro_task_cancelled, onPress);
  void updateQuestStatus(quest.reservation?.userId ?? '', quest.id, 'ABORT');
}
