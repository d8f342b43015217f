/*
 * Decides which order is at the door and keeps the screen in step with it. The arrived order is
 * fixed when the screen opens, while its record is followed live, so the screen notices when the
 * order is finished or its arrival is undone. Two effects act on this: one sets up the arrived
 * order on opening, the other leaves for the map or drops the screen from the stack. The returned
 * handlers pass the same order and schema on to the next screens.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useStable } from '@/lib/useStable';
import { PICKING_TYPES } from '@/model/Quest';
import { CORRECT_ADDRESS_SOURCES } from '@/model/routeParams/delivery';
import { SUBMISSION_STEP } from '@/model/Submission';
import { checkOrderStatus } from '@/screens/picking/shared/checkOrderStatus';
import { useDrawerButton } from '@/screens/picking-review/shared/useDrawerButton';
import { batchOf, schemaOf } from '@/services/batch/orders';
import { useBatch } from '@/services/batch/useBatch';
import { isStopAhead } from '@/services/batch/workLeft';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { getTaskStack, removeCoveredRoute } from '@/services/navigation/taskStack';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { CommsSelector } from '@/store/selectors/comms';
import { SubmissionSelector } from '@/store/selectors/submission';
import { store } from '@/store/store';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies } from '@/utils';
import { deliveryMapParams, needsPinEntry } from '../shared/orderRules';
import { amountOf, orderAtDoor } from './doorRules';

/** The misspelling is analytics data. */
const SOURCE = 'DELIVERY_RECOMENDATION_SCREEN';
const { DELIVERY_RECOMMENDATIONS, DELIVERY_MAP, DELIVERY_SIGNATURE, PIN_SCREEN } = SUBMISSION_STEP;

export function useDoor({ navigation, route }: ScreenProps<'FormDeliveryRecomendation'>) {
  const params = useBatch(route.params);
  const { batchedQuests, schemas, onNavigateBack } = params;
  const { showCallCustomerModal } = useSession();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [isWarningOfMessages, setWarningOfMessages] = useState(false);
  // Computed once, from a snapshot of the store. Reading it live would switch the screen to
  // another order of the batch as soon as this one is finished.
  const [arrivedOrder] = useState(() => orderAtDoor(params, store.getState().submission.quests));

  const batch = batchOf(params);
  // The fallback only keeps the values below defined; isAtDoor stays false without an arrived
  // order.
  const order = arrivedOrder ?? params.quest;
  // The params' schema belongs to the params' quest, so any other order of the batch has its own
  // looked up.
  const schema = order === params.quest ? params.schema : schemaOf(order, params);
  const orderParams = { quest: order, schema, batchedQuests, schemas };
  const record = useAppSelector((state) => SubmissionSelector.getSubmission(state, order.id));
  const isOver = !isStopAhead(order, record);
  // All three are needed: an order had arrived on opening, its record still says so, and it is not
  // finished. A corrected address ends the second, a completed delivery the third.
  const isAtDoor = !!arrivedOrder && record?.atDropOff === true && !isOver;
  const needsPin = needsPinEntry(order, record);

  useDrawerButton(navigation, () => {
    // In a batch of several orders the first one is reported, whichever is at the door; otherwise
    // the order shown.
    const reported = (batch.length > 1 && batch[0]) || order;
    analyticsTaxonomies(reported, 'SELECT_HAMBURGER_MENU', SOURCE);
  });

  const events = useStable({
    onOpen() {
      if (!arrivedOrder) return;
      // Brings the route's params in line with the order on screen, for when the batch was opened
      // with a different one.
      if (order !== params.quest) navigation.setParams({ quest: order, schema });
      void checkOrderStatus(order);
      // The step is set for the whole batch, not just for the order at the door.
      for (const { id } of batch) {
        dispatch(SubmissionActions.setCurrentStep(DELIVERY_RECOMMENDATIONS, id));
      }
    },
    // Replaces instead of pushing, so the door does not remain beneath the map.
    leaveForMap: () => navigation.replace(DELIVERY_MAP, deliveryMapParams(params)),
  });
  useEffect(() => events.onOpen(), [events]);

  // Going back must never land at the door of a finished order.
  useEffect(() => {
    if (isAtDoor) return;
    // Only a focused door may be replaced by the map. One that is covered waits, and this effect
    // runs again when it gains focus.
    if (isFocused) return events.leaveForMap();
    // The address correction leads back here, and from here to the new address.
    if (!isOver) return;
    const leaveStack = () => removeCoveredRoute(navigation, DELIVERY_RECOMMENDATIONS);
    // Tried at once and again on each change of the task stack, as the route may not be removable
    // yet. The returned unsubscribe function ends this when the effect is cleaned up.
    leaveStack();
    return getTaskStack(navigation).addListener('state', leaveStack);
  }, [isAtDoor, isOver, isFocused, events, navigation]);

  return {
    order,
    record,
    amount: amountOf(order, schema, record),
    isAtDoor,
    needsPin,
    isWarningOfMessages,
    closeWarning: () => setWarningOfMessages(false),
    callCustomer: () => showCallCustomerModal(order, SOURCE, schema),
    reportWrongAddress: () =>
      navigation.navigate(SUBMISSION_STEP.SEARCH_ADDRESS, {
        ...orderParams,
        source: CORRECT_ADDRESS_SOURCES.DELIVERY_RECOMENDATION,
      }),
    navigateToNextScreen() {
      // Read from the store at the time of the press, so a message that came in since the last
      // render still counts.
      if (CommsSelector.getUnreadMessagesCount(store.getState(), order.id) > 0) {
        return setWarningOfMessages(true);
      }
      if (!record?.startedNavigation) {
        return dispatch(SubmissionActions.setStartedNavigation(true, order.id));
      }
      const isDelivery = PICKING_TYPES.includes(order.type);
      const next = { ...orderParams, onNavigateBack, isDelivery };
      // Unlike `push`, a double press opens one screen.
      navigation.navigate(needsPin ? PIN_SCREEN : DELIVERY_SIGNATURE, next);
      // Not awaited, so the next screen opens without waiting for the status.
      void checkOrderStatus(order);
    },
  };
}
