/*
 * Holds the state of the pickup step and carries out its actions. Orders still ahead come from the
 * batch and the stored records, and one of them is selected. Confirming it reports the status,
 * marks the record, sends the PIN and adds the fences. Marking the last order makes hasAllOrders
 * true, and an effect then replaces the screen with the summary or the map. That flag is derived
 * from the records, so a resumed task takes the same path without a press.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useExclusive } from '@/lib/useExclusive';
import { useStable } from '@/lib/useStable';
import { DELIVERY_STATUS } from '@/model/Quest';
import { SUBMISSION_STEP } from '@/model/Submission';
import { checkOrderStatus } from '@/screens/picking/shared/checkOrderStatus';
import { useDrawerButton, useDrawerOrder } from '@/screens/picking-review/shared/useDrawerButton';
import { batchOf, schemaOf, taskParamsOf } from '@/services/batch/orders';
import { useBatch } from '@/services/batch/useBatch';
import { isStopAhead } from '@/services/batch/workLeft';
import { addDropOffFences } from '@/services/fences/dropOffFences';
import { type ScreenProps } from '@/services/navigation/screen.types';
import { useSession } from '@/services/session';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { SubmissionSelector } from '@/store/selectors/submission';
import { SubmissionActions } from '@/store/submission/actions';
import { analyticsTaxonomies, trustedNow, updateQuestInProgressStatus } from '@/utils';
import { sendCustomerPin } from '../shared/dropOff';
import { deliveryMapParams } from '../shared/orderRules';
import { departureTiming } from './pickupRules';

const SOURCE = 'DELIVERY_PICKUP_ORDER_SCREEN';

export function usePickup({ navigation, route }: ScreenProps<'FormDeliveryPickupOrder'>) {
  const params = useBatch(route.params);
  const { addGeoFence, showCallCustomerModal } = useSession();
  const dispatch = useAppDispatch();
  const records = useAppSelector(SubmissionSelector.getSubmissions);
  const isFocused = useIsFocused();
  const { isBusy, runExclusive } = useExclusive();
  const [isAskingToWait, setAskingToWait] = useState(false);

  const isPickedOut = (id: string) => records[id]?.pickedOut === true;
  const batch = batchOf(params);
  const orders = batch.filter((order) => isStopAhead(order, records[order.id]));
  // With no stop ahead the list is empty, and the task's own quest keeps order and firstOrder
  // defined for the hooks below.
  const [firstOrder = params.quest] = orders;
  // The others may be in hand already.
  const [selectedId, setSelectedId] = useState(() => orders.find(({ id }) => !isPickedOut(id))?.id);
  // The selected order can drop out of the list, or none may have been chosen because all were in
  // hand; the first order then takes its place.
  const order = orders.find(({ id }) => id === selectedId) ?? firstOrder;
  const schema = schemaOf(order, params);
  // every is true for an empty list, so a route with no stop ahead moves on as well.
  const hasAllOrders = orders.every(({ id }) => isPickedOut(id));

  useDrawerButton(navigation, () =>
    analyticsTaxonomies(firstOrder, 'SELECT_HAMBURGER_MENU', SOURCE),
  );
  useDrawerOrder(navigation, order.id);

  const events = useStable({
    onOpen() {
      navigation.setParams({ title: order.store?.retailer?.name ?? undefined });
      void checkOrderStatus(order);
    },
    onFocus() {
      // The step is recorded for all orders ahead, not just the selected one, since this one
      // screen covers them together.
      for (const { id } of orders) {
        dispatch(SubmissionActions.setCurrentStep(SUBMISSION_STEP.DELIVERY_PICKUP_ORDER, id));
      }
    },
    navigateToNextScreen() {
      // replace takes the pickup off the stack, so going back from the next screen does not return
      // here.
      if (params.quest.meta?.brand?.isSummaryEnabled) {
        navigation.replace(SUBMISSION_STEP.DELIVERY_SUMMARY, taskParamsOf(params));
      } else {
        navigation.replace(SUBMISSION_STEP.DELIVERY_MAP, deliveryMapParams(params));
      }
    },
  });
  useEffect(() => events.onOpen(), [events]);
  useEffect(() => {
    if (isFocused) events.onFocus();
  }, [isFocused, events]);
  // `replace` acts on the top of the stack, so wait until this screen is there.
  useEffect(() => {
    if (isFocused && hasAllOrders) events.navigateToNextScreen();
  }, [isFocused, hasAllOrders, events]);

  // order and schema are those of the render in which the button was pressed. Choosing another
  // chip during the request therefore does not change which order is reported, marked and fenced.
  const startRoute = () =>
    void runExclusive(async () => {
      setAskingToWait(false);
      const { PICKED_OUT } = DELIVERY_STATUS;
      const { error } = await updateQuestInProgressStatus(order, PICKED_OUT, schema);
      // Otherwise it would open on the road if the worker gets it again.
      if (error?.isOrderOver) return;
      // The worker has the order in hand, so a failed report must not hold the delivery up.
      dispatch(SubmissionActions.setPickedOut(true, order.id));
      // The PIN and the fences come after the check for an order that is over, so an order the
      // worker has lost gets neither.
      sendCustomerPin(order);
      addDropOffFences(order, addGeoFence);
    });

  return {
    orders,
    order,
    schema,
    // A position outside the list gives undefined, which falls back to the first order.
    select: (position: number) => setSelectedId(orders[position]?.id),
    isPickedOut,
    hasAllOrders,
    isBusy,
    isAskingToWait,
    startRoute,
    onPressPickedOut() {
      // One early order anywhere in the list is enough to ask, even if the selected one is due
      // soon. The dialog's start button calls startRoute directly, so the question is not
      // repeated.
      if (departureTiming(order, orders, trustedNow()).early > 0) setAskingToWait(true);
      else startRoute();
    },
    returnToQuest() {
      setAskingToWait(false);
      navigation.goBack();
    },
    callCustomer: () => showCallCustomerModal(order, SOURCE, schema),
  };
}

/**
 * Derived from the hook, so the components' props follow a change to the returned object.
 */
export type Pickup = ReturnType<typeof usePickup>;
